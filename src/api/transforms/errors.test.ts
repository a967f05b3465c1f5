import { errorText, getRawMessages, UNREACHABLE_TEXT } from '../records/messages';
import type { ServiceError } from '../types/errors';
import { transformErrors } from './errors';

const flight = { '@ProductTypeCode': 'AIR', '@ItemId': 'flight' } as const;
const hotel = { '@ProductTypeCode': 'HOTEL', '@ItemId': 'hotel', '@ProductId': 5 } as const;
const airHotel = { '@xsi.type': 'PackageOrderItem' as const, Components: { OrderItem: [flight, hotel] } };
const soldOut = 'Cannot book more than available inventory for sku 3';

test.each<[string, ServiceError, object]>([
  [
    'an unknown code: the text up to the colon',
    { '@Code': '777', $: 'Card refused: E17: x' },
    { code: '777', messageDef: { id: 'api-777', defaultMessage: 'Card refused' } },
  ],
  [
    'a code like the name of a built-in',
    { '@Code': 'constructor', Description: 'Odd' },
    { messageDef: { defaultMessage: 'Odd' } },
  ],
  ['020: no description', { '@Code': '020', Description: 'Odd' }, { messageDef: { defaultMessage: '' } }],
  [
    "the client's own entry",
    { '@Code': -1, $: 'Undefined response object.' },
    { code: -1, messageDef: { id: 'api--1', defaultMessage: UNREACHABLE_TEXT } },
  ],
  [
    '101: a failed booking',
    { '@Code': '101', $: 'There was an unexpected problem while booking' },
    { code: '101', messageDef: { id: 'api-booking-error' } },
  ],
  ['101: all else', { '@Code': '101', $: 'Name missing' }, { messageDef: { id: 'api-101' } }],
  [
    '102: the flight of a package',
    { '@Code': '102', $: 'Item no longer available.', parent: airHotel },
    {
      messageDef: { values: { hotelProductId: 5, hotelItemKey: 'hotel' } },
      systemMessage: 'Item no longer available.',
    },
  ],
  ['102: other items', { '@Code': '102', $: 'Item no longer available.' }, { messageDef: { id: 'api-102' } }],
  [
    '203: the item by its kind',
    { '@Code': '203', parent: { '@xsi.type': 'HotelOrderItem' } },
    { messageDef: { values: { orderItemName: 'hotel' } } },
  ],
  [
    '500: an expired sign-in',
    { '@Code': '500', $: 'Identity token invalid in UserProfileInfo' },
    { messageDef: { id: 'api-identity-expired-500' } },
  ],
  ['500: no text', { '@Code': '500' }, { messageDef: { id: 'api-500', defaultMessage: '' } }],
])('an error becomes a message: %s', (_, error, expected) => {
  expect(transformErrors([error])).toMatchObject([expected]);
});

test.each<[string, ServiceError, string | RegExp]>([
  [
    'placeholders are filled',
    { '@Code': '301', parent: { '@ProductName': 'Last Row &amp; Co. {x}' } },
    /^The item Last Row & Co. {x} is no/,
  ],
  ['markup goes', { '@Code': '500', $: soldOut, parent: { '@SkuName': 'Row A' } }, /quantity for Row A in a single/],
  ['breaks become one line break', { '@Code': '9', $: 'Sorry.<br/><br />Try <i>later</i>' }, 'Sorry.\nTry later'],
  ['a text that only looks like a message stays', { '@Code': '9', $: 'Bad {token' }, 'Bad {token'],
])('for the screen, %s', (_, error, expected) => {
  const text = transformErrors([error]).map(errorText).join();
  if (typeof expected === 'string') expect(text).toBe(expected);
  else expect(text).toMatch(expected);
});

test('no errors give no messages', () => {
  expect(transformErrors(undefined)).toEqual([]);
  expect(getRawMessages(undefined, () => 'text')).toEqual([]);
});
