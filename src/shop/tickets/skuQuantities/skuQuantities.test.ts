import type { OrderItem } from '@/api/types/orderItems';
import { type Action, phases } from '@/core/actionKit';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { clearSkuQuantities } from './skuQuantities.actions';
import { CONSTANTS } from './skuQuantities.constants';
import { skuQuantitiesReducer } from './skuQuantities.reducer';

/** The phases of a request for quantities by ticket type. */
const request = (type: string, payload: unknown, meta: object) => {
  const action: Action = { type, meta };
  return {
    start: phases.start(action),
    next: phases.next(action, payload),
    throw: phases.throw(action, new Error('No connection')),
  };
};

const row = (key: string, Quantity: number): OrderItem => ({
  '@EquivalencyKey': key,
  '@ItemId': `${key}${Quantity}`,
  Availability: [{ Quantity }],
});

const update = (quantities: Record<string, number>, soldOut: readonly string[] = []) => {
  const entries = Object.entries(quantities);
  return request(
    CONSTANTS.UPDATE_ITEM_QUANTITY,
    entries.map(([key, Quantity]) => ({
      UpdateItemQuantityResponse: soldOut.includes(key) ? {} : { OrderItem: row(key, Quantity) },
    })),
    { items: entries.map(([EquivalencyKey, Quantity]) => ({ EquivalencyKey, Quantity })) },
  );
};

const recheck = (key: string, qty: number) => {
  const skus = [{ sku: row(key, qty), qty }];
  return request(CONSTANTS.GET_SKU_QUANTITIES, { skus }, skus);
};

const [one, two, both] = [update({ a: 1 }), update({ a: 2 }), update({ a: 1, b: 1 })];
const [checkA, checkB] = [recheck('a', 1), recheck('b', 1)];

test.each<[string, Action[], held: Record<string, number>, status: string]>([
  [
    'the newest count stays when an earlier one comes after it',
    [one.start, two.start, two.next, one.next],
    { a: 2 },
    'complete',
  ],
  ['the late failure of an earlier count is none', [one.start, two.start, two.next, one.throw], { a: 2 }, 'complete'],
  ['two equal requests are still two', [one.start, update({ a: 1 }).start, one.next], {}, 'processing'],
  [
    'of a request for two types, one can be stale',
    [both.start, two.start, two.next, both.next],
    { a: 2, b: 1 },
    'complete',
  ],
  ['a type that was cleared meanwhile stays away', [one.start, clearSkuQuantities(['a']), one.next], {}, 'complete'],
  ['a type that was not cleared comes in', [one.start, clearSkuQuantities(['b']), one.next], { a: 1 }, 'complete'],
  ['all types were cleared meanwhile', [both.start, clearSkuQuantities(), both.next], {}, 'complete'],
  [
    'a check of the whole choice leaves earlier counts behind',
    [one.start, checkB.start, one.next, checkB.next],
    { b: 1 },
    'complete',
  ],
  ['a check after which all was cleared', [checkA.start, clearSkuQuantities(), checkA.next], {}, 'complete'],
  ['of two checks the later one counts', [checkA.start, checkB.start, checkB.next, checkA.throw], { b: 1 }, 'complete'],
  ['a failed check leaves nothing to buy', [one.next, checkA.start, checkA.throw], {}, 'error'],
  ['a failed count keeps what was held', [one.next, two.start, two.throw], { a: 1 }, 'error'],
  ['a type that is not to be had in that quantity', [update({ a: 3, b: 1 }, ['a']).next], { b: 1 }, 'error'],
  ['after a restart nothing is under way', [one.next, two.start, { type: STORAGE_LOAD }], { a: 1 }, 'initialized'],
])('of the chosen quantities: %s', (_, actions, held, status) => {
  const state = actions.reduce(skuQuantitiesReducer, skuQuantitiesReducer(undefined, { type: 'START' }));
  const quantities = Object.entries(state.skus).map(([key, { Quantity }]) => [key, Quantity]);
  expect([Object.fromEntries(quantities), state.status]).toEqual([held, status]);
});
