import type { AppState } from '@/core/store/state';

/** Reads a switch of the app, and names it to the actions that flip it: undefined until it is first switched. */
export interface ToggleSelector {
  (state: AppState): boolean | undefined;
  readonly key: string;
}

export const createToggleSelector = (key: string): ToggleSelector =>
  Object.assign((state: AppState) => asSwitch(state.ui.toggle[key]), { key });

/** A selector for each thing of a kind, such as each row of a list. */
export const createToggleSelectors = (prefix: string) => (value: string | number) =>
  createToggleSelector(prefix + value);

const asSwitch = (value: unknown) => (typeof value === 'boolean' ? value : undefined);

export const toggleSel = (state: AppState) => state.ui.toggle;

/** Whether each ticket may carry the name of another traveller. */
export const multipleCheckoutNames = (state: AppState) => asSwitch(state.ui.toggle.useMultipleNamesOnCheckout);

export const toggleSkuOverlayForAddToCart = createToggleSelector('skuOverlayAddToCart');

export const toggleMoreLessBillingInfoSel = createToggleSelector('moreLessBillingInfo');

export const toggleSeatConfirmInterstitial = createToggleSelector('seatConfirmInterstitial');
export const toggleTicketQuantitySelection = createToggleSelector('ticketQuantitySelection');

/** The free-text search of a kind of product, or the one over all of them. */
export const toggleFullTextSearchSel = (searchType: string = 'global') => createToggleSelector(`fts:${searchType}`);

export const toggleDatePickerSel = createToggleSelectors('datePicker:');

export const toggleSelectSku = createToggleSelectors('selectSku:');
