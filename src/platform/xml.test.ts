import { fromXml, toXml } from './xml';

test('what is written is read again, markup and leading zeros included', () => {
  const record = {
    '@Id': '007',
    '@On': 'true',
    Name: 'O\'Kafor & <Sons> "1"',
    Many: ['1', '2'],
    Note: { '@T': '&', $: 'x' },
  };
  expect(fromXml(toXml({ Root: { ...record, '@Gone': undefined, Gone: undefined } }))).toEqual({ Root: record });
});

test('names lose their prefixes, and chosen elements are always lists', () => {
  const text = '<?xml version="1.0"?><s:E xmlns="u"><s:Body><a:Order>1</a:Order><Other>2</Other></s:Body></s:E>';
  expect(fromXml(text, ['E.Body.Order'])).toEqual({ E: { '@xmlns': 'u', Body: { Order: ['1'], Other: '2' } } });
});

test.each(['<a><b>1</b><b>2', '<p>Out of order<br></p>', 'Out of order', '{"a":1}', ''])('%j gives nothing', (text) => {
  expect(fromXml(text)).toBeUndefined();
});
