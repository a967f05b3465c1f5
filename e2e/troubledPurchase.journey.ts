import { choosesTicket, fillsInCard, goesToPayment } from './checkout';
import type { Shopper } from './shopper';

/** Everything between the ticket and the confirmation is refused once. The shopper is told each time, and presses again. */
export default async function troubledPurchase(shopper: Shopper) {
  const { presses, sees, shows, sandbox, setsClock } = shopper;
  const refusesOnce = (call: string) => sandbox.addFault({ call, errors: [{ code: '1', text: `No ${call} yet` }] });
  await setsClock('2027-03-05T10:00:00');
  await choosesTicket(shopper);

  refusesOnce('requestCreateOrder');
  await presses('Next Step');
  await sees(/No requestCreateOrder yet/);
  await shows('no cart yet');
  refusesOnce('requestOrder');
  await presses('Next Step');
  await sees(/No requestOrder yet/);
  await shows('the cart is not up to date');
  await goesToPayment(shopper);

  refusesOnce('requestPaymentToken');
  await presses('PayPal', 'radio');
  await presses('Pay with PayPal');
  await sees('An error seems to of occurred with Paypal checkout');
  await shows('no payment sheet');
  await presses('OK');

  await fillsInCard(shopper);
  for (const call of ['requestOrderValidation', 'requestBooking']) {
    refusesOnce(call);
    await presses('Place Order');
    await sees(`No ${call} yet`);
  }
  await shows('not booked');
  await presses('Place Order');
  await sees('Thank you!');
  if (sandbox.ordersBooked() !== 1) throw new Error(`${sandbox.ordersBooked()} orders were booked.`);
}
