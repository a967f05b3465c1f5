import type { Shopper } from './shopper';

/** Whatever the device holds, and whatever link opens the app, it starts. */
export default async function troubledStart({ opens, restarts, presses, finds, sees, seesNo, shows, page }: Shopper) {
  const results = '/searchresults/shows';
  const heart = (pressed: boolean) => page.getByRole('button', { name: 'Favorite: Paper Comet', pressed });
  await opens(results);
  await heart(false).click();
  await restarts(results);
  await heart(true).waitFor();

  // A text that is cut off, one of another kind, and one that another device has sealed.
  for (const [key, text] of [
    ['adnz-native', '{"transition":{"the'],
    ['adnz-native', '{"favoritedProducts":{"0":101}}'],
    ['adnz-native-session', 'c2VhbGVkIGJ5IGFub3RoZXIgZGV2aWNl'],
  ]) {
    await page.evaluate(([name, value]) => localStorage.setItem(name ?? '', value ?? ''), [key, text]);
    await opens();
    await sees('Attractions');
  }
  await presses('Shows');
  await heart(false).waitFor();

  // A storage that is full.
  await page.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
  });
  await opens(results);
  await heart(false).click();
  await heart(true).waitFor();

  // One that refuses to be read, too.
  await page.addInitScript(() => {
    Storage.prototype.getItem = () => {
      throw new DOMException('denied', 'SecurityError');
    };
  });
  await opens();
  await presses('Menu');
  await presses('Use the dark theme');
  await finds('button', 'Use the light theme').waitFor();
  await shows('started without a storage');

  for (const link of [
    'javascript:alert(1)',
    'ardenza://nowhere/%E0%A4%A',
    'https://example.org/cart',
    'ardenza://__proto__',
  ]) {
    await opens(`/?link=${encodeURIComponent(link)}`);
    await sees('Attractions');
    await seesNo('Back');
  }
  await opens(`/?link=${encodeURIComponent('ardenza://orders/%E0%A4%A')}`);
  await sees('UNABLE TO RETRIEVE DATA');
}
