import type { AppState } from '@/core/store/state';

export const getIsStaticPage = (state: AppState) => Boolean(state.currentRoute.isStaticPage);
