import { getDefaultUrls, resetUrls, updateUrls, type UrlOverrides, urls } from './service.urls';

const live = { dromethEnv: '', host: ['android', 'shop', 'com'], useProduction: true };
const test05 = { dromethEnv: 'test05', host: ['test05-android', 'shop', 'com'], useProduction: false };

test.each<[keyof ReturnType<typeof urls>, UrlOverrides, string]>([
  ['CATALOG', live, 'https://ws.example.net/shop.android/services/rs/api/platform/v1/requestCatalog'],
  ['CATALOG', test05, 'https://test05-ws.example.net/shop.android/services/rs/api/platform/v1/requestCatalog'],
  ['GIFT_CARDS', live, 'https://android.shop.com/mytrip/app/GiftCardService'],
  ['GIFT_CARDS', test05, 'https://test05-android.shop.com/mytrip/app/GiftCardService'],
  ['AIR_HOTEL_ZOVORU', { ...live, host: ['stage-m', 'shop', 'com'] }, 'https://m.shop.com/mb/app'],
  ['USER_ACTIONS', live, 'https://ws.example.net/interactions/v1/shop.com/user_actions'],
  ['USER_ACTIONS', test05, 'https://nonprod-ws.example.net/interactions/v1/test05-shop.com/user_actions'],
  ['REVIEW_STATISTICS', test05, 'https://nonprod-ws.example.net/bv-cache/shop.android/stats'],
  ['ECHO', { ...test05, dromethEnv: 'sb' }, 'https://sb-ws.example.net/echo/shop.android/graphql'],
  ['ECHO', { ...test05, dromethEnv: 'sb2' }, 'https://nonprod-ws.example.net/echo/shop.android/graphql'],
  ['SALESFORCE_DATA_EXTENSION', test05, 'https://nonprod-sfde.example.net/emails'],
  ['ASSETS', live, 'https://assets.example.net'],
  ['PASSWORD_VERIFICATION_URL', { ...live, zovoruBaseUrl: 'x' }, 'https://android.shop.com/iv2/reset-password'],
  ['SEARCH_RESULTS', { ...live, wsBaseUrl: 'https://other' }, 'https://other/requestSearch'],
  ['REQUEST_LOGIN', { ...live, wsBaseUrl: 'x' }, 'https://ws.example.net/shop.android/services/api/userprofile/v1'],
  ['ASSETS', { ...live, host: ['localhost'], assetsDomain: 'cdn.net' }, 'https://assets.cdn.net'],
])('%s, %j', (name, overrides, address) => {
  expect(getDefaultUrls(overrides)[name]).toBe(address);
});

test('an entry can be replaced, and all put back', () => {
  const before = urls();
  updateUrls({ CATALOG: 'https://other' });
  expect(urls()).toEqual({ ...before, CATALOG: 'https://other' });
  resetUrls();
  expect(urls()).toEqual(before);
});
