import { buildValueFaults } from './buildValues';

const production = {
  EXPO_PUBLIC_ENV: 'production',
  EXPO_PUBLIC_HOST: 'android.example.com',
  EXPO_PUBLIC_ENV_TYPE: 'production',
  EXPO_PUBLIC_GA_ANALYTICS: 'UA-1-1',
};

test.each([
  ['nothing set', {}, []],
  ['a complete build for production', production, []],
  ['a value that production needs', { ...production, EXPO_PUBLIC_HOST: '' }, ['EXPO_PUBLIC_HOST is missing']],
  ['a malformed value', { EXPO_PUBLIC_HOST: 'https://example.com/' }, ['EXPO_PUBLIC_HOST is malformed']],
  ['the sandbox of the page itself', { EXPO_PUBLIC_SANDBOX_ORIGIN: '/' }, []],
])('%s', (_, env, faults) => {
  expect(buildValueFaults(env)).toEqual(faults.map((text) => expect.stringContaining(text)));
});
