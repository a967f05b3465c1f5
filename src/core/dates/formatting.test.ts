import {
  convertServerDateTime,
  deconstructCivilianTime,
  formatTime,
  getServerDateTimePartNames,
  militaryTimeToCivilian,
  OrbelDate,
  printMilitaryTime,
  printServerDateTime,
  printServerTime,
  printShortServerDate,
  renderDateText,
  serverDateTimeOfLink,
  strMinutesToHours,
} from './index';

const show = '2020-03-05T19:30:00';

test.each([
  [printServerDateTime(show), 'Thursday, March 5, 2020 7:30 PM'],
  [printServerDateTime(show, { useShortNames: true }), 'Thu, Mar 5, 2020 7:30 PM'],
  [printServerDateTime(show, { excludeTime: true, excludeYear: true, useShortNames: true }), 'Thu, Mar 5'],
  [printServerDateTime(show, { excludeTime: true, excludeDayName: true }), 'March 5, 2020'],
  [printServerDateTime(show, { onlyDay: true }), 'Thursday'],
  [printServerDateTime('2020-03-06T03:30:00Z'), 'Thursday, March 5, 2020 7:30 PM'],
  // The clocks of Berlin and of the city never show these.
  [printServerDateTime('2027-03-28T02:30:00'), 'Sunday, March 28, 2027 2:30 AM'],
  [printServerDateTime('2027-03-14T02:30:00'), 'Sunday, March 14, 2027 2:30 AM'],
  [serverDateTimeOfLink('20270328-0230'), '2027-03-28T02:30:00'],
  [printServerDateTime(undefined), ''],
  [printServerTime('2020-03-05T00:05:00'), '12:05 AM'],
  [printShortServerDate(show), 'Mar 5'],
  [renderDateText(new OrbelDate(show), new OrbelDate('2020-03-07')), 'Thu, Mar 5, 2020  -  Sat, Mar 7, 2020'],
  [militaryTimeToCivilian(12, 0), '12:00 PM'],
  [militaryTimeToCivilian('13', '5', { useMeridiemFormat: true }), '1:05 p.m.'],
  [printMilitaryTime('07:15:00'), '7:15 AM'],
  [formatTime('h:mm:ss', 3725), '1:02:05'],
  [formatTime('m:ss', 3725.9), '62:05'],
  [formatTime('m:ss', -1), '0:00'],
  [strMinutesToHours('90'), '1.5 hours'],
  [strMinutesToHours('60'), '1 hour'],
  [strMinutesToHours('varies'), 'varies'],
])('prints %p', (printed, expected) => {
  expect(printed).toBe(expected);
});

test('takes a service text apart', () => {
  expect(convertServerDateTime('2020-03-05T09:05:00')).toEqual({
    year: '2020',
    month: '03',
    day: '05',
    hour: '09',
    minute: '05',
  });
  expect(getServerDateTimePartNames(show, { useShortDay: true })).toEqual({
    day: 'Thu',
    month: 'March',
    year: '2020',
    hours: '7',
    minutes: '30',
    meridiem: 'PM',
  });
});

test.each([
  ['12:05 AM', 0, 5],
  ['12:00 pm', 12, 0],
  ['7:30 p.m.', 19, 30],
  ['19:30', 19, 30],
])('reads the time %p', (text, hours, minutes) => {
  expect(deconstructCivilianTime(text)).toEqual({ hours, minutes });
});
