import { resortFeeInfo as resortFeesOf, sumResortFees } from '@/api/records/orderItem.helpers';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { add, subtract } from '@/core/util/money';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { feesOfOrder, giftCards, promoCodeListSelector } from '@/shop/cart/cartTotals.selectors';
import { isTripInsuranceItem } from '@/shop/cart/lines/cartItem.selectors';

/*
 * The cart's sums, also with what is paid in other ways: by gift cards, and at the hotel.
 */

export const totalDue = ({ cart }: AppState): number => cart.Total ?? 0;

export const orderProcessingFee = ({ cart }: AppState): number => feesOfOrder(cart);

/** Below zero, as what it takes off the total. */
export const giftCardTotal = (state: AppState): number =>
  subtract(0, ...Object.values(giftCards(state)).map(({ Applied }) => Applied));

export const totalDueWithGiftCards = (state: AppState): number => add(totalDue(state), giftCardTotal(state));

export const resortFeeInfo = createSelector([cartItemsSelector], resortFeesOf);

export const resortFeeTotal = createSelector([cartItemsSelector], sumResortFees);

export const totalTripPrice = (state: AppState): number => add(totalDue(state), resortFeeTotal(state));

export const cartTotals = createSelector(
  [orderProcessingFee, totalDue, resortFeeTotal, totalTripPrice, totalDueWithGiftCards],
  (processingFee, due, resortFees, tripPrice, dueWithGiftCards) => ({
    orderProcessingFee: processingFee,
    totalDue: due,
    resortFeeTotal: resortFees,
    totalTripPrice: tripPrice,
    totalDueWithGiftCards: dueWithGiftCards,
  }),
);

/** What an insurance covers. */
export const totalMinusTravelInsurance = createSelector([totalDue, cartItemsSelector], (total, items) =>
  subtract(total, ...items.filter(isTripInsuranceItem).map(({ Total }) => Total)),
);

// Promo codes

/** The one that the shopper has entered. */
export const promoCodeSelector = ({ cart }: AppState) => cart.EnteredPromoCode;

export const promoCodeValue = ({ cart }: AppState) => cart.PromoCodes?.['@Value'];

export const cartHasPromotions = (state: AppState): boolean => promoCodeListSelector(state).length > 0;
