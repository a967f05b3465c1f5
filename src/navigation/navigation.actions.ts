import { type Action, createAction, NOOP } from '@/core/actionKit';
import { setTheme as storeTheme } from '@/core/theme/app.theme';
import { delay } from '@/core/util/timing';
import { updates } from '@/platform/updates';
import { CHANGE_THEME, SCREEN_CHANGE, SET_CODEPUSH_BUNDLE_VERSION, TRANSITION_END } from './navigation.constants';
import { navigate, type NavigateAction } from './navigator.actions';

/** Tells the store, after a wait, that no screen is changing any more. @public */
export const wakeUpAction =
  (milliseconds = 0) =>
  async (): Promise<Action> => {
    await delay(milliseconds);
    return { type: TRANSITION_END };
  };

/** Keeps the name of the screen in front. */
export const setCurrentRoute = createAction(SCREEN_CHANGE, (screenName: string) => ({ screenName }));

/** Changes the theme for this run only. */
export const changeTheme = createAction(CHANGE_THEME, (theme: string) => ({ theme }));

/** Changes the theme and keeps it on the device. A device that refuses it still shows it. */
export const setTheme = (theme: string) => () => {
  storeTheme(theme).catch(() => undefined);
  return changeTheme(theme);
};

export const bundleVersionChanged = createAction(SET_CODEPUSH_BUNDLE_VERSION, (label: string) => ({ label }));

/** Reads the label of the running update. The script that the app was built with has none. */
export const setCodePushBundleVersion = () => async (): Promise<Action> => {
  const update = await updates.getMetadata();
  return update ? bundleVersionChanged(update.label) : NOOP;
};

/** @public */
export const modalAction = (params?: NavigateAction['params']) => navigate('Modal', params);

/** @public */
export const paymentOptionsAction = (params?: NavigateAction['params']) => navigate('PaymentOptions', params);
