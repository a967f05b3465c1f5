import { handleActions } from '@/core/actionKit';

declare module '@/core/store/state' {
  interface BrowseState {
    skuSelection: object;
  }
}

/** The tickets or rooms of the chosen date. */
export const productSkusReducer = handleActions<object>({}, {});
