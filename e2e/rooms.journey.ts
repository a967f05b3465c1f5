import { equal } from 'node:assert/strict';
import { givesCart } from './checkout';
import type { Shopper } from './shopper';

/** A shopper changes the stay on a hotel's page, and pays for the rooms that are shown. */
export default async function rooms(shopper: Shopper) {
  const { opens, presses, sees, shows, finds, setsClock, sandbox } = shopper;
  givesCart(shopper);
  await setsClock('2027-03-03T10:00:00');
  await opens('/ardenza-hotels/201/Quiet%20Fox/dates/20270303/20270305');
  await presses(/^Mar 3, 2027 to Mar 5, 2027/);
  await presses('Friday, March 26, 2027');
  await presses('Monday, March 29, 2027');
  await presses('More Rooms');
  await presses('Search Hotels');
  await sees('Mar 26, 2027 to Mar 29, 2027');
  await finds('button', /^Buy Now/)
    .first()
    .scrollIntoViewIfNeeded();
  await shows('rooms for another stay');

  await finds('button', /^Buy Now/)
    .first()
    .click();
  await sees('Review Order');
  await shows('the payment');
  const [order] = sandbox.requests('requestCreateOrder').map(({ body }) => JSON.stringify(body));
  equal(order?.includes('2027-03-26'), true);
}
