import { buildConfig } from '@/platform/buildConfig';
import { os } from '@/platform/os';

/*
 * What differs between deployments. Without a value in the build configuration, a placeholder stands in with which the
 * app works against the sandbox. All of it can be read in the shipped app.
 */

/** The seller's own domain. The services derive their addresses from its label, so it must read LABEL.com. */
export const baseDomain = buildConfig.BASE_DOMAIN || 'example.com';

/** The domain of the seller's web pages and pictures. */
export const webDomain = buildConfig.WEB_DOMAIN || baseDomain;

/** The domain of the platform that runs the web services. */
export const serviceDomain = buildConfig.SERVICE_DOMAIN || 'example.net';

/** The live server of this phone's system. */
export const liveHost = `${os}.${baseDomain}`;

/** The seller's web site for phones: help pages, shared links, videos. */
export const mobileWebHost = buildConfig.MOBILE_WEB_HOST || `m.${baseDomain}`;

/** The city behind the first screen: a film without sound, and its first picture. */
export const homeFilmUrl = `https://${mobileWebHost}${buildConfig.HOME_FILM_PATH || '/media/home.mp4'}`;
export const homePictureUrl = `https://${mobileWebHost}${buildConfig.HOME_PICTURE_PATH || '/media/home.png'}`;

/** Square pictures that invite to more of the trip. */
const tripPictures = `https://${mobileWebHost}${buildConfig.TRIP_PICTURES_PATH || '/media/trip'}`;
export const tripPictureUrls = {
  SHOW: `${tripPictures}/show.jpg`,
  HOTEL: `${tripPictures}/hotel.jpg`,
  TOUR: `${tripPictures}/tour.jpg`,
  ATTRACTION: `${tripPictures}/attraction.jpg`,
} as const;

/** The account with which the app itself signs in to the user-profile service. Never log it. */
export const profileServiceAccount = {
  username: buildConfig.PROFILE_SERVICE_USER || 'sandbox',
  password: buildConfig.PROFILE_SERVICE_PASSWORD || 'sandbox',
};

/** The account with which the app signs in to the user-profile service of the test servers. Never log it. */
export const profileServiceTestAccount = {
  username: buildConfig.PROFILE_SERVICE_TEST_USER || 'sandbox-test',
  password: buildConfig.PROFILE_SERVICE_TEST_PASSWORD || 'sandbox-test',
};

export const userProfileNamespace = `http://ws.${serviceDomain}/schemas/api/userprofile/v1.0`;

/** Where the mail that confirms a new account leads. */
export const registerVerificationUrl = `https://${mobileWebHost}/mytrip/app/MyAccountLogin`;

export const reviewsApiHost = buildConfig.REVIEWS_API_HOST || 'reviews.example.net';
export const reviewsPassKey = buildConfig.REVIEWS_PASS_KEY || 'sandbox';

/** One other web site of the seller has reviews of its own; it is known by its label in the host name. */
export const reviewsAltSiteLabel = buildConfig.REVIEWS_ALT_SITE_LABEL || 'other-site';
export const reviewsAltPassKey = buildConfig.REVIEWS_ALT_PASS_KEY || 'sandbox-other-site';

/** Customer service, for calls from the United States and from elsewhere. */
export const orderHelpPhoneNumber = buildConfig.ORDER_HELP_PHONE_NUMBER || '1-800-555-0199';
export const orderHelpIntlPhoneNumber = buildConfig.ORDER_HELP_INTL_PHONE_NUMBER || '1-202-555-0100';

/** Shows places to those who have no application for maps. */
export const mapsWebHost = buildConfig.MAPS_WEB_HOST || 'www.google.com';

/** The point from which distances in the city are measured, in degrees. */
export const cityCentre = {
  lat: Number(buildConfig.CITY_LATITUDE || 35),
  lng: Number(buildConfig.CITY_LONGITUDE || -117),
};

export const cityAirportName = buildConfig.CITY_AIRPORT_NAME || 'Ardenza International Airport';

/** Under which id the app sends its reports. */
export const analyticsTrackingId = buildConfig.GA_ANALYTICS || '';

export const analyticsHost = buildConfig.ANALYTICS_HOST || 'analytics.example.net';

/** Under which id each kind of build reports. */
export const analyticsAppIds = {
  production: buildConfig.ANALYTICS_APP_ID || 'com.example.ardenza',
  staging: buildConfig.ANALYTICS_STAGING_APP_ID || 'com.example.ardenza.staging',
  development: buildConfig.ANALYTICS_DEVELOPMENT_APP_ID || 'com.example.ardenza.development',
};

/** Where a build for tests finds the sandbox, in place of all services. */
export const sandboxOrigin = buildConfig.SANDBOX_ORIGIN;

/** The parts of the app that write to the log from the start, as `enableChannels` takes them. */
export const logChannels = buildConfig.LOG_CHANNELS || '';

/** A page for developers whose requests for experiments time out. */
export const timeoutHelpUrl = buildConfig.TIMEOUT_HELP_URL || '';

/** @public */
export const googleMerchantId = buildConfig.GOOGLE_MERCHANT_ID || 'sandbox';
