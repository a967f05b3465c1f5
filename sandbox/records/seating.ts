import { equivalencyKeyOf, itemIdOf, performanceKeyOf } from '../ids';
import type { JsonRecord } from '../json';
import mapSeats from '../media/seatmap-seats.json';
import { errorRecord } from '../service';
import type { Product, SeatHold, State } from '../state';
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

/** The seats of a product's house, best rows first. Their ids differ from those of every other house. */
const houseSeats = ({ id, house }: Product): HouseSeat[] => {
  if (!house) return [];
  const { rows, refused = [], split = [] } = house;
  return mapSeats.flatMap(({ section, row, seat, x, y }, index) => {
    const kept = rows === 'all' || rows.some((own) => own.section === section && own.row === row && seat <= own.seats);
    if (!kept) return [];
    const name = `${row}${seat}`;
    const marks = { refused: refused.includes(name), split: split.includes(name) };
    return [{ id: id * 1000 + index + 1, section, row, seat, x, y, ...marks }];
  });
};

/** Seats that a ticket type may have; none for general admission. */
export const seatsOf = ({ product, sku: { sections = [] } }: Offer): HouseSeat[] =>
  houseSeats(product).filter(({ section }) => sections.includes(section));

/** A lock that has run out frees its seat. */
export const holdOf = (
  { item, product }: Offer,
  seatId: number,
  state: State,
  now: number,
): SeatHold | 'sold' | undefined => {
  const hold = state.seats[performanceKeyOf(product.id, item.start)]?.[seatId];
  return hold === 'sold' || (hold && hold.expires > now) ? hold : undefined;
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
