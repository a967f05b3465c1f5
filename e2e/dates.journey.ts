import { deepEqual } from 'node:assert/strict';
import type { Shopper } from './shopper';

/** Nights are picked in the calendar, and found again there until they have begun. */
export default async function dates({ opens, presses, sees, finds, shows, setsClock, page }: Shopper) {
  await setsClock('2027-03-03T10:00:00');
  await opens();
  await presses('Hotels');
  await presses('Friday, March 26, 2027');
  await sees('On');
  await shows('a start');
  await presses('Monday, March 29, 2027');
  await sees('3 nights');
  await presses('More Rooms');
  await sees('2 Rooms');
  await shows('a stay');
  await presses('Search Hotels');
  await sees('2 Rooms');
  await shows('what is free then');

  await presses('Back');
  await presses('Hotels');
  await sees('3 nights');
  await sees('2 Rooms');
  await shows('found again');
  await presses('Reset the dates');
  await shows('reset');

  // The months stand still while days are picked there.
  await finds('button', 'Monday, March 8, 2027').hover();
  await page.mouse.wheel(0, 650);
  const may = finds('heading', 'May 2027');
  await may.waitFor();
  await shows('another month');
  const place = await may.boundingBox();
  await presses('Wednesday, May 12, 2027');
  await shows('a start there');
  deepEqual(await may.boundingBox(), place);
  await page.keyboard.press('Escape');
  await finds('dialog').waitFor({ state: 'hidden' });

  // In an app left open overnight, nobody searches for nights that have begun.
  await setsClock('2027-03-27T10:00:00');
  await presses('Hotels');
  await sees('27 Mar');
  await shows('when the stay has begun');
  await page.keyboard.press('Escape');

  await presses('Shows');
  await presses('Tuesday, March 30, 2027');
  await shows('the shows of another day');

  await setsClock('2027-03-31T10:00:00');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.getByRole('button', { name: 'Wednesday, March 31, 2027', pressed: true }).waitFor();
  await sees(/^Wed, Mar 31, 2027/);
  await shows('the shows of the next morning');
}
