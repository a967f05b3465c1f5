import { chance } from '../chance';
import { equivalencyKeyOf, itemIdOf, performanceKeyOf } from '../ids';
import type { JsonRecord } from '../json';
import mapSeats from '../media/seatmap-seats.json';
import type { House } from '../products';
import { errorRecord } from '../service';
import type { SeatHold, State } from '../state';
import { cityTime } from '../time';
import type { Offer } from './offer';

export interface HouseSeat {
  id: number;
  section: string;
  row: string;
  seat: number;
  /** Pixels of the seat map's picture. */
  x: number;
  y: number;
  /** Always refused when it is asked for. */
  refused: boolean;
  /** Stands apart from its neighbours: only sold alone. */
  split: boolean;
}

/** In a crowded house each place of the map holds two seats in each of three rows. `step` leads along the row. */
const sixAround = ({ row, seat, x, y }: MapSeat, step: { x: number; y: number }) =>
  [-1, 0, 1].flatMap((across) =>
    [-1, 1].map((along) => ({
      row: String((row.charCodeAt(0) - 65) * 3 + across + 2),
      seat: 2 * seat + (along - 1) / 2,
      x: Math.round(x + (along * step.x) / 4 - (across * step.y) / 3),
      y: Math.round(y + (along * step.y) / 4 + (across * step.x) / 3),
    })),
  );

type MapSeat = (typeof mapSeats)[number];

const crowded: readonly MapSeat[] = (() => {
  let step = { x: 0, y: 0 };
  const seats = mapSeats.flatMap((place, index) => {
    const next = mapSeats[index + 1];
    // The last place of a row keeps the step that led to it.
    if (next?.row === place.row) step = { x: next.x - place.x, y: next.y - place.y };
    return sixAround(place, step).map((seat) => ({ ...seat, section: place.section }));
  });
  const inOrder = (a: MapSeat, b: MapSeat) =>
    a.section.localeCompare(b.section) || Number(a.row) - Number(b.row) || a.seat - b.seat;
  return seats.sort(inOrder);
})();

/** The seats of a house, best rows first. Their ids differ from those of every other house. */
const buildHouse = (productId: number, house: House): HouseSeat[] => {
  const { rows, refused = [], split = [] } = house;
  return (house.crowded ? crowded : mapSeats).flatMap(({ section, row, seat, x, y }, index) => {
    const kept = rows === 'all' || rows.some((own) => own.section === section && own.row === row && seat <= own.seats);
    if (!kept) return [];
    const name = `${row}${seat}`;
    const marks = { refused: refused.includes(name), split: split.includes(name) };
    return [{ id: productId * (house.crowded ? 10_000 : 1000) + index + 1, section, row, seat, x, y, ...marks }];
  });
};

/** One result for each key: what a house and its performances look like never changes. */
const builtOnce = <Built>(): ((key: string, build: () => Built) => Built) => {
  const built = new Map<string, Built>();
  return (key, build) => {
    const held = built.get(key) ?? build();
    built.set(key, held);
    return held;
  };
};

const seatLists = builtOnce<readonly HouseSeat[]>();
const takenSets = builtOnce<ReadonlySet<number>>();

/** Seats that a ticket type may have; none for general admission. */
export const seatsOf = ({ product: { id, house }, sku: { sections = [] } }: Offer): readonly HouseSeat[] =>
  house
    ? seatLists(`${id} ${sections} ${JSON.stringify(house)}`, () =>
        buildHouse(id, house).filter(({ section }) => sections.includes(section)),
      )
    : [];

/** Seats that were sold before anybody books here. People come in twos; seats 4 and 5 of row C are always left. */
const takenSeats = (offer: Offer): ReadonlySet<number> => {
  const { taken = 0 } = offer.product.house ?? {};
  const performance = performanceKeyOf(offer.product.id, offer.item.start);
  const isTaken = ({ section, row, seat }: HouseSeat) =>
    !(row === 'C' && (seat === 4 || seat === 5)) &&
    chance(`${performance} ${section}${row} ${Math.floor(seat / 2)}`) < taken;
  return takenSets(`${performance} ${offer.sku.sections} ${taken}`, () => {
    const seats = seatsOf(offer).filter(isTaken);
    return new Set(seats.map(({ id }) => id));
  });
};

/** A lock that has run out frees its seat. */
export const holdOf = (offer: Offer, seatId: number, state: State, now: number): SeatHold | 'sold' | undefined => {
  const hold = state.seats[performanceKeyOf(offer.product.id, offer.item.start)]?.[seatId];
  if (hold === 'sold' || takenSeats(offer).has(seatId)) return 'sold';
  return hold && hold.expires > now ? hold : undefined;
};

export const seatCounts = (offer: Offer) => ({ capacity: seatsOf(offer).length, soldBefore: takenSeats(offer).size });

/** How many free seats stand side by side at most: a larger party finds nothing. */
export const longestFreeRow = (offer: Offer, { seats }: State): number => {
  const taken = takenSeats(offer);
  const booked = seats[performanceKeyOf(offer.product.id, offer.item.start)];
  let longest = 0;
  let run = 0;
  let before: HouseSeat | undefined;
  for (const seat of seatsOf(offer)) {
    const isFree = !taken.has(seat.id) && booked?.[seat.id] !== 'sold';
    const isNext = before?.row === seat.row && before.seat === seat.seat - 1;
    run = isFree ? (isNext ? run + 1 : 1) : 0;
    longest = Math.max(longest, run);
    before = seat;
  }
  return longest;
};

/** The seats that a shopper holds for a ticket type, whatever quantity the item id names. */
export const heldSeats = (offer: Offer, state: State, now: number): { seat: HouseSeat; hold: SeatHold }[] =>
  seatsOf(offer).flatMap((seat) => {
    const hold = holdOf(offer, seat.id, state, now);
    return isHeldFor(offer, hold) ? [{ seat, hold }] : [];
  });

const isHeldFor = ({ item, sku }: Offer, hold: SeatHold | 'sold' | undefined): hold is SeatHold =>
  hold !== undefined &&
  hold !== 'sold' &&
  hold.holder === item.owner &&
  hold.sku === sku.id &&
  hold.memberDeal === item.memberDeal;

const seatRecord = (seat: HouseSeat, hold: SeatHold | 'sold' | undefined, owner: string): JsonRecord => {
  const own = hold && hold !== 'sold' && hold.holder === owner ? hold : undefined;
  return {
    SeatId: seat.id,
    SectionCode: seat.section,
    SectionName: `Section ${seat.section}`,
    RowCode: seat.row,
    RowName: `Row ${seat.row}`,
    SeatCode: String(seat.seat),
    SeatName: `Seat ${seat.seat}`,
    // An aisle runs between two sections.
    SeatSort: seat.section.charCodeAt(0) * 100 + seat.seat,
    SeatMapXPosition: seat.x,
    SeatMapYPosition: seat.y,
    Available: !hold,
    Locked: own !== undefined,
    SplitSeat: seat.split,
    ...(own && { LockId: own.lockId, LockExpireDate: cityTime(own.expires), RelockCount: own.relocks }),
  };
};

/** All seats of an item: the app replaces what it holds of a ticket type, so a shorter list would lose the rest. */
export const seatingInfo = (offer: Offer, state: State, now: number, errors: readonly SeatError[] = []): JsonRecord => {
  const { owner } = offer.item;
  const seats = seatsOf(offer).map((seat) => {
    const hold = holdOf(offer, seat.id, state, now);
    const place = isHeldFor(offer, hold) ? 'assigned' : hold ? 'unavailable' : 'available';
    return { place, record: seatRecord(seat, hold, owner) };
  });
  const listed = (place: string) => seats.filter((seat) => seat.place === place).map(({ record }) => record);
  return {
    ...seatingHead(offer),
    ...(errors.length && { Errors: { Error: errors.map((code) => errorRecord(code, seatErrors[code])) } }),
    SeatMapImageUrl: '/artwork/seatmap.png',
    Seats: {
      AssignedSeats: { AssignedSeat: listed('assigned') },
      AvailableSeats: { AvailableSeat: listed('available') },
      UnavailableSeats: { UnavailableSeat: listed('unavailable') },
    },
  };
};

/** A response without seats: the lock was not renewed. */
export const seatingHead = ({ item, product }: Offer): JsonRecord => ({
  ItemId: itemIdOf(item),
  ItemInfo: {
    EquivalencyKey: equivalencyKeyOf(item),
    EventDate: item.start,
    SkuId: item.sku,
    ProductId: product.id,
    ProductName: product.name,
  },
});

const seatErrors = {
  '140': 'Seat is taken',
  '141': 'Seats cannot be locked',
  '142': 'Seats are split',
} as const;

export type SeatError = keyof typeof seatErrors;

/** Held or sold seats as they stand on a line of the cart. */
export const eventSeat = (seat: HouseSeat, hold?: SeatHold): JsonRecord => ({
  '@Section': `Section ${seat.section}`,
  '@Row': `Row ${seat.row}`,
  '@Seat': `Seat ${seat.seat}`,
  '@SectionCode': seat.section,
  '@RowCode': seat.row,
  '@SeatCode': String(seat.seat),
  ...(hold && { '@LockId': hold.lockId, '@LockExpires': cityTime(hold.expires), '@RelockCount': hold.relocks }),
});
