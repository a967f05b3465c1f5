import type { Locator, Page } from 'playwright-core';
import type { Shopper } from './shopper';

const cardNumber = '4111111111111111';

/** An experiment decides who has a cart. From the next start on, everybody does. */
export const givesCart = ({ sandbox }: Shopper) =>
  sandbox.change(['assignments', 'everybody'], { 'native-cart': 'Native cart:172986793' });

/** Chooses a ticket for 6 March 2027 that needs no seat. */
export const choosesTicket = async ({ opens, finds, presses }: Shopper) => {
  await opens('/ardenza-attractions/401/Cloud%20Wheel/dates/20270306/20270306');
  await finds('button', /BOOK NOW/)
    .first()
    .click();
  await presses('Select One turn');
};

/** Fills in who comes and how to reach them. The first name counts for all items that have none yet. */
export const goesToPayment = async (shopper: Shopper) => {
  const { types, finds, page } = shopper;
  await finds('textbox', 'Guest First Name').first().fill('Ann');
  await finds('textbox', 'Guest Last Name').first().fill('Okafor');
  await types('Email Address', 'ann@example.com');
  // Some sellers want none.
  for (const field of await finds('textbox', 'Phone Number').all()) await field.fill('7025551234');
  await page.keyboard.press('Tab');
  await leavesReview(shopper);
};

export const leavesReview = async ({ presses, sees }: Shopper) => {
  await presses('Go to Payment');
  await sees('Payment Information');
};

/** Presses a button, and again just after something else has come up. However slow the machine is, the phone's clock is not. */
export const pressesTwice = async ({ looksAt, page }: Shopper, button: Locator, next: Locator) => {
  await looksAt(button);
  await stopsClock(page);
  await button.click();
  while (!(await next.isVisible())) await page.clock.runFor(50);
  await page.clock.runFor(300);
  await page.mouse.down();
  await page.mouse.up();
  await page.clock.resume();
};

const stopsClock = async (page: Page) => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);

/** By impatient presses, which must not reach the tabs below the button. */
export const leavesConfirmation = async ({ finds, looksAt, sees, page }: Shopper) => {
  await sees('Thank you!');
  const button = finds('button', 'Continue Shopping');
  await looksAt(button);
  await stopsClock(page);
  await button.click({ clickCount: 3 });
  await page.clock.resume();
  await sees('Attractions');
};

export const fillsInCard = async ({ presses, types, finds }: Shopper) => {
  await presses('Credit Card / Debit', 'radio');
  await types('First Name', 'Ann');
  await types('Last Name', 'Okafor');
  await types('Card Number', cardNumber);
  await finds('combobox', 'Expiration Month').selectOption({ index: 3 });
  await finds('combobox', 'Expiration Year').selectOption({ index: 3 });
  await types('CVV', '123');
  await types('Zip/Postal Code', '93501');
};

/** Begins to look for the card's number where none may be. The returned function fails when there was one. */
export const watchesForCardNumber = ({ page, sandbox }: Shopper) => {
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  return async () => {
    const places = {
      'what screen readers find': await page.locator('body').ariaSnapshot(),
      'the storage': await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }])),
      'the console': logged.join(),
      'the requests': JSON.stringify(sandbox.requests().filter(({ call }) => call !== 'requestBooking')),
      'the reports': JSON.stringify(sandbox.hits()),
    };
    for (const [place, text] of Object.entries(places))
      if (text.replace(/[\s-]/g, '').includes(cardNumber)) throw new Error(`The card number stands in ${place}.`);
  };
};
