import type { Locator } from 'playwright-core';
import type { Shopper } from './shopper';

/** Sheets, messages and the steps of the checkout move as they should, whatever is pressed meanwhile. */
export default async function overlays({ opens, presses, sees, seesNo, types, finds, shows, page }: Shopper) {
  const details = finds('button', 'Details');
  const hasFocus = () => details.evaluate((button) => button === document.activeElement);

  /** Transparent elements count as visible for the browser's tools. */
  const isOpaque = async () =>
    page.waitForFunction(
      (sheet) => {
        for (let box: Element | null = sheet; box; box = box.parentElement)
          if (getComputedStyle(box).opacity !== '1') return false;
        return true;
      },
      await finds('dialog').elementHandle(),
    );
  const isClearOf = async (message: Locator, button: Locator) =>
    page.waitForFunction(
      ([above, below]) => above && below && above.getBoundingClientRect().bottom <= below.getBoundingClientRect().top,
      await Promise.all([message.elementHandle(), button.elementHandle()]),
    );

  for (const [theme, width, reducedMotion] of [
    ['light', 320, 'no-preference'],
    ['dark', 430, 'no-preference'],
    ['light', 390, 'reduce'],
  ] as const) {
    const look = reducedMotion === 'reduce' ? 'without motion' : theme;
    await page.emulateMedia({ reducedMotion });
    await page.setViewportSize({ width, height: 844 });
    await opens(`/widgets.html?section=Overlays&theme=${theme}`);
    await details.press('Enter');
    await sees('Open Seating');
    // A keyboard goes round in the sheet, never behind it.
    for (const name of ['Close the sheet', 'Close and ask for reviews']) {
      await page.keyboard.press('Tab');
      await finds('button', name).and(page.locator(':focus')).waitFor();
    }
    await finds('button', 'Expired').waitFor({ state: 'hidden' });
    await isOpaque();
    await shows(`a sheet, ${look}`);

    // One that is asked for while another closes is dropped, the next one opens.
    await page.keyboard.press('Enter');
    await finds('dialog').waitFor({ state: 'hidden' });
    if (!(await hasFocus())) throw new Error('The focus did not go back to where the sheet was opened.');
    await presses('Reviews');
    await sees('Review 1');
    await shows(`the next sheet, ${look}`);
    await page.keyboard.press('Escape');
    await finds('dialog').waitFor({ state: 'hidden' });

    // What was typed is there again, and the message leaves the button free.
    await presses('Promotion');
    await types('Promo Code', 'SUMMER');
    await page.keyboard.press('Escape');
    await finds('dialog').waitFor({ state: 'hidden' });
    await presses('Promotion');
    if ((await finds('textbox', 'Promo Code').inputValue()) !== 'SUMMER') throw new Error('The typed code is lost.');
    await presses('Apply');
    await sees('This code has expired.');
    await isClearOf(finds('alert'), finds('button', 'Close the sheet'));
    await shows(`a message over a sheet, ${look}`);
    await presses('Close');
    await finds('dialog').waitFor({ state: 'hidden' });

    await presses('Question');
    await seesNo('This code has expired.');
    await presses('Yes');
    await sees('Restarts');
    await shows(`a question, ${look}`);
    await presses('No');
    await finds('alert').waitFor({ state: 'hidden' });
  }

  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await presses('Three');
  for (const message of ['One', 'Two', 'Three']) await sees(message);
  await finds('alert').waitFor({ state: 'hidden' });

  // Under an indicator the return key reaches nothing, and after it what it reached before.
  await opens('/widgets.html?section=Waiting');
  await finds('button', 'Order').press('Enter');
  await sees('Ordered 1');
  await page.keyboard.press('Enter');
  await page.clock.fastForward(10_000);
  await finds('button', 'Order').and(page.locator(':focus')).waitFor();
  await sees('Ordered 1');
  await page.keyboard.press('Enter');
  await sees('Ordered 2');
  await shows('an indicator over a page');

  await opens('/widgets.html?section=Wizard');
  await finds('button', 'Go to Payment').dblclick();
  await finds('group', 'Payment Information').and(page.locator(':focus')).waitFor();
  await shows('the second step after a double tap');
  await sees('How do you pay?');
  await presses('Place Order');
  await sees('Booked as ABC-123');
  await shows('the last step');
}
