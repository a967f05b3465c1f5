import { launchChromium } from '../../e2e/chromium';
import { report } from '../budget';
import { openWindow, type Place } from '../window';

const ROUNDS = 51;
const KINDS = ['Shows', 'Tours', 'Attractions'];

/** Search, product and back, for other products each time. */
export default async function measure({ origin }: Pick<Place, 'origin'>): Promise<void> {
  // Compiled code would count as memory, and more of it comes with every round.
  const browser = await launchChromium(['--js-flags=--jitless']);
  try {
    const page = await openWindow(browser, 1);
    const devTools = await page.context().newCDPSession(page);
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
    const heldBytes = async () => {
      // The last screen is still on its way out.
      await page.waitForTimeout(1000);
      await devTools.send('HeapProfiler.collectGarbage');
      return (await devTools.send('Runtime.getHeapUsage')).usedSize;
    };

    await page.goto(origin);
    let first = 0;
    for (let round = 1; round <= ROUNDS; round += 1) {
      await button(KINDS[round % KINDS.length] ?? '').click();
      // On some evenings hardly anything is left for the day.
      const product = button(/, (\$\d|unavailable)/i).nth(round % 4);
      await product.waitFor();
      // A press that follows at once, on the same spot, would count as impatient.
      await page.waitForTimeout(1000);
      await product.click();
      await button(/^(BOOK NOW|\d+:\d+ [AP]M), /)
        .or(page.getByText(/^No (availability|performance)/i).filter({ visible: true }))
        .first()
        .waitFor();
      await button('Back').last().click();
      await button('Share').waitFor({ state: 'hidden' });
      await button('Back').last().click();
      // By then each kind of page has been loaded once.
      if (round === KINDS.length) first = await heldBytes();
    }
    report(`memory held after ${ROUNDS} rounds of search, product and back`, (await heldBytes()) / first, {
      of: 'that after the first three',
      atMost: 1.1,
    });
  } finally {
    await browser.close();
  }
}
