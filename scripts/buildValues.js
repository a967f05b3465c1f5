const host = [/^[a-z0-9-]+(\.[a-z0-9-]+)+$/, 'a host name'];
const address = [/^https:\/\/\S+$/, 'an https address'];
const path = [/^\/\S+$/, 'a path that begins with "/"'];
const number = [/^-?\d+(\.\d+)?$/, 'a number'];
const identifier = [/^[\w-]+$/, 'letters, digits, "-" and "_"'];
const appId = [/^[a-z][\w-]*(\.[a-z][\w-]*)+$/i, 'an identifier like com.example.ardenza'];
const googleClient = [/^[\w-]+\.apps\.googleusercontent\.com$/, 'a client id of Google'];

/** The form of each value that a build takes from its environment. What is not listed may be any text. */
const forms = {
  EXPO_PUBLIC_HOST: host,
  EXPO_PUBLIC_SERVER_NUMBER: [/^\d{1,2}$/, 'one or two digits'],
  EXPO_PUBLIC_ENV_TYPE: [/^(production|development)$/, '"production" or "development"'],
  EXPO_PUBLIC_ENV: [/^[a-z]+$/, 'one word in small letters'],
  EXPO_PUBLIC_GA_ANALYTICS: identifier,
  EXPO_PUBLIC_BASE_DOMAIN: [/^[a-z0-9-]+\.com$/, 'a domain that reads LABEL.com'],
  EXPO_PUBLIC_WEB_DOMAIN: host,
  EXPO_PUBLIC_SERVICE_DOMAIN: host,
  EXPO_PUBLIC_MOBILE_WEB_HOST: host,
  EXPO_PUBLIC_HOME_FILM_PATH: path,
  EXPO_PUBLIC_HOME_PICTURE_PATH: path,
  EXPO_PUBLIC_TRIP_PICTURES_PATH: path,
  EXPO_PUBLIC_REVIEWS_API_HOST: host,
  EXPO_PUBLIC_ANALYTICS_HOST: host,
  EXPO_PUBLIC_MAPS_WEB_HOST: host,
  EXPO_PUBLIC_TIMEOUT_HELP_URL: address,
  EXPO_PUBLIC_CITY_LATITUDE: number,
  EXPO_PUBLIC_CITY_LONGITUDE: number,
  EXPO_PUBLIC_GOOGLE_SIGN_IN_WEB_CLIENT_ID: googleClient,
  EXPO_PUBLIC_GOOGLE_SIGN_IN_IOS_CLIENT_ID: googleClient,
  EXPO_PUBLIC_FACEBOOK_APP_ID: [/^\d+$/, 'digits'],
  EXPO_PUBLIC_ANDROID_MAPS_KEY: identifier,
  EXPO_PUBLIC_CRASH_REPORT_DSN: address,
  EXPO_PUBLIC_OS: [/^(android|ios)$/, '"android" or "ios"'],
  EXPO_PUBLIC_SANDBOX_ORIGIN: [/^(\/|https?:\/\/[^\s/]+)$/, 'an origin like http://localhost:8090, or "/"'],
  GOOGLE_IOS_URL_SCHEME: [/^com\.googleusercontent\.apps\.[\w-]+$/, 'a client id of Google, written backwards'],
  FACEBOOK_CLIENT_TOKEN: identifier,
  IOS_BUNDLE_ID: appId,
  ANDROID_PACKAGE: appId,
  UPDATES_URL: address,
  BUILD_NUMBER: [/^[1-9]\d*$/, 'a whole number'],
};

/** Without these the shipped app would talk to placeholders, passwords included, and name a made-up help line. */
const neededInProduction = [
  'EXPO_PUBLIC_HOST',
  'EXPO_PUBLIC_ENV_TYPE',
  'EXPO_PUBLIC_GA_ANALYTICS',
  'EXPO_PUBLIC_ANALYTICS_HOST',
  'EXPO_PUBLIC_BASE_DOMAIN',
  'EXPO_PUBLIC_SERVICE_DOMAIN',
  'EXPO_PUBLIC_PROFILE_SERVICE_USER',
  'EXPO_PUBLIC_PROFILE_SERVICE_PASSWORD',
  'EXPO_PUBLIC_REVIEWS_API_HOST',
  'EXPO_PUBLIC_REVIEWS_PASS_KEY',
  'EXPO_PUBLIC_ORDER_HELP_PHONE_NUMBER',
  'EXPO_PUBLIC_ORDER_HELP_INTL_PHONE_NUMBER',
];

/** Builds started by Android Studio or Xcode name no kind of their own. */
const isProduction = (env) => (env.EXPO_PUBLIC_ENV || env.NODE_ENV) === 'production';

/**
 * What is wrong with the values of a build, one line each. The values themselves are not repeated: logs are kept.
 *
 * @param {Record<string, string | undefined>} env
 * @returns {string[]}
 */
function buildValueFaults(env) {
  const malformed = Object.entries(forms)
    .filter(([name, [form]]) => env[name] && !form.test(env[name]))
    .map(([name, [, wanted]]) => `${name} is malformed: it must be ${wanted}.`);
  const missing = isProduction(env) ? neededInProduction.filter((name) => !env[name]) : [];
  return [
    ...malformed,
    ...missing.map((name) => `${name} is missing: a build for production needs it.`),
    ...(isProduction(env) && env.EXPO_PUBLIC_LOG_CHANNELS
      ? ['EXPO_PUBLIC_LOG_CHANNELS is set: a build for production would log names, addresses and orders.']
      : []),
    ...(env.EXPO_PUBLIC_FACEBOOK_APP_ID && !env.FACEBOOK_CLIENT_TOKEN
      ? ["FACEBOOK_CLIENT_TOKEN is missing: without it Facebook's kit ends the app at its first use."]
      : []),
  ];
}

module.exports = { buildValueFaults };
