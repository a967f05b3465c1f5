import type { AppState } from '@/core/store/state';

/** Whether the shopper has been sent to a web page. It stays so until the session is reset. */
export const isNavigating = (state: AppState): boolean => Boolean(state.ui.externalNav.location);
