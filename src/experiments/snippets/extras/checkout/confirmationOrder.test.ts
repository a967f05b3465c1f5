import { obfuscateCard } from './confirmationOrder.selectors';

test.each([
  ['4111111111111111', 'XXXX-XXXX-XXXX-1111'],
  ['11', 'XXXX-XXXX-XXXX-11'],
  [4111, ''],
])('a card is shown by its end: %s', (card, shown) => {
  expect(obfuscateCard(card)).toBe(shown);
});
