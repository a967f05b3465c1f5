import { links } from './links';
import { openMapApp } from './mapApp';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['the application for maps', true, /^(maps|geo):0,0\?q=.*Silk%20%26%20Ember/],
  ['the web site', false, 'https://maps.example.com/maps/@35.01,-117.01?q=Silk%20%26%20Ember'],
])('a place opens in %s', async (_, isInstalled, expected) => {
  const opened: string[] = [];
  jest.spyOn(links, 'canOpen').mockResolvedValue(isInstalled);
  jest.spyOn(links, 'open').mockImplementation(async (address) => void opened.push(address));
  await openMapApp({ name: 'Silk & Ember', latitude: 35.01, longitude: -117.01 }, 'maps.example.com');
  expect(opened).toEqual([typeof expected === 'string' ? expected : expect.stringMatching(expected)]);
});
