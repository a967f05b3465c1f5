import { handleActions } from '@/core/actionKit';

declare module '@/core/store/state' {
  interface BrowseState {
    skuSeating: object;
  }
}

/** The house's seats, and those chosen. */
export const skuSeatingReducer = handleActions<object>({}, {});
