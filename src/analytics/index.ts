export { ACTIONS, LABELS, TYPES } from './constants';
export { AnalyticsTracker } from './tracker';
