import type { Shopper } from './shopper';

/** Tickets without seats, down to the payment, and back for others. */
export default async function tickets({ opens, presses, sees, seesNo, shows, finds, sandbox, setsClock }: Shopper) {
  await setsClock('2027-03-05T10:00:00');
  await opens('/ardenza-shows/109/Brick%20Wall%20Comedy/dates/20270305/20270309');
  await presses(/^7:00 PM, Saturday, March 6/);
  await presses('Select Open Seating, Front Rows');
  await presses('More Tickets, Open Seating, Front Rows');
  await presses('Select Table for Two');
  await sees('3 Tickets');
  await shows('two kinds of tickets');
  await presses('About Spring Lights Sale');
  await sees(/A quarter off the best seats/);
  await shows('an offer');
  await presses('Close');

  // Whoever presses again because it takes so long buys nothing twice.
  sandbox.addFault({ call: 'requestCreateOrder', delayMs: 1500 });
  await finds('button', 'Next Step').dblclick();
  await sees('Review Order');
  await shows('the payment');
  await presses('Back');
  await sees('3 Tickets');
  await presses('Remove Table for Two');
  await seesNo('3 Tickets');
  await presses('Next Step');
  await sees('Review Order');
  await shows('the payment for others');
}
