export { getAppId, getAppName, getUpdateVersion, getUserAgent, properPlatformName } from './appIdentity';
export { ACTIONS, ILLEGAL_PARAMS, LABELS, PRODUCT_ACTION, TYPES } from './constants';
export { DEFAULT_EVENT_PARAMS, handleEvent, handleScreenView, impressionDelayMs, logger, pushImpression } from './hits';
export {
  DEFAULT_CHECKOUT_PARAMS,
  getProductTypeFromApiType,
  getPromoData,
  getPromos,
  processCheckout,
  processTransaction,
  ts,
} from './purchases';
export { AnalyticsTracker, DEFAULT_OPTIONS } from './tracker';
export { uppercaseFirst as capitalize } from '@/core/util/text';
