import { os } from '@/platform/os';

/**
 * What differs between deployments. Each value is written into the script when the app is built; without one, a
 * placeholder stands in with which the app works against the sandbox. All of it can be read in the shipped app.
 *
 * The variables are named in full, since only then does the bundler replace them.
 */
const env = {
  baseDomain: process.env.EXPO_PUBLIC_BASE_DOMAIN,
  webDomain: process.env.EXPO_PUBLIC_WEB_DOMAIN,
  serviceDomain: process.env.EXPO_PUBLIC_SERVICE_DOMAIN,
  mobileWebHost: process.env.EXPO_PUBLIC_MOBILE_WEB_HOST,
  profileServiceUser: process.env.EXPO_PUBLIC_PROFILE_SERVICE_USER,
  profileServicePassword: process.env.EXPO_PUBLIC_PROFILE_SERVICE_PASSWORD,
  profileServiceTestUser: process.env.EXPO_PUBLIC_PROFILE_SERVICE_TEST_USER,
  profileServiceTestPassword: process.env.EXPO_PUBLIC_PROFILE_SERVICE_TEST_PASSWORD,
  reviewsApiHost: process.env.EXPO_PUBLIC_REVIEWS_API_HOST,
  reviewsPassKey: process.env.EXPO_PUBLIC_REVIEWS_PASS_KEY,
  reviewsAltPassKey: process.env.EXPO_PUBLIC_REVIEWS_ALT_PASS_KEY,
  reviewsAltSiteLabel: process.env.EXPO_PUBLIC_REVIEWS_ALT_SITE_LABEL,
  orderHelpPhoneNumber: process.env.EXPO_PUBLIC_ORDER_HELP_PHONE_NUMBER,
  orderHelpIntlPhoneNumber: process.env.EXPO_PUBLIC_ORDER_HELP_INTL_PHONE_NUMBER,
  cityLatitude: process.env.EXPO_PUBLIC_CITY_LATITUDE,
  cityLongitude: process.env.EXPO_PUBLIC_CITY_LONGITUDE,
  cityAirportCode: process.env.EXPO_PUBLIC_CITY_AIRPORT_CODE,
  cityAirportName: process.env.EXPO_PUBLIC_CITY_AIRPORT_NAME,
  analyticsHost: process.env.EXPO_PUBLIC_ANALYTICS_HOST,
  analyticsAppId: process.env.EXPO_PUBLIC_ANALYTICS_APP_ID,
  analyticsStagingAppId: process.env.EXPO_PUBLIC_ANALYTICS_STAGING_APP_ID,
  analyticsDevelopmentAppId: process.env.EXPO_PUBLIC_ANALYTICS_DEVELOPMENT_APP_ID,
  googleMerchantId: process.env.EXPO_PUBLIC_GOOGLE_MERCHANT_ID,
};

/** The seller's own domain. The services derive their addresses from its label, so it must read LABEL.com. */
export const baseDomain = env.baseDomain || 'example.com';

/** The domain of the seller's web pages and pictures. */
export const webDomain = env.webDomain || baseDomain;

/** The domain of the platform that runs the web services. */
export const serviceDomain = env.serviceDomain || 'example.net';

/** The live server of this phone's system. */
export const liveHost = `${os}.${baseDomain}`;

/** The seller's web site for phones: help pages, shared links, videos. */
export const mobileWebHost = env.mobileWebHost || `m.${baseDomain}`;

/** The account with which the app itself signs in to the user-profile service. Never log it. */
export const profileServiceAccount = {
  username: env.profileServiceUser || 'sandbox',
  password: env.profileServicePassword || 'sandbox',
};

/** The same for the test servers. */
export const profileServiceTestAccount = {
  username: env.profileServiceTestUser || 'sandbox-test',
  password: env.profileServiceTestPassword || 'sandbox-test',
};

export const userProfileNamespace = `http://ws.${serviceDomain}/schemas/api/userprofile/v1.0`;

/** Where the mail that confirms a new account leads. */
export const registerVerificationUrl = `https://${mobileWebHost}/mytrip/app/MyAccountLogin`;

export const reviewsApiHost = env.reviewsApiHost || 'reviews.example.net';
export const reviewsPassKey = env.reviewsPassKey || 'sandbox';

/** One other web site of the seller has reviews of its own; it is known by its label in the host name. */
export const reviewsAltSiteLabel = env.reviewsAltSiteLabel || 'other-site';
export const reviewsAltPassKey = env.reviewsAltPassKey || 'sandbox-other-site';

/** Customer service, for calls from the United States and from elsewhere. */
export const orderHelpPhoneNumber = env.orderHelpPhoneNumber || '1-800-555-0199';
export const orderHelpIntlPhoneNumber = env.orderHelpIntlPhoneNumber || '1-202-555-0100';

/** The point from which distances in the city are measured, in degrees. */
export const cityCentre = { lat: Number(env.cityLatitude || 35), lng: Number(env.cityLongitude || -117) };

export const cityAirportCode = env.cityAirportCode || 'ADZ';
export const cityAirportName = env.cityAirportName || 'Ardenza International Airport';

export const analyticsHost = env.analyticsHost || 'analytics.example.net';

/** Under which id each kind of build reports. */
export const analyticsAppIds = {
  production: env.analyticsAppId || 'com.example.ardenza',
  staging: env.analyticsStagingAppId || 'com.example.ardenza.staging',
  development: env.analyticsDevelopmentAppId || 'com.example.ardenza.development',
};

export const googleMerchantId = env.googleMerchantId || 'sandbox';
