import { appMessages } from '@/core/intl/app.messages';
import { createIntlReducer, intlReducer } from '@/core/intl/intl.reducer';
import { format, relativeDateFormat } from './intl.format';
import { getHomeLinksSelector, getMsg, getMsgByPage, getMsgTitle } from './intl.selectors';

const anyAction = { type: 'ANY' };

test("the app's texts lie over the default ones", () => {
  const state = { intl: createIntlReducer(appMessages)(undefined, anyAction) };

  expect(getMsgTitle(state)).toBe('Ardenza');
  expect(getHomeLinksSelector(state)).toMatchObject({ shows: 'SHOWS' });
  expect(getMsgByPage(state)('searchResults')).toHaveProperty('tour.title', 'Discount Tour Tickets');
  expect(getMsg(state).pdp?.title.TOUR.long?.id).toBe('pdp.title.TOUR.long');
});

test('missing texts read as empty', () => {
  const state = { intl: intlReducer(undefined, anyAction) };

  expect([getMsgTitle(state), getHomeLinksSelector(state), getMsgByPage(state)('home')]).toEqual([undefined, [], {}]);
  expect(getMsg(undefined)).toEqual({});
});

test.each([
  [{ prefixRestaurant: 'true' }, 'restaurant Nobu. Sushi'],
  [{ postfixRestaurant: 'true' }, 'Nobu restaurant in Ardenza. Sushi'],
  [{ makeArdenzay: 'true' }, 'Nobu in Ardenza. Sushi'],
])('the postfix of a restaurant with %p', (chosen, expected) => {
  const { postFix } = intlReducer(undefined, anyAction).msg.pdp.secondDescription.RESTAURANT;
  const values = { prefixRestaurant: '', postfixRestaurant: '', makeArdenzay: '', ...chosen };

  const text = format(postFix.defaultMessage, { productName: 'Nobu', shortDescription: 'Sushi', ...values });
  expect(text.replace(/\s+/g, ' ').trim()).toBe(expected);
});

test('a text without values keeps its braces', () => {
  expect(format('{productName} | {domain}')).toBe('{productName} | {domain}');
  expect(
    format('{month} {day, selectordinal, one {#st} two {#nd} few {#rd} other {#th}}', { month: 'May', day: 22 }),
  ).toBe('May 22nd');
});

test.each([
  [-3_600_000, undefined, '1 hour ago'],
  [2 * 86_400_000, undefined, 'in 2 days'],
  [2 * 86_400_000, 'hour', 'in 48 hours'],
] as const)('a moment %d ms from now', (distance, unit, expected) => {
  jest.useFakeTimers();
  expect(relativeDateFormat(Date.now() + distance, { unit })).toBe(expected);
  jest.useRealTimers();
});
