import { getDataLayer } from '../reports/dataLayer';
import { getPageData, handlePageview } from './analyticsUtils';
import { instrumentationPlugin, setInitialized } from './instrumentation';

test.each([
  ['showSearchResults', '/mobile/searchresults/show/general', 'product-search', 'shows'],
  ['showDetails', '/mobile/selectdate/show/general/selected/fete+noire', 'pdp', 'shows'],
  ['hotelDetails', '/mobile/searchresults/hotel/general/selected/fete+noire', 'pdp', 'hotels'],
  ['showSeatSelectionConfirm', '/mobile/selectseat/show/fete+noire/confirm', undefined, 'shows'],
  ['tourLandingPage-change-params', '/mobile/tours/', 'category', undefined],
  ['nowhere', '/', undefined, undefined],
  [undefined, '/mobile/', undefined, undefined],
])('the page %s is called %s', (route, ...expected) => {
  const { title, type, category } = getPageData('Fête Noire', route);
  expect([title, type, category]).toEqual(expected);
});

test('the page of a booked order reports the purchase once it is described', async () => {
  setInitialized(true);
  Object.assign(getDataLayer(), { visitor_logged_in: 'no' });
  await handlePageview(
    {
      node: { routes: [{ name: 'confirmation' }] },
      executeEvent: (_, payload, callback) => instrumentationPlugin.eventHandlers.pageview(payload, callback),
    },
    {
      confirmationNumber: 'C1',
      orderTotal: 120,
      orderFees: { Fee: [{ Amount: 5.5 }] },
      orderItems: {
        OrderItem: [
          {
            '@ProductId': 101,
            '@ProductName': 'Silk',
            '@xsi.type': 'ShowOrderItem',
            StartDate: '2027-03-07T19:30:00',
            Price: 100,
            Fee: 10,
            Tax: 4.5,
            Availability: [{ Quantity: 2 }],
          },
        ],
      },
    },
  );
  while (getDataLayer().events.length === 0) await new Promise(setImmediate);
  expect(getDataLayer()).toMatchObject({
    pageTitle: '/mobile/confirmation',
    order_fees: '15.50',
    product_id: ['101'],
    events: [
      {
        event: 'transaction',
        transactionId: 'C1',
        transactionTotal: '120',
        transactionTax: '20.00',
        transactionProducts: [{ id: '101', name: 'Silk|-|101', category: 'Show', quantity: 2, price: '57.250' }],
      },
    ],
  });
});
