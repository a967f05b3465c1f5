import { performanceKeyOf, readItemId } from '../ids';
import { at, type JsonRecord, list, textAt } from '../json';
import { type Offer, offerOf } from '../records/offer';
import {
  heldSeats,
  holdOf,
  type HouseSeat,
  type SeatError,
  seatingHead,
  seatingInfo,
  seatsOf,
} from '../records/seating';
import { type Handler, Refusal, type Route } from '../service';
import type { SeatHold, State } from '../state';

const mostRelocks = 3;

const knownOffer = (id: string, state: State): Offer => {
  const offer = offerOf(readItemId(id), state);
  if (!offer) throw new Refusal('500', `Unknown item ${id}`);
  return offer;
};

/** The first seats that stand side by side in one row; without such, any free ones. */
const bestSeats = (free: readonly HouseSeat[], quantity: number): readonly HouseSeat[] | undefined => {
  const whole = quantity > 1 ? free.filter(({ split }) => !split) : free;
  for (const [from, first] of whole.entries()) {
    const block = whole.slice(from, from + quantity);
    const together = block.every(
      ({ section, row, seat }, place) => section === first.section && row === first.row && seat === first.seat + place,
    );
    if (together && block.length === quantity) return block;
  }
  return free.length >= quantity ? free.slice(0, quantity) : undefined;
};

/** Holds the chosen or the best seats in place of those held before. A refusal leaves these as they were. */
export const holdSeats = (offer: Offer, state: State, now: number, chosen?: readonly number[]): SeatError[] => {
  const { item } = offer;
  const own = heldSeats(offer, state, now);
  const isFree = ({ id, refused }: HouseSeat) =>
    !refused && (!holdOf(offer, id, state, now) || own.some(({ seat }) => seat.id === id));
  const seats = seatsOf(offer);
  const wanted = chosen
    ? seats.filter(({ id }) => chosen.includes(id))
    : bestSeats(seats.filter(isFree), item.quantity);
  if (wanted?.length !== item.quantity) return ['141'];
  if (!wanted.every(isFree)) return ['140'];
  if (chosen && wanted.length > 1 && wanted.some(({ split }) => split)) return ['142'];
  releaseSeats(offer, state, now);
  lockSeats(offer, wanted, state, now);
  return [];
};

/** For a line of a cart: it keeps the seats that it holds, and gets the best ones for what it lacks. */
export const completeSeats = (offer: Offer, state: State, now: number): SeatError[] => {
  const held = heldSeats(offer, state, now).length;
  const { quantity } = offer.item;
  if (!held || held > quantity) return holdSeats(offer, state, now);
  const free = seatsOf(offer).filter(({ id, refused }) => !refused && !holdOf(offer, id, state, now));
  const joining = bestSeats(free, quantity - held);
  if (!joining) return ['141'];
  lockSeats(offer, joining, state, now);
  return [];
};

const lockSeats = ({ item, product, sku }: Offer, seats: readonly HouseSeat[], state: State, now: number) => {
  const expires = now + state.switches.lockMinutes * 60_000;
  const holds = seats.map(({ id }): [number, SeatHold] => [
    id,
    { holder: item.owner, sku: sku.id, memberDeal: item.memberDeal, lockId: `L${++state.serial}`, expires, relocks: 0 },
  ]);
  Object.assign((state.seats[performanceKeyOf(product.id, item.start)] ??= {}), Object.fromEntries(holds));
};

const releaseSeats = (offer: Offer, state: State, now: number): SeatError[] => {
  const performance = state.seats[performanceKeyOf(offer.product.id, offer.item.start)];
  for (const { seat } of heldSeats(offer, state, now)) delete performance?.[seat.id];
  return [];
};

/** Longer locks under a new item id, or no seats at all. */
const relock: Handler = ({ root, now }, state) => {
  const offer = knownOffer(textAt(root, 'RelockStrategy.RelockAll.ItemId'), state);
  const held = heldSeats(offer, state, now);
  const spent = held.some(({ hold }) => hold.relocks >= mostRelocks);
  if (state.switches.refuseRelock || !held.length || spent) return { SeatingInfo: [seatingHead(offer)] };
  for (const { hold } of held) {
    hold.lockId = `L${++state.serial}`;
    hold.expires = now + state.switches.lockMinutes * 60_000;
    hold.relocks += 1;
  }
  const item = { ...offer.item, renewal: (offer.item.renewal ?? 0) + 1 };
  return { SeatingInfo: [seatingInfo({ ...offer, item }, state, now)] };
};

/** Does its work on every item asked for, then lists the seats of them all. */
const seatResponse = (asked: readonly Asked[], state: State, now: number): JsonRecord => {
  const offers = asked.map(({ itemId, work }) => ({ offer: knownOffer(itemId, state), work }));
  const worked = offers.map(({ offer, work }) => ({ offer, errors: work?.(offer) }));
  return { SeatingInfo: worked.map(({ offer, errors }) => seatingInfo(offer, state, now, errors)) };
};

interface Asked {
  itemId: string;
  work?: (offer: Offer) => SeatError[];
}

export const seatRoutes: readonly Route[] = [
  {
    call: 'requestSeatAvailability',
    request: 'SeatAvailabilityRequest',
    needs: ['Criteria.OrderItemInfo'],
    clientInfo: true,
    response: 'SeatAvailabilityResponse',
    handle: ({ root, now }, state) => {
      const asked = list(at(root, 'Criteria.OrderItemInfo'));
      return seatResponse(
        asked.map((entry) => ({ itemId: textAt(entry, 'ItemId') })),
        state,
        now,
      );
    },
  },
  {
    call: 'requestSeatAssignment',
    request: 'SeatAssignmentRequest',
    needs: ['AssignmentStrategy'],
    clientInfo: true,
    response: 'SeatAssignmentResponse',
    handle: ({ root, now }, state) => {
      const asked = list(root.AssignmentStrategy).map((strategy) => {
        const chosen = at(strategy, 'Selection')
          ? list(at(strategy, 'Selection.SeatIds.SeatId')).map(Number)
          : undefined;
        const itemId = textAt(strategy, chosen ? 'Selection.ItemId' : 'BestAvailable.ItemId');
        return { itemId, work: (offer: Offer) => holdSeats(offer, state, now, chosen) };
      });
      return seatResponse(asked, state, now);
    },
  },
  {
    call: 'requestSeatUnassignment',
    request: 'SeatUnassignmentRequest',
    needs: ['UnassignmentStrategy'],
    clientInfo: true,
    response: 'SeatUnassignmentResponse',
    handle: ({ root, now }, state) => {
      const asked = list(root.UnassignmentStrategy).map((strategy) => ({
        itemId: textAt(strategy, 'RemoveAll.ItemId'),
        work: (offer: Offer) => releaseSeats(offer, state, now),
      }));
      return seatResponse(asked, state, now);
    },
  },
  {
    call: 'requestSeatRelock',
    request: 'SeatRelockRequest',
    needs: ['RelockStrategy.RelockAll.ItemId'],
    response: 'SeatRelockResponse',
    handle: relock,
  },
];
