import { formatMessage } from '@/platform/messages';
import { makeValidators, type RuleList } from './validators';

const message = (defaultMessage: string) => ({ defaultMessage });

const validators = makeValidators(formatMessage, {
  required: message('Field is required.'),
  properName: message('Must contain {min} to {max} characters.'),
  postalCode: message('Invalid postal code for {country}.'),
  email: message('Not an address.'),
});

afterEach(() => jest.useRealTimers());

test('the first rule that fails gives its message, with its values', () => {
  const name = validators().required().properName({ min: 2 });
  expect([name(''), name('--'), name("O'Neil-Ray")]).toEqual([
    'Field is required.',
    'Must contain 2 to 30 characters.',
    '',
  ]);
  expect(validators().postalCode({ country: 'US' })('123')).toBe('Invalid postal code for US.');
  expect(validators().required({ msg: message('Who is it, {who}?'), who: 'Ann' })('')).toBe('Who is it, Ann?');
});

test('a rule without a message still tells that something is wrong', () => {
  expect(validators().phone()('abc')).not.toBe('');
});

type Add = (list: RuleList) => RuleList;

test.each<[string, Add, unknown[], unknown[]]>([
  ['required', (list) => list.required(), ['0', ' '], ['', undefined, 0, false]],
  ['a restricted value', (list) => list.required({ restricted: '-1' }), ['0'], ['-1', '']],
  ['isLength', (list) => list.isLength({ min: 2, max: 3 }), ['ab', 'abc'], ['a', 'abcd', undefined]],
  [
    'isPassword',
    (list) => list.isPassword(),
    ['Abcde1!', 'Abcde1! and more'],
    ['Abcd1!', 'abcde1!', 'Abcdef!', 'Abcdef1', 'Abc de1!f'],
  ],
  ['equals', (list) => list.equals({ target: 'a' }), ['a'], ['A', undefined]],
  ['email', (list) => list.email(), ['ann@example.com'], ['ann@example', '']],
  ['firstAndLastName', (list) => list.firstAndLastName(), [' Ann Li '], ['Ann', 'Ann L', 'Ann  Li', 'Ann B Li']],
  ['properName', (list) => list.properName({ min: 2 }), ['Lê', 'O\u0308z', 'Đỗ'], ['L.', '--', '李小龍']],
  ['cleanAirTravelerName', (list) => list.cleanAirTravelerName(), ['José', ''], ['李']],
  ['properAirTravelerName', (list) => list.properAirTravelerName({ min: 2 }), ['Éa'], ['É1', '']],
  [
    'phone',
    (list) => list.phone(),
    ['(702) 555-1234', '555 1234', '+1.702.555.1234'],
    ['55512', '555-1234 x', '123456789012345678901'],
  ],
  ['ccCvn', (list) => list.ccCvn(), ['123', '1234'], ['12', '12345', '12a', '']],
  [
    'creditCard',
    (list) => list.creditCard(),
    ['4111 1111-1111 1111', '378282246310005', '5415999999999999'],
    ['4111 1111 1111 1112', '41', '', undefined],
  ],
  [
    'postalCode, United States',
    (list) => list.postalCode({ country: 'US' }),
    ['89109', '89109-1234'],
    ['8910', 'K1A 0B1'],
  ],
  ['postalCode elsewhere', (list) => list.postalCode({ country: 'CA' }), ['K1A 0B1', 'K1'], ['K', '']],
  ['isDate', (list) => list.isDate(), ['3/5/2020', '\u200e3\u200e/\u200e5\u200e/\u200e2020'], ['3-5-2020', '']],
  ['dateAfter', (list) => list.dateAfter({ compareTo: new Date(9), parseVal: Number }), ['9', '10'], ['8']],
  ['dateBefore', (list) => list.dateBefore({ compareTo: 9, parseVal: Number }), ['9', '8'], ['10']],
  ['airportCode', (list) => list.airportCode(), ['LA'], ['L', undefined]],
  ['a chosen airport', (list) => list.airportCode({ selectedAirportCode: 'LAX' }), [undefined], []],
  ['isValidChildAge', (list) => list.isValidChildAge(), ['0', 3], ['-1', undefined]],
])('the rule %s passes what is right and nothing else', (_, add, right, wrong) => {
  const list = add(validators());
  expect(right.filter((value) => list(value) !== '')).toEqual([]);
  expect(wrong.filter((value) => list(value) === '')).toEqual([]);
});

test.each([
  ['2027-02-28T23:59:58', { year: '2027' }, '1', true],
  ['2027-03-01T00:00:00', { year: '2027' }, '1', false],
  ['2027-03-01T00:00:00', { year: '2028' }, '0', true],
  ['2027-03-01T00:00:00', {}, '0', true],
])('at %s, in %j, a card of month %s is good: %s', (now, options, month, isGood) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(validators().ccExpMonth(options)(month) === '').toBe(isGood);
});
