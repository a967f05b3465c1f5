import type { SeatRecord } from '@/api/types/seats';
import { EMPTY_RECORD } from '@/core/util/empty';
import {
  consecutiveContiguousSeatSlices,
  nonContiguousSeatSlices,
} from '@/experiments/snippets/extras/tickets/seatBlocks';
import { contiguousSeatBlocks, politeSeatSlices, seatGroup, sortBySeatKey } from './skuSeating.seatBlocks';

const seat = (place: number, rowCode = 'A', sectionCode = '1'): SeatRecord => ({
  seatId: `${sectionCode}${rowCode}${place}`,
  sectionCode,
  rowCode,
  seatCode: String(place),
  seatSort: place,
});
const row = (...places: number[]) => places.map((place) => seat(place));
const placesOf = (lists: readonly (readonly SeatRecord[])[]) =>
  lists.map((list) => list.map(({ seatSort }) => seatSort));

test('seats are sorted by section, row and seat, each by its number where it has one', () => {
  const sorted = [seat(1, '9'), seat(9, '10'), seat(10, '10'), seat(1, 'A'), seat(1, 'B'), seat(1, 'A', '2')];
  expect(sortBySeatKey([...sorted].reverse())).toEqual(sorted);
});

test('a block ends at a gap, a row and a section', () => {
  const seats = [...row(1, 2, 3, 5, 6), seat(7, 'B'), seat(8, 'B', '2')];
  expect(placesOf(contiguousSeatBlocks(seats))).toEqual([[1, 2, 3], [5, 6], [7], [8]]);
});

test.each([
  ['each pair side by side', consecutiveContiguousSeatSlices, [1, 2, 3, 5], ['1,2', '2,3']],
  ['a block of just two', politeSeatSlices, [1, 2, 4], ['1,2']],
  ['the ends of a short block', politeSeatSlices, [1, 2, 3], ['1,2', '2,3']],
  ['no pair beside a single seat at the end', politeSeatSlices, [1, 2, 3, 4, 5, 6, 7], ['1,2', '3,4', '4,5', '6,7']],
  ['no pair between two neighbours', nonContiguousSeatSlices, [1, 2, 3, 4, 5], ['1,2', '4,5']],
  ['pairs over gaps', nonContiguousSeatSlices, [1, 3, 4, 6], ['1,3', '3,4', '4,6']],
  ['a repeated seat once', nonContiguousSeatSlices, [1, 1, 2], ['1,2']],
])('two tickets get %s', (_, slicesOf, places, expected) => {
  expect(placesOf(slicesOf(row(...places), 2)).map(String)).toEqual(expected);
});

test.each([
  [['Seat 7'], 'Seat 7', '7'],
  [['Seat 9', 'Seat 8'], 'Seats 8 and 9', '9,8'],
  [['Seat 4', 'Seat 5', 'Seat 6'], 'Seats 4 thru 6', '4,5,6'],
])('%j are shown as "%s"', (names, text, numbers) => {
  const place = { sectionName: 'Section 2', rowName: 'Row C', seatMapXPosition: 3, seatMapYPosition: 4 };
  const seats = names.map((seatName, seatId) => ({ ...place, seatId, seatName }));
  expect(seatGroup(seats)).toEqual({
    key: '2_C',
    section: 'Section 2',
    row: 'Row C',
    seat: text,
    groupTag: `seats.2.C.${numbers}`,
    seats: seats.map((each) => ({ ...each, key: each.seatId, x: 3, y: 4 })),
  });
  expect(seatGroup([])).toBe(EMPTY_RECORD);
});
