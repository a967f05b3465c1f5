import { resortFeeInfoForItem as resortFeeOf } from '@/api/records/orderItem.helpers';
import type { Order } from '@/api/types/orders';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { add } from '@/core/util/money';
import { cartItemByItemIdSelector, cartItemsSelector } from './cart.selectors';
import type { CartState, GiftCards } from './cart.types';

/*
 * What the cart costs, and what takes something off that.
 */

/** What is left to pay after the gift cards. */
export const balanceDue = ({ cart }: AppState): number => cart.BalanceDue ?? 0;

/** What the items cost without and with their fees. */
export const cartItemSubtotalsSelector = createSelector([cartItemsSelector], (items) => ({
  subtotal: add(...items.map(({ Price }) => Price)),
  fee: add(...items.map(({ Fee }) => Fee)),
}));

/** The fees of a whole order, on top of those of its items. */
export const feesOfOrder = ({ Fees }: Order): number => add(...(Fees?.Fee ?? []).map(({ Amount }) => Amount));

const resortFeeOnce = memoizeEach(resortFeeOf);

/** What has to be paid at the hotel of an item. */
export const resortFeeInfoForItem = (state: AppState, { itemId }: { itemId?: string }) => {
  const item = cartItemByItemIdSelector(state)(itemId);
  return (item && resortFeeOnce(item)) ?? undefined;
};

// Gift cards

export const giftCards = ({ cart }: AppState): GiftCards => cart.GiftCards ?? EMPTY_RECORD;

export const appliedGiftCard = (state: AppState, cardNumber: string) => giftCards(state)[cardNumber];

// Promo codes

interface WithPromoCodes {
  cart: Pick<CartState, 'PromoCodes' | 'heldPromoCodes'>;
}

/** For the codes that count for the next purchase: held ones come before those in force. */
export const withHeldPromoCodes = ({ cart: { heldPromoCodes, PromoCodes } }: WithPromoCodes): WithPromoCodes => ({
  cart: { PromoCodes: heldPromoCodes ?? PromoCodes },
});

export const promoCodeListSelector = ({ cart }: WithPromoCodes) => cart.PromoCodes?.PromoCode ?? EMPTY_LIST;

/** What a code takes off, below zero. The service writes the value of a single code with either sign. */
export const discountOf = (value = 0): number => -Math.abs(value);

export const firstPromoCodeDetailsSelector = (state: WithPromoCodes) => promoCodeListSelector(state)[0]?.Details;

/** The service keeps a code whose terms the cart does not meet, and takes nothing off for it. */
export const promoCodeIsQualified = (state: WithPromoCodes): boolean =>
  promoCodeListSelector(state).some(({ IsQualified }) => IsQualified);

export const promoCodeUnqualifiedReason = (state: WithPromoCodes): string | undefined =>
  promoCodeListSelector(state).find(({ UnqualifiedReason }) => UnqualifiedReason)?.UnqualifiedReason;
