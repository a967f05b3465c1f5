import { equal } from 'node:assert/strict';
import type { Shopper } from './shopper';

/** What a shopper has chosen is there again at the next start. */
export default async function start({ opens, restarts, presses, sees, seesNo, shows, page, sandbox }: Shopper) {
  await opens();
  await sees('Attractions');
  await shows('the first screen');

  // Closed, the side menu cannot be reached; open, it lies over the screen until a press beside it.
  await seesNo('Contact Us');
  await presses('Menu');
  await sees('Contact Us');
  await presses('Use the dark theme');
  await shows('the menu');
  await page.mouse.click(380, 400);
  await seesNo('Contact Us');

  const heart = (pressed: boolean) => page.getByRole('button', { name: 'Favorite: Paper Comet', pressed });
  await presses('Shows');
  await heart(false).click();
  await heart(true).waitFor();
  await shows('a show with a heart');
  await presses('Back');
  await sees('Attractions');

  await restarts();
  await presses('Shows');
  await heart(true).waitFor();
  await shows('after a restart');

  const films = sandbox.requests('film').length;
  await opens('/ardenza-shows/101/Paper%20Comet/dates/20270301/20270305');
  await sees('A paper kite tears loose over a sleeping city, and eleven acrobats go after it.');
  await shows('a followed link');
  equal(sandbox.requests('film').length, films, 'The film behind the first screen has loaded under another one.');
  await presses('Back');
  await sees('Attractions');
}
