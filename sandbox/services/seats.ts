import { performanceKeyOf, readItemId, type Item } from '../ids';
import { at, list, textAt, type JsonRecord } from '../json';
import {
  holdOf,
  houseSeats,
  seatingHead,
  seatingInfo,
  seatsOfSku,
  type HouseSeat,
  type SeatError,
} from '../records/seating';
import { Refusal, type Handler, type Route } from '../service';
import type { Product, SeatHold, Sku, State } from '../state';

const mostRelocks = 3;

export interface Seated {
  item: Item;
  product: Product;
  sku: Sku;
}

const seatedItem = (id: string, state: State): Seated => {
  const item = readItemId(id);
  const sku = item && state.skus[item.sku];
  const product = sku && state.products[sku.productId];
  if (!product) throw new Refusal('500', `Unknown item ${id}`);
  return { item, sku, product };
};

/** The seats that a shopper holds for a ticket type, whatever quantity the item id names. */
export const heldSeats = ({ item, product, sku }: Seated, state: State, now: number) =>
  houseSeats(product).flatMap((seat) => {
    const hold = holdOf(state, product.id, item, seat.id, now);
    return hold && hold !== 'sold' && hold.holder === item.owner && hold.sku === sku.id ? [{ seat, hold }] : [];
  });

/** The first seats that stand side by side in one row; without such, any free ones. */
export const bestSeats = (free: readonly HouseSeat[], quantity: number): readonly HouseSeat[] | undefined => {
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
export const holdSeats = (seated: Seated, state: State, now: number, chosen?: readonly number[]): SeatError[] => {
  const { item, product, sku } = seated;
  const own = heldSeats(seated, state, now);
  const isFree = ({ id, refused }: HouseSeat) =>
    !refused && (!holdOf(state, product.id, item, id, now) || own.some(({ seat }) => seat.id === id));
  const seats = seatsOfSku(product, sku);
  const wanted = chosen
    ? seats.filter(({ id }) => chosen.includes(id))
    : bestSeats(seats.filter(isFree), item.quantity);
  if (wanted?.length !== item.quantity) return ['141'];
  if (!wanted.every(isFree)) return ['140'];
  if (chosen && wanted.length > 1 && wanted.some(({ split }) => split)) return ['142'];
  releaseSeats(seated, state, now);
  const expires = now + state.switches.lockMinutes * 60_000;
  const holds = wanted.map(({ id }): [number, SeatHold] => [
    id,
    { holder: item.owner, sku: sku.id, lockId: `L${++state.serial}`, expires, relocks: 0 },
  ]);
  Object.assign((state.seats[performanceKeyOf(product.id, item.start)] ??= {}), Object.fromEntries(holds));
  return [];
};

const releaseSeats = (seated: Seated, state: State, now: number): SeatError[] => {
  const performance = state.seats[performanceKeyOf(seated.product.id, seated.item.start)];
  for (const { seat } of heldSeats(seated, state, now)) delete performance?.[seat.id];
  return [];
};

/** Longer locks under a new item id, or no seats at all. */
const relock: Handler = ({ root, now }, state) => {
  const seated = seatedItem(textAt(root, 'RelockStrategy.RelockAll.ItemId'), state);
  const { item, product, sku } = seated;
  const held = heldSeats(seated, state, now);
  const spent = held.some(({ hold }) => hold.relocks >= mostRelocks);
  if (state.switches.refuseRelock || !held.length || spent) return { SeatingInfo: [seatingHead(item, product)] };
  for (const { hold } of held) {
    hold.lockId = `L${++state.serial}`;
    hold.expires = now + state.switches.lockMinutes * 60_000;
    hold.relocks += 1;
  }
  const renewed = { ...item, renewal: (item.renewal ?? 0) + 1 };
  return { SeatingInfo: [seatingInfo(renewed, product, sku, state, now)] };
};

/** Does its work on every item asked for, then lists the seats of them all. */
const answerSeats = (asked: readonly Asked[], state: State, now: number): JsonRecord => {
  const seated = asked.map(({ itemId }) => seatedItem(itemId, state));
  const errors = asked.map(({ work }, index) => (seated[index] && work?.(seated[index])) ?? []);
  return {
    SeatingInfo: seated.map(({ item, product, sku }, index) =>
      seatingInfo(item, product, sku, state, now, errors[index]),
    ),
  };
};

interface Asked {
  itemId: string;
  work?: (seated: Seated) => SeatError[];
}

export const seatRoutes: readonly Route[] = [
  {
    call: 'requestSeatAvailability',
    asks: 'SeatAvailabilityRequest',
    needs: ['Criteria.OrderItemInfo'],
    clientInfo: true,
    answers: 'SeatAvailabilityResponse',
    answer: ({ root, now }, state) => {
      const asked = list(at(root, 'Criteria.OrderItemInfo'));
      return answerSeats(
        asked.map((entry) => ({ itemId: textAt(entry, 'ItemId') })),
        state,
        now,
      );
    },
  },
  {
    call: 'requestSeatAssignment',
    asks: 'SeatAssignmentRequest',
    needs: ['AssignmentStrategy'],
    clientInfo: true,
    answers: 'SeatAssignmentResponse',
    answer: ({ root, now }, state) => {
      const asked = list(root.AssignmentStrategy).map((strategy) => {
        const chosen = at(strategy, 'Selection')
          ? list(at(strategy, 'Selection.SeatIds.SeatId')).map(Number)
          : undefined;
        const itemId = textAt(strategy, chosen ? 'Selection.ItemId' : 'BestAvailable.ItemId');
        return { itemId, work: (seated: Seated) => holdSeats(seated, state, now, chosen) };
      });
      return answerSeats(asked, state, now);
    },
  },
  {
    call: 'requestSeatUnassignment',
    asks: 'SeatUnassignmentRequest',
    needs: ['UnassignmentStrategy'],
    clientInfo: true,
    answers: 'SeatUnassignmentResponse',
    answer: ({ root, now }, state) => {
      const asked = list(root.UnassignmentStrategy).map((strategy) => ({
        itemId: textAt(strategy, 'RemoveAll.ItemId'),
        work: (seated: Seated) => releaseSeats(seated, state, now),
      }));
      return answerSeats(asked, state, now);
    },
  },
  {
    call: 'requestSeatRelock',
    asks: 'SeatRelockRequest',
    needs: ['RelockStrategy.RelockAll.ItemId'],
    answers: 'SeatRelockResponse',
    answer: relock,
  },
];
