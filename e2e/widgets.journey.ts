import type { Shopper } from './shopper';

/** Pictures every section of the widgets' page in both themes, each as high as it needs. */
export default async function widgets({ opens, presses, finds, shows, page }: Shopper) {
  await opens('/widgets.html');
  const list = finds('list').getByRole('button');
  await list.first().waitFor();
  for (const section of await list.allTextContents()) {
    await presses(section);
    await finds('heading', section).waitFor();
    for (const theme of ['light', 'dark']) {
      const hidden = await page.evaluate(() =>
        Math.max(...Array.from(document.querySelectorAll('*'), (box) => box.scrollHeight - box.clientHeight)),
      );
      await page.setViewportSize({ width: 390, height: 844 + hidden });
      await shows(`${section} ${theme}`);
      await page.setViewportSize({ width: 390, height: 844 });
      await presses('Other theme');
    }
    await finds('button', 'Back').first().click();
  }
}
