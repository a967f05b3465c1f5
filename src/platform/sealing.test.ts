import { seal, unseal } from './sealing';

test('only a text that this device sealed can be opened', async () => {
  const sealed = await seal('é secret');
  expect(sealed).not.toContain('secret');
  expect(await unseal(sealed)).toBe('é secret');
  expect(await unseal(await seal(`as old phones open it${'\0'.repeat(16)}`))).toBe('as old phones open it');
  expect(await unseal('AAAA'.repeat(12))).toBeUndefined();
  expect(await unseal('not sealed at all')).toBeUndefined();
});
