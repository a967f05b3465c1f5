import type { Shopper } from './shopper';

/** A shopper finds a product by its name, from the first screen and from a list of results, by keyboard too. */
export default async function suggestions({ opens, presses, types, finds, sees, seesNo, shows, page }: Shopper) {
  await opens();
  await presses('Search');
  await sees('LETS SEE WHAT WE FIND...');
  await types('What should we do...', 'zzzz');
  await sees('NO RESULTS TO DISPLAY');
  await types('What should we do...', 'co');
  await finds('button', /^Paper Comet, show$/i).waitFor();
  await shows('suggestions');
  // Past the button that clears the text, to the first one of them.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await finds('button', 'Share').waitFor();
  await presses('Back');

  await seesNo('LETS SEE WHAT WE FIND...');
  await presses('Tours');
  await presses('Search');
  await types('Search hotels, shows & more', 'gorge');
  await finds('button', /^River Gorge by Air, tour$/i).waitFor();
  await shows('suggestions over results');
  await page.keyboard.press('Escape');
  await seesNo('LETS SEE WHAT WE FIND...');
  // The focus is back on the button.
  await page.keyboard.press('Enter');
  await sees('LETS SEE WHAT WE FIND...');
}
