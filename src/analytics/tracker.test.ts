import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { storeHolder } from '@/core/store/storeHolder';
import { NavigationService } from '@/navigation/NavigationService';
import { deviceStorage } from '@/platform/deviceStorage';
import { openShop } from '@/testing/openShop';
import { AnalyticsTracker, getGaId } from './tracker';

const { controls } = sandbox;

const startReporting = async () => {
  AnalyticsTracker.createVisitor();
  // The storage responds in order: the second read comes after a new id has been stored.
  await getGaId();
  const id = await getGaId();
  await new Promise(setImmediate);
  return id;
};

/** What the collector has, once it has so many hits. */
const received = async (count = 1) => {
  while (controls.hits().length < count) await new Promise(setImmediate);
  return controls.hits();
};

const fail = () => AnalyticsTracker.trackException({ exceptionDescription: 'x', isExceptionFatal: true });

test('a phone reports under one id from its first start on', async () => {
  fail();
  expect(await getGaId()).toBeUndefined();
  const id = await startReporting();
  fail();
  expect(await startReporting()).toBe(id);
  fail();
  const hits = await received(2);
  expect(hits.map(({ cid, exf }) => [cid, exf])).toEqual([
    [id, '1'],
    [id, '1'],
  ]);

  await deviceStorage.setItem('gaId', 'neither form');
  expect(await startReporting()).toBe('neither form');
  fail();
  expect((await received(3))[2]?.cid).toMatch(/^[\da-f-]{36}$/);
});

const show = { productId: 101, productName: 'Silk', skuId: 1011, skuName: 'Stalls', productType: 'SHOW' };

// The fields that a hit must have stand as they are sent.
test.each<[string, () => void, string]>([
  [
    'a result that is picked, with its product, the search and the shopper',
    () =>
      AnalyticsTracker.trackEvent({
        category: 'SHOWSEARCH',
        action: 'click',
        type: 'searchResults',
        label: 'Silk',
        position: 3,
        productData: { productId: 101, price: '45.5', merchList: 'Top', discountAmount: NaN },
      }),
    'ec=SHOWSEARCH&ea=click:searchResults&el=Silk&pr1ps=3&dh=ios.example.com&pa=click&pal=Top&pr1nm=Silk&pr1pr=45.50' +
      '&pr1id=101&pr1ca=SHOWSEARCH&cm11=45.5&pr1cd2=false&pr1cd7=show&pr1cd14=101&pr1cd16=3&pr1cd49=SHOW&pr1cd53=Shows' +
      '&pr1cd22=2&pr1cd24=3&pr1cd27=20270307&pr1cd28=20270310',
  ],
  [
    'a screen',
    () => AnalyticsTracker.trackScreenView({ screenName: 'Details', screenParams: { name: 'Silk', productId: 101 } }),
    't=screenview&cd=Details&an=Ardenza | Development&pr1nm=Silk&pr1ca=productDetails',
  ],
  [
    'what goes into the cart: rooms by their price, tickets by that of all',
    () =>
      AnalyticsTracker.trackCheckout({
        eventAction: 'Buy Now',
        eventData: {
          addToCartData: [
            { ...show, price: 45.5, qty: 2 },
            { ...show, price: 120, qty: 2, isHotel: true },
          ],
        },
      }),
    'ec=Enhance Ecommerce&ea=Buy Now&ni=true&pa=checkout&cu=USD' +
      '&pr1id=101&pr1va=Stalls|-|1011&pr1ca=SHOW&pr1qt=2&pr1pr=91.00&pr2pr=120.00',
  ],
  [
    'an order',
    () =>
      AnalyticsTracker.trackTransaction({
        confirmationNumber: 'C1',
        eventData: {
          orderTotal: 120,
          orderFees: { Fee: [{ Amount: 5.5 }] },
          orderItems: {
            OrderItem: [
              {
                '@ProductId': 101,
                '@xsi.type': 'ShowOrderItem',
                StartDate: '2027-03-07T19:30:00',
                Price: 100,
                Fee: 10,
                Tax: 4.5,
                Availability: [{ Quantity: 1 }, { Quantity: 1 }],
              },
            ],
          },
        },
      }),
    'ea=Purchase&el=C1&ti=C1&ni=true&pa=purchase&tt=10.00&tr=120.00' +
      '&pr1ca=Show&pr1qt=2&pr1pr=55.00&promo1id=&pr1cd27=20270307&pr1cd28=20270307',
  ],
])('the collector learns of %s', async (_, report, expected) => {
  jest.useFakeTimers({ now: new Date('2027-03-05T18:00:00Z'), doNotFake: ['setImmediate', 'setTimeout', 'nextTick'] });
  const shop = await openShop();
  storeHolder.store = shop;
  shop.dispatch(updateFormFieldValue(searchWidgetForm('SHOW'), 'startDate', '3/7/2027'));
  shop.dispatch(updateFormFieldValue(searchWidgetForm('SHOW'), 'endDate', '3/10/2027'));
  const params = { productType: 'SHOW' };
  NavigationService.attach({ state: { routes: [{ name: 'SHOW_SearchResults', params }] }, navigate: () => undefined });
  await startReporting();
  report();
  const [hit] = await received();
  jest.useRealTimers();
  expect(hit).toMatchObject(Object.fromEntries(new URLSearchParams(expected)));
  expect(Object.values({ ...hit })).not.toContain('NaN');
});

test('rows that come into view together are one hit, under the fields of the first', async () => {
  await startReporting();
  const see = (label: string, position: number) =>
    AnalyticsTracker.trackEvent({ category: `c${position}`, action: 'impression', label, position });
  see('Silk &amp; Ember', 1);
  see('Sail', 2);
  AnalyticsTracker.trackEvent({ category: 'a control that names no action' });
  const [hit, ...others] = await received();
  expect(others).toEqual([]);
  expect(hit).toMatchObject({ ec: 'c1', ea: 'impression', il1pi1nm: 'Silk & Ember', il2pi2nm: 'Sail', il2pi2ps: '2' });
  expect(hit).not.toHaveProperty('el');
});

test('the ids of experiments go with every hit, as far as they fit into two dimensions', async () => {
  const ids = Array.from({ length: 60 }, (_, index) => `x${index + 10}.1`);
  await startReporting();
  AnalyticsTracker.trackFKLExperimentsReportingIds(ids.join());
  fail();
  const [{ cd63 = '', cd64 = '' } = {}] = await received();
  expect(`${cd63},${cd64}`).toBe(ids.slice(0, 32).join());
  AnalyticsTracker.trackFKLExperimentsReportingIds();
});
