import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { totalQuantityAndPriceSelector } from '@/experiments/snippets/extras/tickets/skuQuantities.selectors';
import {
  updateItemQuantityAction,
  updateSelectedItemQuantitiesAction,
} from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { skuQuantityMapSelector } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { openShop } from '@/testing/openShop';
import { selectedSkuTotalPriceQtySelector } from './chosenSkus.selectors';
import { getFetchState, getProductName, getSkus, isFetching, loadedSkusDate } from './loadedSkus.selectors';
import { getProductSkus, resetSelectedSkuForm, type SkuQuery } from './productSkus.actions';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const [early, late] = ['2027-03-05T19:30:00', '2027-03-05T22:00:00'];

/** The tickets of a show at one time, past the client's cache. */
const tickets = (time: string, more: SkuQuery = {}) =>
  getProductSkus({
    productId: 101,
    productType: 'SHOW',
    startDateTime: time,
    endDateTime: time,
    ignoreAggregate: true,
    noCache: true,
    ...more,
  });

test('the shopper sees the tickets of the time that was opened last, whenever the others come', async () => {
  const { dispatch, read } = await openShop();
  controls.addFault({ call: 'requestSearch', delayMs: 50 });
  await Promise.all([dispatch(tickets(early)), dispatch(tickets(late))]);
  expect([read(loadedSkusDate), read(getSkus).map(({ StartDate }) => StartDate)]).toEqual([late, Array(6).fill(late)]);

  controls.addFault({ call: 'requestSearch', status: 503 });
  await dispatch(tickets(early));
  expect([read(getFetchState), read(loadedSkusDate), read(isFetching)]).toEqual(['error', undefined, false]);
});

test('prices for members and the latest orders come along, and their failure is none of the tickets', async () => {
  const { dispatch, read } = await openShop();
  const withMetrics = { includeProductMetrics: true, insiderPricing: true };
  await dispatch(tickets(early, withMetrics));
  expect(read(({ browse }) => browse.skuSelection.insiderPricing?.[101])).toHaveLength(6);
  await controls.arrival('requestSiteMetrics');

  controls.addFault({ call: 'requestSearch', status: 503 });
  await dispatch(tickets(late, withMetrics));
  expect([read(getFetchState), read(getProductName), read(getSkus).length]).toEqual(['complete', 'Paper Comet', 6]);
});

test('what is chosen gets its price for that quantity from the service', async () => {
  const { dispatch, read } = await openShop();
  await dispatch(tickets(early));
  const [front = {}, right = {}] = [1011, 1013].map((id) => read(getSkus).find((sku) => sku['@SkuId'] === id));
  const choose = (sku: object, newCount: number) =>
    dispatch(changeQuantity({ id: equivalencyKey(sku) ?? '', newCount }));
  choose(front, 2);
  choose(right, 1);
  expect(read(selectedSkuTotalPriceQtySelector)).toEqual({ price: '258', qty: 3 });

  await dispatch(updateSelectedItemQuantitiesAction());
  expect(read(totalQuantityAndPriceSelector)).toEqual({ price: 257.5, qty: 3 });
  choose(right, 3);
  await dispatch(updateSelectedItemQuantitiesAction());
  expect(controls.requests('updateItemQuantity')).toHaveLength(3);

  const asTyped = { ItemId: right['@ItemId'], EquivalencyKey: equivalencyKey(right) ?? '' };
  await dispatch(
    updateItemQuantityAction({
      items: [
        { ...asTyped, Quantity: '0' },
        { ...asTyped, Quantity: 'x' },
      ],
    }),
  );
  expect(Object.values(read(skuQuantityMapSelector))).toEqual([2]);

  dispatch(resetSelectedSkuForm());
  expect(read(selectedSkuTotalPriceQtySelector)).toEqual({ price: '0', qty: 0 });
});
