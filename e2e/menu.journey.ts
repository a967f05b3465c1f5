import type { Shopper } from './shopper';

/** The side menu leads to all that it names, and developers find another server there. */
export default async function menu({ opens, presses, sees, seesNo, finds, shows, page }: Shopper) {
  await opens();
  for (const [link, title] of [
    ['Favorites', /favorites/i],
    ['Contact Us', /contact/i],
    ['Privacy Policy', /privacy/i],
    ['Terms of Use', /terms/i],
    ['Server Select', /server/i],
  ] as const) {
    await presses('Menu');
    await presses(link);
    // Screen readers hear where they are.
    await finds('heading', title).and(page.locator(':focus')).waitFor();
    await presses('Back');
  }

  // By keyboard alone.
  await finds('button', 'Menu').press('Enter');
  await sees('Favorites');
  await page.keyboard.press('Tab');
  await page.locator(':focus').getByText('SIGN IN').waitFor();
  await page.keyboard.press('Escape');
  await page.locator(':focus[aria-label="Menu"]').waitFor();

  await presses('Menu');
  await presses('Use the dark theme');
  await shows('the menu at night');
  await presses('Forkline Preview Tool');
  await sees('Current Server: LIVE');
  await shows('the developer menu');
  await presses('TEST05', 'radio');
  await sees(/restarting/);
  await seesNo(/restarting/);
  await presses('Menu');
  await sees('DEVELOPMENT - TEST05');
}
