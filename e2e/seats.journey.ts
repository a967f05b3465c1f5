import seatPlaces from '../sandbox/media/seatmap-seats.json';
import { pressesTwice } from './checkout';
import type { Shopper } from './shopper';

/** Seats by finger and by list, down to the payment and back for others, though somebody else takes the first ones. */
export default async function seats(shopper: Shopper) {
  const { opens, presses, sees, seesNo, shows, finds, looksAt, sandbox, setsClock, page } = shopper;
  await setsClock('2027-03-05T10:00:00');
  await opens('/ardenza-shows/101/Paper%20Comet/dates/20270305/20270309');
  await presses(/^7:30 PM, Saturday, March 6/);
  await sees('How many tickets ?');
  await shows('the first question');
  await presses('2 Tickets');
  await finds('button', /^Section F/)
    .first()
    .click({ trial: true });
  await shows('the best seats for two');

  // An impatient second press falls on what has come up in its place, and buys nothing.
  await pressesTwice(shopper, finds('button', /^Section F/).nth(3), finds('button', 'Buy Now'));
  await looksAt(finds('button', 'Buy Now'));
  await presses('Back');
  await seesNo('Tickets will be emailed to you.');

  const tap = async (name: string) => {
    const { x, y } = await placeOf(shopper, name);
    await page.touchscreen.tap(x, y);
  };
  await tap('A-C-4');
  await presses('Section A, Row C, Seats 4 and 5, $89');
  await sees('Tickets will be emailed to you.');
  await shows('these seats');

  const [id = 0] = seatPlaces.flatMap(({ section, row, seat }, i) =>
    section === 'A' && row === 'C' && seat === 4 ? 101_000 + i + 1 : [],
  );
  sandbox.change(['seats', '101.202703061930', id], 'sold');
  await presses('Buy Now');
  await sees(/We could not assign selected seats/);
  await shows('somebody else was quicker');

  await presses('$64', 'radio');
  await finds('button', /^Section E, Row C/)
    .first()
    .click();
  // Whoever presses again because it takes so long buys nothing twice.
  sandbox.addFault({ call: 'requestCreateOrder', delayMs: 1500 });
  await looksAt(finds('button', 'Buy Now'));
  await finds('button', 'Buy Now').dblclick();
  await sees('Review Order');
  await shows('the payment');
  await presses('Back');
  await sees('Tickets will be emailed to you.');
  await presses('Back');
  await seesNo('Tickets will be emailed to you.');
  await presses('2 tickets, change');
  await shows('the question again');
  await presses('4 Tickets');
  await finds('button', '4 tickets, change').and(page.locator(':focus')).waitFor();
  await finds('button', /^Section F, .* thru/)
    .first()
    .click();
  await presses('Buy Now');
  await sees('Review Order');
  await shows('the payment for four');

  // Nobody has chosen new seats yet that could be refused.
  await setsClock('2027-03-05T10:20:00');
  await presses('Select New Seats', 'link');
  await presses('4 Tickets');
  await finds('button', '4 tickets, change').waitFor();
  if (await page.getByText(/could not assign/).count()) throw new Error('New seats count as refused.');
  // All that are free, not those of the former price alone.
  await sees('$59');
  await shows('new seats');
}

/** Where a seat stands on the screen, as long as nobody has moved the map: its picture is as large as it fits. */
const placeOf = async ({ finds }: Shopper, name: string) => {
  const seat = seatPlaces.find(({ section, row, seat: number }) => [section, row, number].join('-') === name);
  const map = await finds('img', /^Seat map/).boundingBox();
  if (!seat || !map) throw new Error(`No seat ${name} can be seen`);
  const scale = Math.min(map.width / 1000, map.height / 700);
  return {
    x: map.x + map.width / 2 + (seat.x - 500) * scale,
    y: map.y + map.height / 2 + (seat.y - 350) * scale,
  };
};
