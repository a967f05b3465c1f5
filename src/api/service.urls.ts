import { envInfo } from '@/core/environment/envInfo';
import { serviceDomain } from '@/core/settings';

/** Services that each have an address of their own. */
type Service = 'ws' | 'upws' | 'zovoru' | 'analytics' | 'bv' | 'echo' | 'assets';

type TextOverride =
  | 'dromethEnv'
  | 'subDom'
  | 'label'
  | 'defaultDomain'
  | 'sfdeSubDomain'
  | 'orbelBaseUrl'
  | `${Service}Subdomain`
  | `${Service | 'sfde'}${'Domain' | 'BaseUrl'}`;

/** What to use in place of a part that is otherwise worked out from the chosen server. */
export type UrlOverrides = { readonly [Name in TextOverride]?: string } & {
  /** The labels of the host name. */
  readonly host?: readonly string[];
  readonly useProduction?: boolean;
};

/** "test05-android" is the test server's "android". */
const ENVIRONMENT_PREFIX = /^(?:sb|test|dev|stage)?\d*-?/;

/** The addresses of all services on the server that `envInfo` names. */
export const getDefaultUrls = (given: UrlOverrides = {}) => {
  const environment = given.dromethEnv ?? `${envInfo.name ?? ''}${envInfo.serverNumber ?? ''}`;
  const labels = given.host ?? (envInfo.host ?? '').split('.');
  const subDomain = given.subDom ?? (labels[0] ?? '').replace(ENVIRONMENT_PREFIX, '');
  const site = given.label ?? labels.at(-2) ?? labels[0] ?? '';
  const domain = given.defaultDomain ?? serviceDomain;
  const isLive = given.useProduction ?? envInfo.type === 'production';

  const on = (live: string, elsewhere: string) => (isLive ? live : elsewhere);
  const ownServer = on('ws', `${environment}-ws`);
  const sharedServer = on('ws', 'nonprod-ws');
  const variant = `${site}.${subDomain}`;
  const base = (service: Service, server: string, path = '', ownDomain = domain) => {
    const host = given[`${service}Subdomain` as const] ?? server;
    return `https://${host}.${given[`${service}Domain` as const] ?? ownDomain}${path}`;
  };

  const platform = given.wsBaseUrl ?? base('ws', ownServer, `/${variant}/services/rs/api/platform/v1`);
  const userProfile = given.upwsBaseUrl ?? base('upws', ownServer, `/${variant}/services/api/userprofile/v1`);
  const web = base('zovoru', on(subDomain, `${environment}-${subDomain}`), '', `${site}.com`);
  const checkout = given.zovoruBaseUrl ?? `${web}${subDomain === 'm' ? '/mb/app' : '/mytrip/app'}`;
  const webPages = given.orbelBaseUrl ?? `${web}/iv2`;
  const owner = `${environment && `${environment}-`}${site}.com`;
  const interactions = given.analyticsBaseUrl ?? base('analytics', sharedServer, `/interactions/v1/${owner}`);
  const reviewStatistics = given.bvBaseUrl ?? base('bv', sharedServer, `/bv-cache/${variant}`);
  const graphServer = environment === 'sb' ? on('ws', 'sb-ws') : sharedServer;
  const graph = given.echoBaseUrl ?? base('echo', graphServer, `/echo/${variant}`);
  const mailServer = given.sfdeSubDomain ?? on('sfde', 'nonprod-sfde');
  const mailing = given.sfdeBaseUrl ?? `https://${mailServer}.${given.sfdeDomain ?? domain}`;
  const assets = given.assetsBaseUrl ?? base('assets', on('assets', 'nonprod-assets'));

  return {
    SEARCH_SUGGESTIONS: `${platform}/requestTextSearchSuggest`,
    SEARCH_TEXT: `${platform}/requestTextSearch`,
    GIFT_CARDS: `${checkout}/GiftCardService`,
    SEARCH_RESULTS: `${platform}/requestSearch`,
    PRODUCT_VIEWS: `${interactions}/product_views`,
    PRODUCT_TYPE_VIEWS: `${interactions}/product_type_views`,
    SITE_METRICS: `${platform}/requestSiteMetrics`,
    CATALOG: `${platform}/requestCatalog`,
    POLICY: `${platform}/requestPolicy`,
    REQUEST_CREATE_ORDER: `${platform}/requestCreateOrder`,
    REQUEST_ORDER_VALID: `${platform}/requestOrderValidation`,
    REQUEST_ORDER: `${platform}/requestOrder`,
    REQUEST_BOOKING: `${platform}/requestBooking`,
    REQUEST_PAYPAL_TOKEN: `${platform}/requestPayPalPaymentToken`,
    REQUEST_PAYMENT_TOKEN: `${platform}/requestPaymentToken`,
    REQUEST_GIFT_CARD_INFO: `${platform}/requestGiftCardInfo`,
    REQUEST_REGISTER_PROFILE: userProfile,
    REQUEST_USER_PROFILE: userProfile,
    REQUEST_LOGIN: userProfile,
    REQUEST_GET_ORDERS: userProfile,
    UPDATE_USER_PROFILE: userProfile,
    REQUEST_MERCHANDISING_LIST: `${platform}/requestMerchandisingList`,
    UPDATE_ITEM_QUANTITY: `${platform}/updateItemQuantity`,
    USER_ACTIONS: `${interactions}/user_actions`,
    PROMOTION_VIEWS: `${interactions}/promotion_views`,
    EMAIL_SUBSCRIPTION: `${platform}/requestEmailSubscription`,
    REQUEST_CROSSSELL: `${platform}/requestCrossSell`,
    REVIEW_STATISTICS: `${reviewStatistics}/stats`,
    SEAT_AVAILABILITY: `${platform}/requestSeatAvailability`,
    SEAT_ASSIGNMENT: `${platform}/requestSeatAssignment`,
    SEAT_UNASSIGNMENT: `${platform}/requestSeatUnassignment`,
    SEAT_RELOCK: `${platform}/requestSeatRelock`,
    REQUEST_RATE_CALENDAR: `${platform}/requestRateCalendar`,
    REQUEST_ANCILLARY_DATA: `${platform}/requestAncillaryData`,
    AIRPORT_SUGGESTIONS: `${checkout}/airportAutoComplete`,
    AIR_HOTEL_ZOVORU: checkout,
    ECHO: `${graph}/graphql`,
    SALESFORCE_DATA_EXTENSION: `${mailing}/emails`,
    ASSETS: assets,
    PASSWORD_VERIFICATION_URL: `${webPages}/reset-password`,
  };
};

export type ServiceUrls = Readonly<ReturnType<typeof getDefaultUrls>>;

let current: ServiceUrls = getDefaultUrls();

/** The addresses of the server that is chosen now. Call it for each request: the choice can change. */
export const urls = (): ServiceUrls => current;

export const updateUrls = (entries: Partial<ServiceUrls>): void => {
  current = { ...current, ...entries };
};

export const resetUrls = (): void => {
  current = getDefaultUrls();
};
