import { type FetchError, fetchErrorIn, type FetchState, isAwaited } from '@/api/search.fetchStates';
import type { OrderItem } from '@/api/types/orderItems';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { OrbelDate, orbelDateFromServerString } from '@/core/dates';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import type { SkuQuery } from './productSkus.actions';

/*
 * The ticket types or rooms at hand, as the store holds them, and the product to which they belong.
 */

export const getSkus = (state: AppState): readonly OrderItem[] => state.browse.skuSelection.availability ?? EMPTY_LIST;

/** Nothing while others are being loaded, and after that has failed. */
export const loadedSkusQuerySelector = (state: AppState): SkuQuery | undefined =>
  state.browse.skuSelection.loadedSkusKey;

export const loadedSkusDate = (state: AppState): string | undefined => loadedSkusQuerySelector(state)?.startDateTime;

export const getFetchState = (state: AppState): FetchState => state.browse.skuSelection.fetchState;

/** Also before the first load. */
export const isFetching = (state: AppState): boolean => isAwaited(getFetchState(state));

export const getFetchError = (state: AppState): FetchError | false => fetchErrorIn(getFetchState(state));

// The chosen time

/** In the form of links. */
export const getSelectedDateTime = (state: AppState): string | undefined =>
  state.browse.skuSelection.currentlySelectedDateTime;

/** Nothing for a text that is no date: such texts come from links. */
export const readLinkDate = (text?: string): OrbelDate | undefined => {
  try {
    return text ? OrbelDate.fromUrl(text) : undefined;
  } catch {
    return undefined;
  }
};

/** Tells of a ticket type whether it is for the time in a link. */
export const startsAt = (linkText?: string) => {
  const wanted = readLinkDate(linkText);
  return ({ StartDate }: OrderItem): boolean => orbelDateFromServerString(StartDate).equals(wanted);
};

// Product

export const getProductInfo = (state: AppState): ProductInfo => state.browse.skuSelection.productInfo ?? EMPTY_RECORD;

export const getProductId = (state: AppState): Id | undefined => getProductInfo(state).ProductId;
export const getProductName = (state: AppState): string | undefined => getProductInfo(state).ProductName;
export const getProductTypeForSkuSelection = (state: AppState): ProductType | undefined =>
  getProductInfo(state).ProductTypeCode;

/** The colours of the seat map, by equivalency key. */
export const skuSectionNameByTicketType = (state: AppState): ProductInfo['ticketTypeToColorCode'] =>
  getProductInfo(state).ticketTypeToColorCode;
