/**
 * Actions of navigators. The navigators keep their own state: dispatched into the store, these only mark there that a
 * screen is changing.
 */
export const NAVIGATE = 'Navigation/NAVIGATE';
export const BACK = 'Navigation/BACK';
export const RESET = 'Navigation/RESET';

export interface NavigateAction {
  type: typeof NAVIGATE;
  routeName: string;
  params?: Readonly<Record<string, unknown>>;
}

export const navigate = (routeName: string, params?: NavigateAction['params']): NavigateAction => ({
  type: NAVIGATE,
  routeName,
  params,
});
