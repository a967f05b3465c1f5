import type { EventItem } from '@/shop/product/eventItems.selectors';
import { generateDetails } from './generateDetails';

test.each<[string, EventItem, ReturnType<typeof generateDetails>]>([
  [
    'a reduced ticket',
    { Price: 89, BasePrice: 119, avgPrice: 89, highPrice: 119 },
    { time: '7:00 PM', price: 89, former: 119, discount: 25 },
  ],
  [
    'one that costs more elsewhere',
    { Price: 80, BasePrice: 80, CrossOutPricing: { Price: 100 }, avgPrice: 80, highPrice: 100 },
    { time: '7:00 PM', price: 80, former: 100, discount: 20 },
  ],
  [
    'cents that are rounded up in one price and down in the other',
    { Price: 54.99, BasePrice: 54.99, avgPrice: 54, highPrice: 55 },
    { time: '7:00 PM', price: 55, discount: 0 },
  ],
  [
    'one that has become dearer',
    { Price: 90, BasePrice: 80, avgPrice: 90, highPrice: 80 },
    { time: '7:00 PM', price: 90, discount: 0 },
  ],
])('what a row says of %s', (_, item, expected) => {
  expect(generateDetails({ ...item, StartDate: '2027-03-05T19:00:00' })).toEqual(expected);
});
