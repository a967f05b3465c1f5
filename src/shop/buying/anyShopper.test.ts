import {
  type Arbitrary,
  array,
  assert,
  asyncProperty,
  boolean,
  constantFrom,
  integer,
  nat,
  option,
  record,
} from 'fast-check';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import { sessionCookieName } from '@/api/session.cookies';
import type { OrderItem } from '@/api/types/orderItems';
import { CookieJar } from '@/core/environment/cookies';
import { eventBus } from '@/core/eventBus';
import { FEATURES } from '@/core/features/features';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { MILLIS_IN } from '@/core/util/time';
import { ensureCartLoaded } from '@/shop/cart/cart.load';
import { cartIdSelector, cartItemsSelector, isProcessingCart } from '@/shop/cart/cart.selectors';
import { quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { getSkus } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { setSelectedDateTime } from '@/shop/tickets/productSkus/productSkus.actions';
import { getProductSkusNative } from '@/shop/tickets/productSkus/productSkus.nativeActions';
import { resetSkuSelection } from '@/shop/tickets/resetSkuSelection';
import { getSelectedSkus } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import {
  filteredGeneralAdmissionSelector,
  getContiguousSeatsForAssignedSeatSkus,
} from '@/shop/tickets/skuSeating/bestFit.selectors';
import { areSeatsRequested, getAllAssignedSeatsInfo, getSeats } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { seatMouseEnter, seatMouseLeave } from '@/shop/tickets/skuSeating/skuSeating.actions';
import { openShop } from '@/testing/openShop';
import { getSelectedQuantityEncodedSkusAndContinue } from './buyNow';
import {
  seatSelect,
  seatSelectAndContinueToCartOrBilling,
  seatSelectAndContinueToConfirm,
  selectItemQuantity,
} from './chooseSeats';
import { removeLine } from './releaseSeats';
import { addToMobileCartFromSkuSelection, loadSeatMapPage } from './seatsToCart';
import { selectGAAndContinue } from './selectGAAndContinue';
import { clearSkuFormErrors, skuFormErrorsSelector } from './skuForm.errors';

/*
 * Random shoppers, the same ones at each run. After a change, let more of them in:
 *
 *     SHOPPERS=2000 SEED=2 npx jest src/shop/buying/anyShopper --testTimeout=900000
 */

const { controls } = sandbox;

/** With seats and standing room, the first and the second; the third has no seats. */
const performances = ['103 2027-03-06T18:00', '103 2027-03-09T18:00', '102 2027-03-06T20:00'] as const;
const [first, second, third] = performances;

const faults = {
  refused: { errors: [{ code: '1', text: 'Not today: X' }] },
  unsent: { hangUp: true },
  unanswered: { loseResponse: true },
};

const visit = record({
  before: constantFrom('', '', 'restarts', 'restarts', 'waits until no seats are held', 'removes the first line'),
  /** Without one the screen of the last visit is still open. */
  opens: constantFrom(first, first, first, second, third, undefined),
  count: integer({ min: 1, max: 4 }),
  chooses: constantFrom('standing room', 'a row of the list', 'a row of the list', 'a seat of the map'),
  place: nat(5),
  then: constantFrom('Add to Cart', 'Add to Cart', 'Add to Cart', 'Buy Now', 'Back'),
  /** Presses on while others are still being given back. */
  hurries: boolean(),
  trouble: option(
    record({
      call: constantFrom(
        'requestCreateOrder',
        'requestSeatAssignment',
        'requestSeatUnassignment',
        'requestSeatAvailability',
        'updateItemQuantity',
      ),
      how: constantFrom('refused', 'unsent', 'unanswered'),
      skip: nat(2),
    }),
    { freq: 4 },
  ),
});

type Visit = typeof visit extends Arbitrary<infer Value> ? Value : never;
type Choice = Pick<Visit, 'count' | 'chooses' | 'place' | 'then' | 'hurries'>;

const play = async (visits: readonly Visit[]) => {
  controls.reset();
  let now = Date.parse('2027-03-05T18:00:00Z');
  const setTime = () => {
    controls.setClock({ cityTime: new Date(now - 8 * MILLIS_IN.h).toISOString().slice(0, 19), frozen: true });
    jest.spyOn(Date, 'now').mockReturnValue(now);
  };
  setTime();

  const start = async (cartId?: string) => {
    // The service takes whoever comes back for somebody else.
    new CookieJar().remove(sessionCookieName);
    const shop = await openShop();
    shop.dispatch(toggleFeatures({ [FEATURES.NATIVE_CART]: true }));
    shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } });
    return shop;
  };
  let shop = await start();
  const settled = async () => {
    do await new Promise((resolve) => setTimeout(resolve, 5));
    while (
      shop.read(areSeatsRequested) ||
      shop.read(isProcessingCart) ||
      shop.read(({ browse }) => browse.skuQuantities.pending)
    );
  };
  const cart = async () => {
    await shop.dispatch(ensureCartLoaded());
    return shop.read(cartItemsSelector).map((item) => {
      const kind = item['@SupportsAssignedSeats'] ? 'seats' : item['@SkuName'];
      return `${timeOf(item)}: ${quantityForCartItem(item)} ${kind}`;
    });
  };

  const open = async (performance: string) => {
    const [productId, minute] = performance.split(' ');
    const time = `${minute}:00`;
    shop.dispatch(resetSkuSelection());
    const query = { productId, startDateTime: time, endDateTime: time, ignoreAggregate: true, noCache: true };
    await shop.dispatch(getProductSkusNative({ ...query, productType: 'SHOW' }));
    if (productId === '102') return;
    shop.dispatch(setSelectedDateTime(time.replace(/[-:]/g, '').replace('T', '-').slice(0, 13)));
    shop.dispatch(loadSeatMapPage());
    await settled();
  };

  /** Gives the tickets that shall be in the cart then, when it comes to a purchase. */
  const choose = async ({ count, chooses, place, then, hurries }: Choice): Promise<string[] | undefined> => {
    const { dispatch, read } = shop;
    const isLeaving = then === 'Back';
    if (here.startsWith('102')) {
      const children = place % 3;
      for (const sku of read(getSkus)) {
        dispatch(changeQuantity({ id: equivalencyKey(sku) ?? '', newCount: sku['@IsChildRate'] ? children : count }));
      }
      if (isLeaving) return undefined;
      await dispatch(
        then === 'Buy Now' ? getSelectedQuantityEncodedSkusAndContinue() : addToMobileCartFromSkuSelection(),
      );
      return [...(children ? [`${children} Child up to 12`] : []), `${count} General admission`];
    }

    await dispatch(selectItemQuantity({ quantity: count }));
    if (!hurries) await settled();
    if (chooses === 'standing room') {
      const [sku] = read(filteredGeneralAdmissionSelector);
      if (!sku || isLeaving) return undefined;
      const { '@EquivalencyKey': key = '', '@ItemId': itemId } = sku;
      await dispatch(selectGAAndContinue({ key, itemId, keepsCart: then !== 'Buy Now' }));
      return [`${count} Balcony, standing`];
    }
    if (chooses === 'a seat of the map') {
      const seat = Object.values(read(getSeats))[place] ?? {};
      const chosen = read(getSelectedSkus);
      const isSeatInSelectedTicketType = seat.ticketTypes?.some((key) => chosen.includes(key));
      dispatch(seatMouseEnter(seat));
      dispatch(seatSelect({ seat, isSeatInSelectedTicketType }));
      dispatch(seatMouseLeave());
      await settled();
    }
    const rows = read(getContiguousSeatsForAssignedSeatSkus);
    const seats = rows[chooses === 'a seat of the map' ? 0 : place % rows.length];
    if (!seats) return undefined;
    dispatch(seatSelectAndContinueToConfirm({ seats }));
    if (!hurries) await settled();
    if (isLeaving) return undefined;
    const rowsAndSeats = read(getAllAssignedSeatsInfo).map(({ rowName, seatName }) => `${rowName} ${seatName}`);
    const chosen = `${here}: ${rowsAndSeats.join()}`;
    known.add(chosen);
    const { type } = await dispatch(seatSelectAndContinueToCartOrBilling({ cartRouteName: then === 'Add to Cart' }));
    // Seat 5 is always refused.
    if (type.startsWith('seatSelectAndContinueTo')) return undefined;
    if (read(skuFormErrorsSelector).length === 0) {
      expect(read(cartItemsSelector).map(seatsOf)).toContain(chosen);
    }
    return [`${count} seats`];
  };

  let here = '';
  let wanted: string[] = [];
  /** Seats may have been given back there for others that were not bought: their line leaves with the next change. */
  const released = new Set<string>();
  /** What was to be paid at once and was not: nobody misses it. */
  const givenUp = new Set<string>();
  let told = 0;
  /** The seats that the shopper has chosen, or was told of. */
  const known = new Set<string>();
  const stops = [
    eventBus.on('cartNews', () => (told += 1)),
    eventBus.on('seatsExchanged', (lines) => lines.forEach((line) => known.add(seatsOf(line)))),
  ];
  for (const { before, opens, trouble, ...rest } of visits) {
    if (before === 'restarts') {
      const { isUnconfirmed } = shop.getState().cart;
      shop = await start(shop.read(cartIdSelector));
      givenUp.clear();
      // The service has made the change, though nobody had heard of it.
      if (isUnconfirmed) wanted = await cart();
    } else if (before.startsWith('waits')) {
      now += 20 * MILLIS_IN.m;
      setTime();
    } else if (before.startsWith('removes')) {
      wanted = withoutLoneChildren((await cart()).slice(1));
      await removeLine(shop, shop.read(cartItemsSelector)[0]?.['@ItemId']);
    }
    expect(summed(await cart())).toEqual(summed(wanted));
    // The phone has kept no seats with which these could be compared.
    if (before === 'restarts') for (const line of shop.read(cartItemsSelector)) known.add(seatsOf(line));

    told = 0;
    shop.dispatch(clearSkuFormErrors());
    if (trouble) controls.addFault({ call: trouble.call, skip: trouble.skip, ...faults[trouble.how] });
    if (opens || !here || before === 'restarts') await open((here = opens ?? (here || first)));
    const tickets = await choose(rest);
    await settled();
    controls.clearFaults();

    const found = await cart();
    const isBought = tickets && shop.read(skuFormErrorsSelector).length === 0;
    if (!isBought) released.add(here);
    const stays = (line: string) => {
      const time = line.slice(0, here.length);
      return !released.has(time) || found.some((other) => other.startsWith(time));
    };
    if (isBought) {
      const bought = tickets.map((text) => `${here}: ${text}`);
      // Where nobody is asked how many it shall be in all, tickets add up.
      const others = here === third ? wanted : wanted.filter((line) => !line.startsWith(here));
      const kept = rest.then === 'Buy Now' ? [] : others.filter(stays);
      expect(summed(found)).toEqual(summed([...kept, ...bought]));
      released.clear();
    } else {
      expect(summed(found)).toEqual(summed(wanted.filter(stays)));
    }
    const hasLost = wanted.some((line) => !givenUp.has(kindOf(line)) && countOf(found, line) < countOf([line], line));
    // Who buys now has chosen to buy nothing else.
    expect(told).toBeGreaterThanOrEqual(hasLost && !(isBought && rest.then === 'Buy Now') ? 1 : 0);
    expect(told).toBeLessThanOrEqual(wanted.length);
    expect(shop.read(cartItemsSelector).filter((line) => seatsOf(line) && !known.has(seatsOf(line)))).toEqual([]);
    wanted = found;
    if (isBought) {
      for (const line of found) if (rest.then === 'Buy Now') givenUp.add(kindOf(line));
      for (const text of tickets) if (rest.then === 'Add to Cart') givenUp.delete(kindOf(`${here}: ${text}`));
    }
  }
  for (const stop of stops) stop();
};

const timeOf = (line: OrderItem) => `${line['@ProductId']} ${line.StartDate?.slice(0, 16)}`;

/** Nothing for a line without seats. */
const seatsOf = (line: OrderItem): string => {
  const seats = line.BookingDetails?.SeatAssignments?.EventSeat?.map((seat) => `${seat['@Row']} ${seat['@Seat']}`);
  return seats ? `${timeOf(line)}: ${seats.join()}` : '';
};

/** The service can merge lines of the same tickets, or not. */
const summed = (lines: readonly string[]): string[] => {
  const counts = new Map<string, number>();
  for (const line of lines) {
    const [, time, count, kind] = /^(.*): (\d+) (.*)$/.exec(line) ?? [];
    counts.set(`${time}: ${kind}`, (counts.get(`${time}: ${kind}`) ?? 0) + Number(count));
  }
  return [...counts].map(([tickets, count]) => `${tickets} x ${count}`).sort();
};

const kindOf = (line: string) => line.replace(/: \d+/, '');

/** How many tickets there are of the same kind as in this line. */
const countOf = (lines: readonly string[], wanted: string) => {
  const found = lines.find((line) => kindOf(line) === kindOf(wanted));
  return Number(/: (\d+)/.exec(found ?? '')?.[1] ?? 0);
};

const withoutLoneChildren = (lines: string[]) =>
  lines.some((line) => line.includes('General')) ? lines : lines.filter((line) => !line.includes('Child'));

afterAll(() => jest.restoreAllMocks());

test('whatever a shopper does, the cart holds the tickets that were chosen last for each time with seats', async () => {
  await assert(asyncProperty(array(visit, { minLength: 2, maxLength: 4, size: 'max' }), play), {
    numRuns: Number(process.env.SHOPPERS ?? 40),
    seed: Number(process.env.SEED ?? 1),
  });
});
