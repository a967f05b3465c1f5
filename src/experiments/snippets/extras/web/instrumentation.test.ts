import { OrbelDate } from '@/core/dates';
import { eventTypes, getDataLayer, getEmitter, trackEvent } from '../reports/dataLayer';
import { trackClick } from './clicks';
import { instrumentationPlugin } from './instrumentation';

beforeEach(() => {
  jest.useFakeTimers();
  getDataLayer().events = [];
});
afterEach(() => jest.useRealTimers());

const pushed = () => {
  jest.runAllTimers();
  return getDataLayer().events;
};

test('an event that lacks its name stays out, and its listeners learn why', () => {
  const heard = jest.fn();
  const done = jest.fn();
  getEmitter().on('topic', heard);
  trackEvent({ label: 'a', category: 'b' }, { topics: ['topic'], callbacks: done });
  expect(pushed()).toEqual([]);
  expect(done).toHaveBeenCalledWith({ nonInteraction: true, ga_label: 'a', ga_category: 'b' }, ['No Event']);
  expect(heard.mock.calls[0]?.[2]).toMatchObject({ errors: ['No Event'] });
});

test('additions to the cart are told item by item', () => {
  trackClick({
    addToCartData: [
      { productId: 1, productName: 'Silk', skuId: 11, price: 20.5, qty: 2 },
      { productId: 2, productName: 'Sail', skuId: 22, price: 99, qty: 3, isHotel: true, promoId: 7 },
    ],
  });
  expect(pushed()).toMatchObject([
    {
      event: 'add to cart',
      ga_category: 'cart',
      ga_label: 'Silk|-|11|--|Sail|-|22',
      product_prices: ['41.00', '99.00'],
      product_promo_id: ['', '7'],
    },
  ]);
});

test('search results that come into view together are one event, with the page of the first', () => {
  const heard = jest.fn();
  getEmitter().on(eventTypes.PUSH_PRODUCT_IMPRESSIONS, heard);
  const see = (productId: number, listPosition: number) =>
    instrumentationPlugin.eventHandlers.enterViewport({
      i13nModel: {
        category: 'Results',
        type: 'searchResults',
        impressionType: 'searchResult',
        listPosition,
        productData: {
          productId,
          productCategories: ['a', 'b'],
          searchStartDate: new OrbelDate('2026-03-05'),
          searchEndDate: new OrbelDate('2026-03-08'),
        },
      },
    });
  see(1, 21);
  see(2, 22);
  const [event, ...others] = pushed();
  expect(others).toEqual([]);
  expect(event).toMatchObject({
    event: 'impression:searchResults',
    search_results_offset: '20',
    product_id: ['1', '2'],
    product_categories: ['a|-|b', 'a|-|b'],
  });
  expect(JSON.parse(String(event?.ga_label))).toMatchObject({ date: '20260305', days: '3', page: 2 });
  expect(heard).toHaveBeenCalledTimes(1);
});

test('impressions of a throttled group are sent first and last', () => {
  const see = (label: string) =>
    instrumentationPlugin.eventHandlers.enterViewport({
      i13nModel: { category: 'c', action: 'seen', label, impressionType: 'default', throttle: { group: 'g', ms: 500 } },
    });
  ['first', 'second', 'third'].forEach(see);
  expect(pushed().map(({ ga_label }) => ga_label)).toEqual(['first', 'third']);
});
