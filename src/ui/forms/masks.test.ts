import { type MaskKind, type MaskOptions, toMasked, toRaw } from './masks';

test.each<[MaskKind, MaskOptions, string, string, string]>([
  ['credit-card', {}, '4111111111111111', '4111 1111 1111 1111', '4111111111111111'],
  ['credit-card', {}, '4111-1111 11x', '4111 1111 11', '4111111111'],
  ['credit-card', {}, '4111 ', '4111', '4111'],
  ['credit-card', { issuer: 'amex' }, '378282246310005', '3782 822463 10005', '378282246310005'],
  ['custom', { mask: '9-999-999-9999' }, '17025551234', '1-702-555-1234', '17025551234'],
  ['custom', { mask: '9-999-999-9999' }, '1-7', '1-7', '17'],
  ['only-numbers', {}, '12 a', '12', '12'],
])('%s %j: %j is written %j', (kind, options, typed, masked, raw) => {
  expect(toMasked(kind, typed, options)).toBe(masked);
  expect(toMasked(kind, masked, options)).toBe(masked);
  expect(toRaw(kind, masked, options).join('')).toBe(raw);
});
