export const TRANSITION_END = 'Navigation/TransitionEnd';
export const SCREEN_CHANGE = 'SCREEN_CHANGE';
export const CHANGE_THEME = 'CHANGE_THEME';
export const SET_CODEPUSH_BUNDLE_VERSION = 'SET_CODEPUSH_BUNDLE_VERSION';
