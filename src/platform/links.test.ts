import { Linking } from 'react-native';
import { links } from './links';

const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

beforeEach(() => opened.mockClear());

test('an address is escaped once', async () => {
  await links.open('geo:0,0?q=Café%20Rouge & Bar');
  expect(opened).toHaveBeenCalledWith('geo:0,0?q=Caf%C3%A9%20Rouge%20&%20Bar');
});

test.each([
  ['https://example.com/a', true],
  ['tel:555', false],
  ['javascript:alert(1)', false],
])('of addresses that a service sent, only web pages are opened: %s', async (url, isOpened) => {
  expect(await links.openWeb(url)).toBe(isOpened);
  expect(opened).toHaveBeenCalledTimes(isOpened ? 1 : 0);
});

test('an address that makes no sense cannot be opened', async () => {
  expect(await links.canOpen('geo:\uD800')).toBe(false);
});
