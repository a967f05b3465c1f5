import type { Shopper } from './shopper';

/** A shopper finds a hotel for a stay, and a show for another day, though the first search fails. */
export default async function search(shopper: Shopper) {
  const { opens, presses, finds, sees, shows, setsClock, sandbox, expectsError, page } = shopper;
  await setsClock('2027-03-03T10:00:00');
  await opens();
  await presses('Hotels');
  await presses('Saturday, March 6, 2027');
  await presses('Monday, March 8, 2027');
  await presses('More Rooms');
  await shows('a stay');
  await presses('Search Hotels');
  await sees('2 Rooms');
  await finds('button', /^Copper Kettle Resort, /).waitFor();
  await shows('hotels');
  await presses('Back');

  expectsError(/503/);
  sandbox.addFault({ call: 'requestSearch', status: 503 });
  await presses('Shows');
  await sees('Something Went Wrong');
  await shows('a failed search');
  await presses('Try Again');
  await presses('Friday, March 5, 2027');
  await shows('another day');

  await presses('Filter and sort');
  await presses('Comedy', 'checkbox');
  await finds('slider', 'Highest price').press('ArrowLeft');
  await shows('filters');
  await finds('radio', 'Customer Rating').press('Space');
  await finds('dialog', 'Filter and sort').waitFor({ state: 'hidden' });
  await shows('filtered shows');
  await presses('Filter and sort');
  await presses('CLEAR ALL');
  await presses('Close');
  await finds('dialog', 'Filter and sort').waitFor({ state: 'hidden' });

  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 1500);
  const card =
    (await finds('button', /, \$\d+, /)
      .nth(4)
      .getAttribute('aria-label')) ?? '';
  // By its name: the list may still be growing.
  await presses(card);
  await finds('button', 'Share').waitFor();
  await shows('the page of a show');
  await presses('Back');
  // The list stands where it was, and so does the keyboard.
  await page.locator(`:focus[aria-label^="${card.split(',')[0]}, "]`).waitFor();
}
