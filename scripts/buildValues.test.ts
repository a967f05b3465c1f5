import { buildValueFaults } from './buildValues';

const production = {
  EXPO_PUBLIC_ENV: 'production',
  EXPO_PUBLIC_HOST: 'android.example.com',
  EXPO_PUBLIC_ENV_TYPE: 'production',
  EXPO_PUBLIC_GA_ANALYTICS: 'UA-1-1',
  EXPO_PUBLIC_ANALYTICS_HOST: 'collector.example.com',
  EXPO_PUBLIC_BASE_DOMAIN: 'example.com',
  EXPO_PUBLIC_SERVICE_DOMAIN: 'example.net',
  EXPO_PUBLIC_PROFILE_SERVICE_USER: 'app',
  EXPO_PUBLIC_PROFILE_SERVICE_PASSWORD: 'secret',
  EXPO_PUBLIC_REVIEWS_API_HOST: 'reviews.example.com',
  EXPO_PUBLIC_REVIEWS_PASS_KEY: 'key',
  EXPO_PUBLIC_ORDER_HELP_PHONE_NUMBER: '1-800-555-0101',
  EXPO_PUBLIC_ORDER_HELP_INTL_PHONE_NUMBER: '1-202-555-0101',
};
const { EXPO_PUBLIC_ENV: _kind, ...unnamed } = production;

test.each([
  ['nothing set', {}, []],
  ['a complete build for production', production, []],
  ['a value that production needs', { ...production, EXPO_PUBLIC_HOST: '' }, ['EXPO_PUBLIC_HOST is missing']],
  [
    'a release of Android Studio without a value that production needs',
    { ...unnamed, NODE_ENV: 'production', EXPO_PUBLIC_BASE_DOMAIN: undefined },
    ['EXPO_PUBLIC_BASE_DOMAIN is missing'],
  ],
  ['log channels in production', { ...production, EXPO_PUBLIC_LOG_CHANNELS: '*' }, ['EXPO_PUBLIC_LOG_CHANNELS is set']],
  ["Facebook's id alone", { EXPO_PUBLIC_FACEBOOK_APP_ID: '12' }, ['FACEBOOK_CLIENT_TOKEN is missing']],
  ['a malformed value', { EXPO_PUBLIC_HOST: 'https://example.com/' }, ['EXPO_PUBLIC_HOST is malformed']],
  ['the sandbox of the page itself', { EXPO_PUBLIC_SANDBOX_ORIGIN: '/' }, []],
])('the build values: %s', (_, env, faults) => {
  expect(buildValueFaults(env)).toEqual(faults.map((text) => expect.stringContaining(text)));
});
