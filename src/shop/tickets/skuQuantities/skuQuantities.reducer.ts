import { handleActions } from '@/core/actionKit';

declare module '@/core/store/state' {
  interface BrowseState {
    skuQuantities: object;
  }
}

/** How many of each ticket type the shopper wants. */
export const skuQuantitiesReducer = handleActions<object>({}, {});
