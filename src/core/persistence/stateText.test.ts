import { stateText } from './stateText';

const many = <Member>(member: (i: number) => Member) => Array.from({ length: 45 }, (_, i) => member(i));

test('gives the very text of JSON.stringify, also for what has changed since the last time', async () => {
  const seats = Object.fromEntries(many((i) => [`A-${i}`, i === 3 ? undefined : { i, free: true }]));
  const state = {
    none: null,
    gone: undefined,
    run: () => 1,
    'a "quoted" name': new Date(0),
    empty: { list: [], record: {}, gone: { a: undefined } },
    list: many((i) => (i % 7 ? { i } : undefined)),
    seating: { seats, hovered: 'é\n' },
  };
  const changed = { ...state, seating: { seats: { ...seats, 'A-1': { i: 1, free: false } }, hovered: null } };

  expect(await stateText(state)).toBe(JSON.stringify(state));
  expect(await stateText(changed)).toBe(JSON.stringify(changed));
});
