import { getSeatKey } from '@/api/records/getSeatKey';
import type { SeatRecord } from '@/api/types/seats';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { COLOR } from '@/core/theme/palette';
import { haveSameMembers } from '@/core/util/haveSameMembers';
import { memoizeEach } from '@/core/util/memoizeEach';
import { getProductInfo } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { getContiguousSeatsForAssignedSeatSkus } from '@/shop/tickets/skuSeating/bestFit.selectors';
import {
  getAllAssignedSeatsInfo,
  getSeatsByIds,
  getStoredSeats,
} from '@/shop/tickets/skuSeating/seatingState.selectors';
import { getSeatPlan } from '@/shop/tickets/skuSeating/seatPlan.selectors';
import { seatBlocksByRow, sortBySeatKey } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';

/** Colours of the seat map. The letters are those that the service gives to the sections of a house. */
export const SEAT_COLORS = {
  A: COLOR.ardenza.colorSeatSectionA,
  B: COLOR.ardenza.colorSeatSectionB,
  C: COLOR.ardenza.colorSeatSectionC,
  D: COLOR.ardenza.colorSeatSectionD,
  E: COLOR.ardenza.colorSeatSectionE,
  F: COLOR.ardenza.colorSeatSectionF,
  Default: COLOR.ardenza.colorSuedeShoes,
  unavailable: COLOR.ardenza.colorLobsterBuffet,
  selected: COLOR.ardenza.colorMirage,
} as const;

export const seatColor = (code = ''): string =>
  Object.hasOwn(SEAT_COLORS, code) ? SEAT_COLORS[code as keyof typeof SEAT_COLORS] : SEAT_COLORS.Default;

// Chosen seats

export const seatMapSvg = (state: AppState) => state.seatMapSvg;

/** The seats that the active row of the list marks; none when there is no such row. */
export const getTempAssignedSeats = (state: AppState): readonly SeatRecord[] | undefined => {
  const { seatIds } = seatMapSvg(state);
  return seatIds && getSeatsByIds(state)(seatIds);
};

const withKeys = memoizeEach((seats: readonly SeatRecord[]) =>
  seats.map((seat) => ({ ...seat, seatKey: getSeatKey(seat) })),
);

export const getAssignedSeats = (state: AppState, { isConfirmationScreen }: { isConfirmationScreen?: boolean } = {}) =>
  withKeys((!isConfirmationScreen && getTempAssignedSeats(state)) || getAllAssignedSeatsInfo(state));

// All seats

/** By others: the shopper's own are among those that can be had, or belong to another price than the chosen one. */
const getTakenSeats = createSelector([getStoredSeats], (seats) =>
  Object.values(seats).filter(({ available, locked }) => !available && !locked),
);

/** The same entry for the same seat, as long as the colours are the same. */
const getEntryOf = createSelector([getProductInfo], ({ skuInfo }) =>
  memoizeEach((seat: SeatRecord) => {
    const colorCode = skuInfo?.[seat.skuId ?? '']?.ColorCode ?? 'Default';
    return [getSeatKey(seat), { ...seat, colorCode }] as const;
  }),
);

/** Most responses of the service change nothing of this, and then nothing is rendered anew. */
const getEntries = createSelector(
  [getTakenSeats, getContiguousSeatsForAssignedSeatSkus, getEntryOf],
  (taken, blocks, entryOf) => [...new Set([...taken, ...blocks.flat()])].map(entryOf),
  { memoizeOptions: { resultEqualityCheck: haveSameMembers } },
);

/** By seat key: the seats that are taken, and those that can be had for the chosen number of tickets. */
export const getSeatsBySeatKey = createSelector([getEntries], (entries) => Object.fromEntries(entries));

/** How far apart neighbours stand on the picture of the house, in its pixels: along a row or, where that is less, across. */
export const getSeatDistance = createSelector([getSeatPlan], ({ seats }) => {
  const rows = seatBlocksByRow(sortBySeatKey(seats));
  const firstSeats = rows.flatMap(([first]) => first ?? []);
  return Math.min(median(rows.flatMap(distancesIn)), median(distancesIn(firstSeats)));
});

/** From each seat to the next one. */
const distancesIn = (seats: readonly SeatRecord[]): number[] =>
  seats.slice(1).map((seat, i) => distanceBetween(seat, seats[i] ?? seat));

const distanceBetween = (a: SeatRecord, b: SeatRecord): number =>
  Math.hypot(
    (a.seatMapXPosition ?? 0) - (b.seatMapXPosition ?? 0),
    (a.seatMapYPosition ?? 0) - (b.seatMapYPosition ?? 0),
  );

/** That of a usual house where there is none. */
const median = (distances: readonly number[]): number =>
  [...distances].sort((a, b) => a - b)[Math.floor(distances.length / 2)] ?? 20;
