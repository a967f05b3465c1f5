import { OrbelDate } from '@/core/dates';
import { addShowTimers } from './eventDays.selectors';

test('only as many events count down as the rule allows', () => {
  const events = ['2027-03-05T19:30:00', '2027-03-05T22:00:00', '2027-03-06T19:30:00', '2027-03-05T10:00:00'].map(
    (start) => ({ orbelPurchaseCutoff: new OrbelDate(start) }),
  );
  const marked = addShowTimers(events, 'SHOW', (cutoff, shown) => shown < 2 && cutoff.getHours() > 20);
  expect(marked.map(({ showTimer }) => showTimer)).toEqual([false, true, false, false]);
  const first = addShowTimers(events, 'SHOW', (_, shown) => shown < 1);
  expect(first.map(({ showTimer }) => showTimer)).toEqual([true, false, false, false]);
});
