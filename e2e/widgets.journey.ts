import type { Shopper } from './shopper';

/** Pictures every section of the widgets' page in both themes, each as high as it needs. */
export default async function widgets({ opens, finds, shows, page }: Shopper) {
  await opens('/widgets.html');
  const list = finds('list').getByRole('button');
  await list.first().waitFor();
  const sections = await list.allTextContents();
  for (const section of sections) {
    for (const theme of ['light', 'dark']) {
      await page.setViewportSize({ width: 390, height: 844 });
      await opens(`/widgets.html?section=${section}&theme=${theme}`);
      await finds('heading', section).waitFor();
      const hidden = await page.evaluate(() =>
        Math.max(...Array.from(document.querySelectorAll('*'), (box) => box.scrollHeight - box.clientHeight)),
      );
      await page.setViewportSize({ width: 390, height: 844 + hidden });
      await shows(`${section} ${theme}`);
    }
  }
}
