import { type Action, type ActionsOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import type * as actions from './navigation.actions';
import { CHANGE_THEME, SCREEN_CHANGE, SET_CODEPUSH_BUNDLE_VERSION, TRANSITION_END } from './navigation.constants';
import { BACK, NAVIGATE, type NavigateAction, RESET } from './navigator.actions';

export interface TransitionState {
  /** The last navigation opened the side menu. */
  drawerStatus: boolean;
  isTransitioning: boolean;
  /** The name of the screen in front. */
  currentRoute: string;
  /** None until the first choice of a run. */
  theme?: string;
  /** The label of the running update, if it is one. */
  codepushBundleVersion?: string;
}

declare module '@/core/store/state' {
  interface AppState {
    transition: TransitionState;
  }
}

const logger = createLogger('orbel-app-adnz-native.navigation.reducer');

const transitionStart = {
  next: (state: TransitionState, action: Action | NavigateAction) => {
    logger.log('transition START:', state, 'payload' in action ? action.payload : undefined);
    const drawerStatus = action.type === NAVIGATE && 'routeName' in action && action.routeName === 'DrawerOpen';
    return { ...state, isTransitioning: true, drawerStatus };
  },
  throw: logOnly(logger.error, 'transition START error'),
};

export const transitionReducer = handleActions<
  TransitionState,
  ActionsOf<typeof actions> | Action<typeof NAVIGATE | typeof BACK | typeof RESET | typeof TRANSITION_END>
>(
  {
    [NAVIGATE]: transitionStart,
    [BACK]: transitionStart,
    [RESET]: transitionStart,
    [TRANSITION_END]: {
      next: (state, { payload }) => {
        logger.log('transition END:', state, payload);
        return { ...state, isTransitioning: false };
      },
      throw: logOnly(logger.error, 'transition END error'),
    },
    [SCREEN_CHANGE]: {
      next: (state, { payload }) => {
        logger.log('transitioning to ->', payload);
        return { ...state, currentRoute: payload.screenName };
      },
      throw: logOnly(logger.error, 'could not transition to screen'),
    },
    [CHANGE_THEME]: {
      next: (state, { payload }) => {
        logger.log('updating theme ->', payload);
        return { ...state, theme: payload.theme };
      },
      throw: logOnly(logger.error, 'could not change theme'),
    },
    [SET_CODEPUSH_BUNDLE_VERSION]: {
      next: (state, { payload }) => {
        logger.log('setting codepush bundle version', payload);
        return { ...state, codepushBundleVersion: payload.label };
      },
      throw: logOnly(logger.error, 'could not set codepush bundle version'),
    },
  },
  { drawerStatus: false, isTransitioning: false, currentRoute: 'Home' },
);
