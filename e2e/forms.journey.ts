import type { Shopper } from './shopper';

/** Fills in a payment form with the keyboard alone, wrongly at first. */
export default async function forms({ opens, sees, finds, shows, setsClock, page }: Shopper) {
  const { keyboard } = page;
  const field = (label: string) => page.getByLabel(label, { exact: true });

  /** The return key goes on by itself, a moment later. */
  const isOn = (label: string) => page.waitForFunction((name) => document.activeElement?.ariaLabel === name, label);

  const goesTo = async (label: string, key = 'Tab') => {
    const target = await field(label).or(finds('button', label)).elementHandle();
    for (let presses = 0; presses < 20; presses += 1) {
      await keyboard.press(key);
      if (await target?.evaluate((element) => element === document.activeElement)) return;
    }
    throw new Error(`The keyboard does not reach "${label}".`);
  };

  /** What a screen reader tells with the field, and a shopper sees under it. */
  const reason = (label: string) =>
    field(label).evaluate((element) => {
      const text = document.getElementById(element.getAttribute('aria-describedby') ?? '');
      const isBelow = text && text.getBoundingClientRect().top >= element.getBoundingClientRect().bottom;
      return isBelow && element.getAttribute('aria-invalid') === 'true' ? text.textContent : '';
    });

  const expectReasons = async (expected: Record<string, string>) => {
    // Of several picks in a row the last is stored after a pause.
    const latest = Date.now() + 10_000;
    for (const [label, wanted] of Object.entries(expected)) {
      while ((await reason(label)) !== wanted) {
        if (Date.now() > latest) throw new Error(`"${label}" tells "${await reason(label)}" in place of "${wanted}".`);
        await page.waitForTimeout(50);
      }
    }
  };

  // In the middle of a year, so that months of this year have passed.
  await setsClock('2027-06-15T10:00:00');
  await opens('/widgets.html?section=Form');
  await field('First Name').waitFor();

  await goesTo('Place Order');
  await keyboard.press('Enter');
  await sees('Not paid');
  await expectReasons({
    'First Name': 'Field is required.',
    'Card Number': 'Invalid card number',
    'Expiration Year': 'Field is required.',
    CVV: 'Field is required.',
    Country: '',
  });
  await shows('nothing filled in');

  await goesTo('First Name', 'Shift+Tab');
  await keyboard.type('Dana');
  await keyboard.press('Enter');
  await isOn('Last Name');
  await keyboard.type('W');
  await keyboard.press('Enter');
  await isOn('Card Number');
  await keyboard.type('5555554555554444');
  await goesTo('Expiration Month');
  await keyboard.press('ArrowDown');
  await goesTo('Expiration Year');
  await keyboard.press('ArrowDown');
  await goesTo('CVV');
  await keyboard.type('12');
  await goesTo('Zip/Postal Code');
  await keyboard.type('K1A 0B1');
  await goesTo('Place Order');
  await keyboard.press('Enter');
  await expectReasons({
    'First Name': '',
    'Last Name': 'Must contain 2 to 30 characters.',
    'Card Number': 'Invalid card number',
    'Expiration Month': 'Month is in the past.',
    'Expiration Year': '',
    CVV: 'Must be 3 to 4 digits',
    'Zip/Postal Code': 'Invalid postal code for US.',
  });
  await shows('filled in wrongly');

  // The postal code and the month are in order as soon as country and year are.
  await goesTo('Country', 'Shift+Tab');
  await keyboard.press('ArrowDown');
  await goesTo('CVV', 'Shift+Tab');
  await keyboard.type('123');
  await goesTo('Expiration Year', 'Shift+Tab');
  await keyboard.press('ArrowDown');
  await expectReasons({ 'Zip/Postal Code': '', 'Expiration Month': '' });
  await goesTo('Card Number, ends in 4444', 'Shift+Tab');
  await keyboard.press('Enter');
  await isOn('Card Number');
  await keyboard.press('End');
  for (let steps = 0; steps < '5 5555 4444'.length; steps += 1) await keyboard.press('ArrowLeft');
  await keyboard.press('Backspace');
  await keyboard.type('5');
  await goesTo('Last Name', 'Shift+Tab');
  await keyboard.type('Whitfield');
  await shows('filled in rightly');

  await goesTo('Place Order');
  await keyboard.press('Enter');
  await sees('Paid with card 5555555555554444 from CA');
  await shows('committed');
}
