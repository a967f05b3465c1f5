import type { OrderItem } from '@/api/types/orderItems';
import type { ProductInfo } from '@/api/types/productSummaries';
import { ALL_IN_PRICES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { getEventItemList } from '@/experiments/snippets/extras/product/eventDays.selectors';
import { getItemPrice, getProductDetails } from '@/experiments/snippets/extras/product/eventItems.selectors';
import { openShop } from '@/testing/openShop';
import { getFromPricing, getLowestQuantityInAggregateForEventItemsWithThreshold } from './eventItems.selectors';
import { CONSTANTS } from './productDetails.constants';

const holding = async (orderItems: OrderItem[], productInfo: ProductInfo = {}, days = {}) => {
  const store = await openShop();
  store.dispatch({ type: CONSTANTS.GET_PRODUCT_DETAILS, payload: { orderItems, productInfo }, meta: days });
  return store;
};

const twoNights = [
  { Quantity: 2, ExtraPersonCharge: 10 },
  { Quantity: 2, ExtraPersonCharge: 20 },
];

test.each<[string, OrderItem, [avgPrice?: number, highPrice?: number]]>([
  ['tickets are rounded down', { Price: 99, BasePrice: 110, Availability: [{ Quantity: 4 }] }, [24, 28]],
  [
    'rooms to the nearest',
    { '@ProductTypeCode': 'HOTEL', Price: 99, Availability: [{ Quantity: 4 }] },
    [25, undefined],
  ],
  ['further guests are not part of it', { Price: 99, Availability: twoNights }, [9, undefined]],
  ['a usual price is for one piece already', { Price: 40, CrossOutPricing: { Price: 59.5 } }, [40, 60]],
  ['no price is none', {}, [undefined, undefined]],
])('of the price of one piece: %s', async (_, item, expected) => {
  const { getState } = await holding([item]);
  const [{ avgPrice, highPrice } = {}] = getProductDetails(getState()).eventItems;
  expect([avgPrice, highPrice]).toEqual(expected);
});

test('the price from which a product can be had is that of something that is left, with all fees when that is switched on', async () => {
  const offers: OrderItem[] = [
    { '@ItemId': 'a', Price: 30 },
    { '@ItemId': 'b', Price: 45, Fee: 3, '@IsAvailable': true },
    { '@ItemId': 'c', Price: 40, Fee: 3, '@IsAvailable': true },
  ];
  const { dispatch, getState } = await holding(offers, { ProductTypeCode: 'TOUR' });
  const fee = { orderProcessingFee: 2.95 };
  expect(getFromPricing(getState(), fee).avgPrice).toBe(40);
  dispatch(toggleFeatures({ [ALL_IN_PRICES]: true }));
  expect(getFromPricing(getState(), fee).avgPrice).toBe(46);
  expect(getItemPrice(getState(), { itemId: 'c', ...fee }).avgPrice).toBe(40);
});

const allDay = (day: string): OrderItem => ({ StartDate: `${day}T19:30:00`, '@IsAvailable': true });

test.each([
  ['three days without anything are one entry', ['2027-03-01', '2027-03-05'], '2027-03-05', ['1*', '2-4', '5*']],
  ['two are two', ['2027-03-01', '2027-03-04'], '2027-03-04', ['1*', '2', '3', '4*']],
  ['also at the end', ['2027-03-01'], '2027-03-03', ['1*', '2', '3']],
  ['a day of 25 hours counts as one', ['2026-11-02'], '2026-11-04', ['1', '2*', '3', '4'], '2026-11-01'],
])('of the list of days: %s', async (_, starts, endDate, expected, startDate = '2027-03-01') => {
  const { getState } = await holding(starts.map(allDay), {}, { startDate, endDate });
  const entries = getEventItemList(getState(), { shouldShowTimer: () => false });
  const written = entries.map(({ date, items, noItemsInterval: none }) =>
    none ? `${none.startDate.getDate()}-${none.endDate.getDate()}` : `${date.getDate()}${items ? '*' : ''}`,
  );
  expect(written).toEqual(expected);
});

test('the single first day is the first one with something left', async () => {
  const soldOut = { ...allDay('2027-03-01'), '@IsAvailable': false };
  const { getState } = await holding([soldOut, allDay('2027-03-02')]);
  const [day] = getEventItemList(getState(), { shouldShowTimer: () => false, singleDay: true });
  expect(day?.items?.[0]?.StartDate).toBe('2027-03-02T19:30:00');
});

test('the fewest left of the given items are told below a limit', async () => {
  const left = (itemId: string, LowestQuantityInAggregate: number, QuantityAvailable: number): OrderItem => ({
    '@ItemId': itemId,
    Capacity: { LowestQuantityInAggregate },
    Availability: [{ QuantityAvailable }],
  });
  const items = [left('a', 9, 4), left('b', 6, 8), left('c', 1, 1)];
  const { getState } = await holding(items);
  const leftOfFirstTwo = (limit: number) =>
    getLowestQuantityInAggregateForEventItemsWithThreshold(getState(), items.slice(0, 2), limit);
  expect([leftOfFirstTwo(4), leftOfFirstTwo(3)]).toEqual([4, undefined]);
});
