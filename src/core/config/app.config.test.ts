import appConfig, { getConfig, getConfigFactory } from './app.config';
import { PRODUCT_TYPE } from './productTypes';

const { AIR, CLUB, HOTEL, SHOW } = PRODUCT_TYPE;

test.each([
  ['a name', 'uri', 'ardenza://'],
  ['a list', [SHOW, 'maxRelocks'], 3],
  ['false', [HOTEL, 'searchResults', 'showDetails'], false],
  ['a position in a list', [SHOW, 'sortOptions', 1, 'label'], 'Price - Low to High'],
  ['no steps', [], undefined],
  ['a missing member', [CLUB, 'searchResults', 'merchList'], undefined],
  ['a type without settings', [AIR, 'searchWidget'], undefined],
  ['a step into a number', [SHOW, 'maxRelocks', 'toFixed'], undefined],
  ['what every object has', [SHOW, 'constructor'], undefined],
  ['a limit that hotels do not share', [HOTEL, 'searchWidget', 'param', 'MaxDaysInFuture'], undefined],
])('reads %s', (_, path, value) => {
  expect(getConfig(path)).toBe(value);
  expect(getConfigFactory(appConfig.App)(path)).toBe(value);
});

test('a reader who forgets to copy a default date fails at once', () => {
  expect(() => appConfig.App.HOTEL.searchWidget.default.startDate.setDate(1)).toThrow(TypeError);
});
