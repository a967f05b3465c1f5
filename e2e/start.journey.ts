import type { Shopper } from './shopper';

/** What a shopper sets on the first screen is there again at the next start. */
export default async function start({ opens, restarts, presses, sees, seesNo, shows, page }: Shopper) {
  await opens();
  await sees('Server: LIVE');
  await shows('the first screen');

  await presses('Use the dark theme');
  await presses('Keep a favorite');
  await presses('Use server TEST05');
  await sees('Server: TEST05');
  await shows('other choices');

  await restarts();
  await sees('Server: TEST05');
  await sees('Use the light theme');
  await sees('Forget the favorite');
  await shows('after a restart');

  // Closed, the side menu cannot be reached; open, it lies over the screen until a press beside it.
  await seesNo('Contact Us');
  await presses('Menu');
  await sees('Contact Us');
  await shows('the menu');
  await page.mouse.click(380, 400);
  await seesNo('Contact Us');

  await presses('Shows');
  await sees('Search results');
  await presses('Back');
  await sees('Server: TEST05');

  await opens('/ardenza-shows/101/Paper%20Comet/dates/20270301/20270305');
  await sees('productId: 101');
  await shows('a followed link');
  await presses('Back');
  await sees('Server: TEST05');
}
