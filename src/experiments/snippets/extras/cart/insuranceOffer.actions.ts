import { getSearchResults } from '@/api/dromethApi';
import type { SearchQuery } from '@/api/types/searches';
import { createAction, createActionThunk, type StoreApi } from '@/core/actionKit';
import { add } from '@/core/util/money';
import { hash } from '@/core/util/text';
import { airHotelGuestCount } from '@/shop/cart/airCart.selectors';
import { addToCart } from '@/shop/cart/cart.write';
import { isTripInsuranceItem } from '@/shop/cart/cartItem.selectors';
import { CONSTANTS } from '@/shop/cart/insuranceOffer.constants';
import type { InsuranceOffer, OfferRequest } from '@/shop/cart/insuranceOffer.reducer';
import { insuranceOfferQueryKeySelector, isReadyToOfferInsuranceSelector } from './insuranceOffer.selectors';

/** The same for all queries that cover the same, whether the cart holds its insurance already or not. */
export const getRequestKeyFromQuery = (query?: SearchQuery): number | undefined => {
  if (!query) return undefined;
  const { Order, Amount } = query.insuranceCriteria?.Coverage ?? {};
  const items = (Order?.OrderItems?.OrderItem ?? []).filter((item) => !isTripInsuranceItem(item));
  return hash(JSON.stringify(Order ? items : (Amount ?? items)));
};

const requestOf = (query?: SearchQuery): OfferRequest => ({ query, key: getRequestKeyFromQuery(query) });

/** Takes an offer that is known already. */
export const getInsuranceOffer = createAction(
  CONSTANTS.GET_INSURANCE_OFFER,
  async ({ query, ...offer }: Partial<InsuranceOffer> & { query?: SearchQuery }) => offer,
  ({ query }) => requestOf(query),
);

export const clearInsuranceOffer = createAction(CONSTANTS.CLEAR_INSURANCE_OFFER);

/** Has the service offer an insurance, unless the cart cannot have one or the offer is there. */
export const getInsuranceOfferForQuery = createActionThunk(
  CONSTANTS.GET_INSURANCE_OFFER,
  async (query: SearchQuery | undefined, { getState }: StoreApi): Promise<Partial<InsuranceOffer>> => {
    const state = getState();
    const isHeld = insuranceOfferQueryKeySelector(state) === getRequestKeyFromQuery(query);
    if (!query || isHeld || !isReadyToOfferInsuranceSelector(state)) return {};
    const { orderItems: [offer] = [] } = await getSearchResults(query, query.productType);
    const total = offer?.Total ?? 0;
    return {
      itemId: offer?.['@ItemId'],
      total,
      pricePerPerson: add(total / (airHotelGuestCount(state) || 1)),
      offerId: offer?.OfferId,
      offerHTML: offer?.OfferHTML,
    };
  },
  requestOf,
);

export const addInsuranceToCart = (itemId: string) =>
  addToCart({
    skuQuantities: [{ sku: { '@ItemId': itemId, '@xsi.type': 'TripInsuranceOrderItem' } }],
    updateQuantities: false,
  });
