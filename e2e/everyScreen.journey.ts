import { availableParallelism } from 'node:os';
import axe from 'axe-core';
import type { CartSetting } from '../sandbox/controls';
import { inLanes } from '../scripts/inLanes';
import { fillsInCard, givesCart, goesToPayment } from './checkout';
import { layoutFaults } from './layoutFaults';
import type { Shopper } from './shopper';
import { signsIn } from './signsIn';
import { follow, type Step } from './steps';

const seats = { sku: 1011, qty: 2, start: '2027-03-06T19:30:00' };
const wheel = { sku: 4011, qty: 1, start: '2027-03-06T00:00:00' };
/** The longest total beside the button that pays. */
const party = { ...wheel, qty: 40 };
const tour = { sku: 3011, qty: 1, start: '2027-03-07T07:00:00' };
const stay = { sku: 2011, qty: 2, start: '2027-03-06T00:00:00', end: '2027-03-09T00:00:00' };

/** Puts these items into the cart that the phone holds from its next start on. */
const fills =
  (...items: CartSetting['items']) =>
  ({ page, sandbox }: Shopper) => {
    const cartId = `CART-${page.viewportSize()?.width}`;
    sandbox.fillCart({ cartId, items });
    return page.addInitScript(
      (saved) => self === top && localStorage.setItem('adnz-native', saved),
      JSON.stringify({ cart: { '@CartId': cartId } }),
    );
  };

const show = '/ardenza-shows/101/Paper%20Comet/dates/20270306/20270310';
const hotel = '/ardenza-hotels/201/Quiet%20Fox/dates/20270306/20270309';
const comedy = '/ardenza-shows/109/Brick%20Wall%20Comedy/dates/20270306/20270310';
const checkout = '/billing/1/1';

/** Each screen and sheet, with the steps that lead there from the one before. Then the text can be seen. */
type Place = [name: string, steps: Step[], text: string | RegExp];

/** Every walk has phones of its own, so that they can go on at the same time. */
const walks: Place[][] = [
  [
    ['home', ['/'], 'Attractions'],
    ['suggestions', ['Search', ({ types }) => types('What should we do...', 'co')], /^River Gorge/i],
    ['menu', ['/', 'Menu'], 'Contact Us'],
    ['developer menu', ['Forkline Preview Tool'], 'Current Server: LIVE'],
    ['calendar', ['/', 'Hotels'], 'Search Hotels'],
    ['hotels', ['Search Hotels'], 'Copper Kettle Resort'],
    ['shows', ['Back', 'Shows'], 'Paper Comet'],
    ['filters', ['Filter and sort'], 'Sort Results'],
    ['restaurants', ['/searchresults/restaurants'], 'Patio Luz'],
    ['no favorites', ['/', 'Menu', 'Favorites'], 'NO FAVORITED PRODUCTS...'],
    ['contact', ['Back', 'Menu', 'Contact Us'], /^Call Us/],
    ['seller page', ['Back', 'Menu', 'Privacy Policy'], 'Privacy Policy'],
    ['servers', ['Back', 'Menu', 'Server Select'], 'TEST12'],
  ],
  [
    ['show', [show], '"amazing show"'],
    ['reviews', [/ Reviews/], /^by /],
    ['number of seats', ['Close', /^7:30 PM, Saturday/], 'How many tickets ?'],
    ['seats', ['2 Tickets'], /^Section F/],
    ['chosen seats', [/^Section F/], 'Tickets will be emailed to you.'],
    ['tour', ['/ardenza-tours/301/River%20Gorge/dates/20270306/20270310'], 'Tomorrow'],
    ['club', ['/ardenza-clubs/501/Pulse/dates/20270306/20270310'], 'Tomorrow'],
    ['hotel', [hotel], '"beautiful rooms"'],
    ['amenities', [/^Free Wifi/], 'Heated, 8 AM to 9 PM'],
    ['map', ['Close', 'Map of Quiet Fox'], /^35/],
    ['tickets', [comedy, /^7:00 PM, Saturday/], 'Table for Two'],
    ['chosen tickets', ['Select Open Seating, Front Rows'], '1 Ticket'],
  ],
  [
    ['empty cart', [fills(), '/cart'], 'You have no items in your cart.'],
    ['cart', [fills(seats, wheel, tour, stay), '/cart'], 'CONTINUE CHECKOUT'],
    ['removal', ['Remove Cloud Wheel'], 'Remove Item?'],
    ['review of a cart', [checkout], 'Who is picking up this ticket?'],
    ['review of rooms', [fills(stay), checkout], 'Room Subtotal'],
    ['review', [fills(seats), checkout], '"amazing show"'],
    ['payment', [fills(party), checkout, goesToPayment], 'Payment Information'],
    ['codes', ['Enter Gift Card or Promo Code'], 'Gift Card Number'],
    ['confirmation', ['Close', fillsInCard, 'Place Order'], 'Thank you!'],
  ],
  [
    ['forgotten password', ['/forgot-password'], /^We will email you/],
    ['registration', ['/register'], /^Your password must/],
    ['sign-in', ['/login'], 'Forgot password?'],
    [
      'orders',
      [(phone) => signsIn(phone), ({ seesNo }) => seesNo('Forgot password?'), ({ restarts }) => restarts('/orders')],
      'Order # S00005',
    ],
    ['order', [/^Paper Comet.* Order # /], /^Section A/],
    ['account', ['/account'], 'Update Profile'],
    ['menu of a member', ['/', 'Menu'], 'Logout'],
    [
      'favorites',
      ['/searchresults/shows', 'Favorite: Paper Comet', ({ restarts }) => restarts('/favorites')],
      'Paper Comet',
    ],
  ],
];

/** No width twice: it names the phone's cart and its pictures. */
const looks = [
  [320, 568, 'light'],
  [390, 844, 'dark'],
  [321, 568, 'dark'],
  [391, 844, 'light'],
  [430, 932, 'light'],
  [431, 932, 'dark'],
] as const;

/**
 * Opens every screen and sheet, and fails when somebody could not read or press something there.
 *
 *     npm run e2e -- everyScreen          on a small phone in the light theme, and a usual one in the dark theme
 *     LOOKS=6 npm run e2e -- everyScreen  on small, usual and large phones, in both themes
 */
export default async function everyScreen(shopper: Shopper) {
  givesCart(shopper);
  const faults: string[] = [];

  const walk = async ({ look: [width, height, theme], places }: { look: (typeof looks)[number]; places: Place[] }) => {
    const phone = await shopper.takesAnotherPhone();
    const { page } = phone;
    await phone.setsClock('2027-03-05T10:00:00');
    await page.setViewportSize({ width, height });
    // Pictures would wait for films.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.addInitScript({ content: axe.source });
    await page.addInitScript((themeId) => {
      // Pages of the seller stand in frames without a storage.
      if (self === top) localStorage.setItem('THEME_ID', themeId);
    }, theme);
    for (const [name, steps, text] of places) {
      await follow(phone, steps);
      await phone.sees(text);
      // The texts of a sheet are there before it comes up.
      await page.waitForFunction(() =>
        Array.from(document.querySelectorAll('[role=dialog]')).every((sheet) =>
          sheet.checkVisibility({ opacityProperty: true }),
        ),
      );
      await phone.shows(`${name} ${width}`);
      const found = [...(await page.evaluate(layoutFaults)), ...(await accessibilityFaults(phone))];
      faults.push(...found.map((fault) => `${name}, ${width}, ${theme}: ${fault}`));
    }
    await page.close();
  };

  const wanted = looks.slice(0, Number(process.env.LOOKS ?? 2));
  const all = walks.flatMap((places) => wanted.map((look) => ({ look, places })));
  await inLanes(availableParallelism(), all, walk);
  if (faults.length > 0) throw new Error(faults.join('\n'));
}

const accessibilityFaults = async ({ page }: Shopper): Promise<string[]> => {
  const { violations } = await page.evaluate(() =>
    (globalThis as unknown as { axe: typeof axe }).axe.run({
      resultTypes: ['violations'],
      preload: false,
      runOnly: ['wcag2a', 'wcag2aa'],
      // Chromium lets a keyboard scroll by itself.
      rules: { 'scrollable-region-focusable': { enabled: false } },
    }),
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
};
