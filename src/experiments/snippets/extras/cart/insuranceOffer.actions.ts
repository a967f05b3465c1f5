import { getSearchResults } from '@/api/dromethApi';
import type { SearchQuery } from '@/api/types/searches';
import { createAction, type StoreApi } from '@/core/actionKit';
import { add } from '@/core/util/money';
import { hash } from '@/core/util/text';
import { airHotelGuestCount } from '@/shop/cart/airCart.selectors';
import { cartIdSelector } from '@/shop/cart/cart.selectors';
import { addToCart, type CartWrite } from '@/shop/cart/cart.write';
import { CONSTANTS } from '@/shop/cart/insuranceOffer.constants';
import type { InsuranceOffer, OfferRequest } from '@/shop/cart/insuranceOffer.reducer';
import { isTripInsuranceItem } from '@/shop/cart/lines/cartItem.selectors';
import { insuranceOfferQueryKeySelector, isReadyToOfferInsuranceSelector } from './insuranceOffer.selectors';

/** The same for all queries that cover the same, whether the cart holds its insurance already or not. */
export const getRequestKeyFromQuery = (query?: SearchQuery): number | undefined => {
  if (!query) return undefined;
  const { Order, Amount } = query.insuranceCriteria?.Coverage ?? {};
  const items = (Order?.OrderItems?.OrderItem ?? []).filter((item) => !isTripInsuranceItem(item));
  return hash(JSON.stringify(Order ? items : (Amount ?? items)));
};

/** Takes an offer that is known already. */
export const getInsuranceOffer = createAction(
  CONSTANTS.GET_INSURANCE_OFFER,
  async ({ query, ...offer }: Partial<InsuranceOffer> & { query?: SearchQuery }) => offer,
  ({ query }): OfferRequest => ({ query, key: getRequestKeyFromQuery(query) }),
);

export const clearInsuranceOffer = createAction(CONSTANTS.CLEAR_INSURANCE_OFFER);

/** Has the service offer an insurance, unless the cart cannot have one or the offer is there. */
export const getInsuranceOfferForQuery =
  (query: SearchQuery | undefined) =>
  ({
    getState,
    getSearchResultsFn = getSearchResults,
    isReadyToOfferInsuranceSelectorFn = isReadyToOfferInsuranceSelector,
    airHotelGuestCountSelectorFn = airHotelGuestCount,
    getRequestKeyFromQueryFn = getRequestKeyFromQuery,
  }: StoreApi & {
    getSearchResultsFn?: typeof getSearchResults;
    isReadyToOfferInsuranceSelectorFn?: typeof isReadyToOfferInsuranceSelector;
    airHotelGuestCountSelectorFn?: typeof airHotelGuestCount;
    getRequestKeyFromQueryFn?: typeof getRequestKeyFromQuery;
  }) =>
    createAction(
      CONSTANTS.GET_INSURANCE_OFFER,
      async (): Promise<Partial<InsuranceOffer>> => {
        const state = getState();
        const isHeld = insuranceOfferQueryKeySelector(state) === getRequestKeyFromQueryFn(query);
        if (!query || isHeld || !isReadyToOfferInsuranceSelectorFn(state)) return {};
        const { orderItems: [offer] = [] } = await getSearchResultsFn(query, query.productType);
        const total = offer?.Total ?? 0;
        return {
          itemId: offer?.['@ItemId'],
          total,
          pricePerPerson: add(total / (airHotelGuestCountSelectorFn(state) || 1)),
          offerId: offer?.OfferId,
          offerHTML: offer?.OfferHTML,
        };
      },
      (): OfferRequest => ({ query, key: getRequestKeyFromQueryFn(query) }),
    )();

export const addInsuranceToCart =
  (itemId: string) =>
  ({
    getState,
    cartIdSelectorFn = cartIdSelector,
    addToCartFn = addToCart,
  }: StoreApi & {
    cartIdSelectorFn?: typeof cartIdSelector;
    addToCartFn?: (write: CartWrite) => ReturnType<typeof addToCart>;
  }) =>
    addToCartFn({
      cartId: cartIdSelectorFn(getState()),
      skuQuantities: [{ sku: { '@ItemId': itemId, '@xsi.type': 'TripInsuranceOrderItem' } }],
      updateQuantities: false,
    });
