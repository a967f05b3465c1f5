export { ACTIONS, LABELS, TYPES } from './constants';
export { AnalyticsTracker, type AnalyticsEvent } from './tracker';
