import { fillsInCard, goesToPayment, leavesConfirmation, leavesReview } from './checkout';
import type { Shopper } from './shopper';
import { signsIn } from './signsIn';
import { follow, type Step } from './steps';

const card: Step[] = [fillsInCard, 'Place Order'];
const payPal: Step[] = [({ presses }) => presses('PayPal', 'radio'), 'Pay with PayPal', 'Pay'];
const googlePay: Step[] = [({ presses }) => presses('Google Pay', 'radio'), /Google Pay/, 'Pay'];
const giftCard: Step[] = [
  'Enter Gift Card or Promo Code',
  ({ types }) => types('Gift Card Number', '6000000000001000'),
  ({ page }) => page.keyboard.press('Tab'),
  'Apply gift card',
  ({ sees }) => sees(/\$0\.00/),
  'Place Order',
];

const flightDetails: Step = async ({ types, finds }) => {
  await types('Guest Weight', '160');
  await finds('combobox', 'Pickup Location').selectOption({ index: 1 });
};

type Purchase = [product: string, way: Step[], payment: Step[]];

/** The confirmation tells guests what opens the door. */
const byGuest: [...Purchase, ticket: string | RegExp][] = [
  ['Paper Comet', ['Shows', /^Paper Comet/, /^7:30 PM/, '2 Tickets', /^Section F/, 'Buy Now'], card, 'View Tickets'],
  ['Quiet Fox', ['Hotels', 'Search Hotels', /^Quiet Fox/, /^Reserve/], giftCard, /A\d+-1-R1/],
  [
    'Pulse',
    ['/ardenza-clubs/501/Pulse/dates/20270305/20270307', /^SELECT/, 'Select Entry, ladies', 'Next Step'],
    googlePay,
    /^Confirmation Number: A/,
  ],
];

/** Members find their tickets among their orders, and are not asked for what their profile knows. */
const byMember: Purchase[] = [
  [
    'Brick Wall Comedy',
    ['Shows', /^Brick Wall Comedy/, /^7:00 PM/, 'Select Open Seating, Front Rows', 'Next Step'],
    payPal,
  ],
  [
    'River Gorge by Air',
    ['Tours', /^River Gorge by Air/, /^7:00 AM/, 'Select Window seat', 'Next Step', flightDetails],
    card,
  ],
  ['Cloud Wheel', ['Attractions', /^Cloud Wheel/, /BOOK NOW/, 'Select One turn', 'Next Step'], card],
];

const buysAsGuest = async (phone: Shopper) => {
  const { opens, sees, shows, page } = phone;
  await opens();
  for (const [product, way, payment, ticket] of byGuest) {
    await follow(phone, way);
    await goesToPayment(phone);
    await follow(phone, payment);
    await sees(ticket);
    // Seats are held for a quarter of an hour, which says nothing to whoever has paid for them.
    await page.clock.fastForward('16:00');
    await page.clock.fastForward('00:02');
    if (await page.getByText(/selection expired/).count()) throw new Error('Paid tickets are told to have expired.');
    await shows(`the confirmation of ${product}`);
    await leavesConfirmation(phone);
  }
};

const buysAsMember = async (phone: Shopper) => {
  const { opens, restarts, presses, sees, seesNo, shows, finds } = phone;
  await opens('/login');
  await signsIn(phone);
  await seesNo('Forgot password?');
  await restarts();
  for (const [product, way, payment] of byMember) {
    await follow(phone, way);
    await leavesReview(phone);
    await follow(phone, payment);
    await leavesConfirmation(phone);
    await presses('Orders', 'tab');
    await finds('button', new RegExp(`^${product}.* Order # A`)).click();
    await sees(/^A\d+-1-1$/);
    await shows(`the ticket of ${product}`);
    await presses('Back');
    await presses('Home', 'tab');
  }
};

/** Each kind of product, from where a shopper finds it down to the ticket at the door. */
export default async function purchases(shopper: Shopper) {
  await Promise.all(
    [buysAsGuest, buysAsMember].map(async (buys) => {
      const phone = await shopper.takesAnotherPhone();
      await phone.setsClock('2027-03-05T10:00:00');
      // Pictures would wait for films.
      await phone.page.emulateMedia({ reducedMotion: 'reduce' });
      await buys(phone);
    }),
  );
}
