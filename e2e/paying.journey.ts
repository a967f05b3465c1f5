import { choosesTicket, fillsInCard, goesToPayment, leavesConfirmation, pressesTwice } from './checkout';
import type { Shopper } from './shopper';

/** Payments that go wrong at first: nobody pays twice, or more than was shown. */
export default async function paying(shopper: Shopper) {
  const { presses, sees, seesNo, shows, types, finds, sandbox, setsClock, expectsError, restarts, page } = shopper;
  await setsClock('2027-03-05T10:00:00');

  const takesTicket = async () => {
    await choosesTicket(shopper);
    await presses('Next Step');
  };

  /** The app asks for a lost order for 20 seconds, which the phone's clock skips. */
  const waitsFor = async (text: string) => {
    const told = page.getByText(text);
    while (!(await told.isVisible())) {
      await page.clock.fastForward(2000);
      await page.waitForTimeout(100);
    }
  };

  await takesTicket();
  await goesToPayment(shopper);
  await presses('PayPal', 'radio');
  await presses('Pay with PayPal');
  await finds('button', 'Cancel').waitFor();
  // The phone's back button: it must not lead away below the payment sheet.
  await page.keyboard.press('Escape');
  await presses('Cancel');
  await presses('Pay with PayPal');
  await presses('Declined');
  await sees(/^Your payment was declined/);
  await shows('a declined payment');
  await presses('Pay with PayPal');
  await presses('Pay');
  await sees('Thank you!');
  await seesNo(/^Your payment was declined/);
  await shows('paid by PayPal');
  await restarts();
  await sees(/^Confirmation Number: A/);
  await shows('the confirmation, after a restart');
  await leavesConfirmation(shopper);

  await takesTicket();
  await goesToPayment(shopper);
  await fillsInCard(shopper);

  // Now that the card is typed, an impatient second press would pay.
  await presses('Back');
  await pressesTwice(shopper, finds('button', 'Go to Payment'), finds('button', 'Place Order'));

  sandbox.change(['skus', 4011, 'price'], 44);
  await presses('Place Order');
  await sees('The price of your attraction has increased by $12');
  await shows('a dearer ticket');
  await presses('Enter Gift Card or Promo Code');
  await types('Gift Card Number', '6000000000000050');
  await page.keyboard.press('Tab');
  await presses('Apply gift card');
  await sees(/\$0\.00/);
  await shows('a gift card that pays for all');

  expectsError(/requestBooking|requestOrder/);
  // Browsers send a request again by themselves when its connection breaks.
  sandbox.addFault({ call: 'requestBooking', loseResponse: true, times: 100 });
  sandbox.addFault({ call: 'requestOrder', hangUp: true, times: 100 });
  await presses('Place Order');
  await waitsFor('Was your order placed?');
  await shows('nobody knows whether it is paid');
  await presses('Later');
  await presses('Place Order');
  await waitsFor('Was your order placed?');
  sandbox.clearFaults();
  await presses('Check now');
  await sees(/You've already booked/);
  await sees('Attractions');
  await shows('it was paid');
  if (sandbox.ordersBooked() !== 2) throw new Error(`${sandbox.ordersBooked()} orders were booked.`);
}
