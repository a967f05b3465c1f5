// Everything here must hold on a phone in any time zone: the runner repeats this folder's tests in others.
import {
  addDays,
  constructDateTimeFromDateHoursMinutesPeriod,
  convertStringDateToOrbelDate,
  dateWithinTwoYears,
  daysTimeDiff,
  diffDays,
  forceArdenzaTimeThreshold,
  getPacificOrbelDate,
  isDayRangeGreaterThan,
  normalizeStartDateBeforeNow,
  OrbelDate,
  orbelDateFromServerString,
  OrbelInterval,
} from './index';

const at = (isoText: string) => jest.useFakeTimers({ now: new Date(isoText) });

afterEach(() => jest.useRealTimers());

test.each<[string, OrbelDate, string]>([
  ['a service date', new OrbelDate('2020-03-05'), '2020-03-05T00:00:00'],
  ['a service date-time', new OrbelDate('2020-03-05T19:30:45'), '2020-03-05T19:30:45'],
  ['a date of a form', new OrbelDate('3/5/2020'), '2020-03-05T00:00:00'],
  ['a date of a link', OrbelDate.fromUrl('20200305'), '2020-03-05T00:00:00'],
  ['a date-time of a link', OrbelDate.fromUrl('20200305-1930'), '2020-03-05T19:30:00'],
  ['digits that roll over', new OrbelDate('2020', 2, '35', 24), '2020-04-05T00:00:00'],
  ['the first named day', convertStringDateToOrbelDate('from 2020-03-05T19:30:00 on'), '2020-03-05T00:00:00'],
  ['a service text without a zone', orbelDateFromServerString('2020-07-05T19:30:00'), '2020-07-05T19:30:00'],
  ['a service text in UTC', orbelDateFromServerString('2020-07-06T02:30:00.000Z'), '2020-07-05T19:30:00'],
  ["a service text in the city's zone", orbelDateFromServerString('2020-12-05T19:30:00-08:00'), '2020-12-05T19:30:00'],
  ['12 at night', picked('12', 'am'), '2020-03-05T00:15:00'],
  ['12 at noon', picked('12', 'pm'), '2020-03-05T12:15:00'],
  ['7 in the evening', picked('7', 'pm'), '2020-03-05T19:15:00'],
])('reads %s', (_, date, expected) => {
  expect(date.toApi(true)).toBe(expected);
  expect(OrbelDate.fromUrl(date.toUrl(true)).equals(date, 'date')).toBe(true);
});

function picked(hours: string, period: string) {
  return constructDateTimeFromDateHoursMinutesPeriod({ date: '3/5/2020', hours, minutes: '15', period });
}

test.each([undefined, null, '', 'soon', '2020-02-30', '2020-03-05T25:00:00', '13/5/2020', '20200305'])(
  'takes %p for no date',
  (given) => {
    const date = new OrbelDate(given);
    expect(date.valueOf()).toBeNaN();
    expect([date.toString(), date.toApi(), date.toISOString()]).toEqual(Array(3).fill('Invalid Date'));
    expect(Number(date.toUrl())).toBeNaN();
  },
);

test.each(['20201345', '2020-03-05', '20200305-1930/x', ''])('refuses the link text %p', (text) => {
  expect(() => OrbelDate.fromUrl(text)).toThrow();
});

test.each([
  ['2027-03-06T18:00:00Z', '2027-03-06T10:00:00'],
  ['2027-03-14T09:59:59Z', '2027-03-14T01:59:59'],
  ['2027-03-14T10:00:00Z', '2027-03-14T03:00:00'],
  ['2027-11-07T08:59:59Z', '2027-11-07T01:59:59'],
  ['2027-11-07T09:00:00Z', '2027-11-07T01:00:00'],
  // Berlin changes its clocks at these hours.
  ['2027-03-28T01:30:00Z', '2027-03-27T18:30:00'],
  ['2027-03-28T08:30:00Z', '2027-03-28T01:30:00'],
  ['2027-10-31T00:30:00Z', '2027-10-30T17:30:00'],
])('at %s the city has %s', (instant, cityTime) => {
  at(instant);
  expect(getPacificOrbelDate().toApi(true)).toBe(cityTime);
  expect(getPacificOrbelDate({ atMidnight: true }).toApi(true)).toBe(`${cityTime.slice(0, 10)}T00:00:00`);
});

test('days are counted on the calendar, over every change of clocks', () => {
  const start = new OrbelDate('2027-01-01T23:30:00');
  for (let days = 0; days <= 365; days++) {
    const later = addDays(start, days);
    expect([diffDays(start, later), diffDays(later, start), later.getHours()]).toEqual([days, 0 - days, 23]);
  }
  expect(start.toApi(true)).toBe('2027-01-01T23:30:00');
});

test('an interval gives every day and the length of a stay', () => {
  const stay = new OrbelInterval('03/12/2027', '2027-03-15T11:00:00');
  expect([...stay].map((day) => day.toApi())).toEqual(['2027-03-12', '2027-03-13', '2027-03-14', '2027-03-15']);
  expect(stay.length().days).toBe(3);
  expect([...new OrbelInterval('2027-03-12', '2027-03-12')]).toHaveLength(1);
  expect([...new OrbelInterval('2027-03-12', 'never')]).toHaveLength(0);
});

test('a date of the frozen configuration cannot be moved', () => {
  const date = Object.freeze(new OrbelDate('2027-03-12'));
  expect(() => date.setDate(13)).toThrow();
  expect(date.toApi()).toBe('2027-03-12');
});

test('a purchase that lies ahead never counts as just made', () => {
  const now = new OrbelDate('2027-03-12T10:00:00');
  expect(daysTimeDiff(new OrbelDate('2027-03-12T10:01:00'), now).second).toBeLessThan(0);
  expect(daysTimeDiff(new OrbelDate('2027-03-11T08:30:00'), now).hour).toBe(25);
});

test('from the evening on the next day is offered first', () => {
  const offered = (text: string) => forceArdenzaTimeThreshold(new OrbelDate(text), 19)?.toApi();
  expect([offered('2027-03-31T18:59:00'), offered('2027-03-31T19:00:00')]).toEqual(['2027-03-31', '2027-04-01']);
  expect(forceArdenzaTimeThreshold(undefined, 19)).toBeUndefined();
});

test.each([
  ['a range ahead stays', '2027-03-13T00:00:00', '2027-03-14T00:00:00', '2027-03-13T00:00:00', '2027-03-14T00:00:00'],
  [
    'a start that has passed moves',
    '2027-03-12T00:00:00',
    '2027-03-14T00:00:00',
    '2027-03-12T10:00:00',
    '2027-03-14T00:00:00',
  ],
  [
    'an end before now moves along',
    '2027-03-01T00:00:00',
    '2027-03-02T00:00:00',
    '2027-03-12T10:00:00',
    '2027-03-12T10:00:00',
  ],
])('normalizeStartDateBeforeNow: %s', (_, start, end, newStart, newEnd) => {
  at('2027-03-12T18:00:00Z');
  const range = normalizeStartDateBeforeNow({ startDate: new OrbelDate(start), endDate: new OrbelDate(end) });
  expect([range.startDate.toApi(true), range.endDate.toApi(true)]).toEqual([newStart, newEnd]);
});

test('dates of links count within two years of today', () => {
  at('2027-03-12T18:00:00Z');
  const used = ['2025-03-11', '2025-03-12', '2029-03-12T23:30:00', '2029-03-13', 'never'].map((text) =>
    dateWithinTwoYears(new OrbelDate(text)),
  );
  expect(used).toEqual([false, true, true, false, false]);
});

test('without a date there is no range, and none to move', () => {
  const date = new OrbelDate('2027-03-12');
  expect([diffDays(date, undefined), isDayRangeGreaterThan(null, date, -1), dateWithinTwoYears(null)]).toEqual([
    undefined,
    false,
    false,
  ]);
  const none = { startDate: undefined, endDate: undefined };
  expect(normalizeStartDateBeforeNow(none)).toEqual(none);
});
