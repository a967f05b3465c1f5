// What the phones' engine lacks is taken away before the library loads.
for (const name of ['PluralRules', 'Locale', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter'])
  Reflect.deleteProperty(Intl, name);
const { formatMessage } = jest.requireActual<typeof import('./messages')>('./messages');

const times = '{n, plural, =0 {never} one {# time} other {# times}}';
const place = '{n, selectordinal, one {#st} two {#nd} few {#rd} other {#th}}';

test.each([
  [times, 0, 'never'],
  [times, 1, '1 time'],
  [times, 1200, '1,200 times'],
  [place, 12, '12th'],
  [place, 22, '22nd'],
  ['<b>{n}</b>', 5, '<b>5</b>'],
])('%s with %d', (defaultMessage, n, text) => {
  expect(formatMessage({ defaultMessage }, { n })).toBe(text);
});
