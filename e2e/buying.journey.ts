import {
  choosesTicket,
  fillsInCard,
  givesCart,
  goesToPayment,
  leavesConfirmation,
  pressesTwice,
  watchesForCardNumber,
} from './checkout';
import type { Shopper } from './shopper';

/** Seats and an attraction, paid by card together. */
export default async function buying(shopper: Shopper) {
  const { restarts, presses, sees, shows, finds, setsClock, sandbox, page } = shopper;
  const expectNoCardNumber = watchesForCardNumber(shopper);

  givesCart(shopper);
  await setsClock('2027-03-05T10:00:00');
  await choosesTicket(shopper);
  // An impatient second press falls on the cart, and leads nowhere.
  await pressesTwice(shopper, finds('button', 'Add to Cart'), finds('button', 'CONTINUE CHECKOUT'));
  await shows('the cart after a second press');
  await sees('CONTINUE CHECKOUT');

  await restarts('/ardenza-shows/101/Paper%20Comet/dates/20270306/20270310');
  await presses(/^7:30 PM, Saturday, March 6/);
  await presses('2 Tickets');
  await presses('Section F, Row C, Seats 4 and 5, $56');
  await presses('Add to Cart');
  await sees(/2 items/);
  await shows('the cart');

  await presses('CONTINUE CHECKOUT');
  await goesToPayment(shopper);
  await fillsInCard(shopper);
  await shows('the payment');
  await expectNoCardNumber();

  // An app that was closed while paying has kept the cart and not the card.
  await restarts('/cart');
  await expectNoCardNumber();
  await presses('CONTINUE CHECKOUT');
  await goesToPayment(shopper);
  await fillsInCard(shopper);
  sandbox.addFault({ call: 'requestBooking', delayMs: 1500 });
  await finds('button', 'Place Order').press('Enter');
  await page.keyboard.press('Enter');
  await sees('Thank you!');
  if (sandbox.ordersBooked() !== 1) throw new Error(`${sandbox.ordersBooked()} orders were booked.`);
  await expectNoCardNumber();
  await shows('the confirmation');
  await finds('button', 'Purchase Terms & Conditions').last().scrollIntoViewIfNeeded();
  await shows('the confirmation further down');
  await leavesConfirmation(shopper);
  await sees('Attractions');
  await shows('after the purchase');
}
