import { verificationLink } from './verificationLink';

test.each([
  ['https://ios.shop.com/reset', 'https://m.shop.com/reset'],
  ['https://android.shop.com/ios/android', 'https://m.shop.com/ios/android'],
  ['HTTPS://proxy/https://ios.shop.com/reset', 'https://m.shop.com/reset'],
  ['/reset', '/reset'],
])('the link of a mail for %s leads to the web site for phones', (page, expected) => {
  expect(verificationLink(page)).toBe(`${expected}?redirect=ardenza://&`);
});
