import type { OrderItem } from '@/api/types/orderItems';
import type { BillingInfo, BookingResponse, Order, Payment } from '@/api/types/orders';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { feesOfOrder } from '@/shop/cart/cartTotals.selectors';

/*
 * The order that has just been booked, as the service has confirmed it.
 */

export const confirmationSel = (state: AppState): BookingResponse => state.confirmation ?? EMPTY_RECORD;

export const orderInfo = (state: AppState): Order => confirmationSel(state).Order ?? EMPTY_RECORD;

export const orderItems = (state: AppState): readonly OrderItem[] =>
  orderInfo(state).OrderItems?.OrderItem ?? EMPTY_LIST;

/** The first code that was applied. */
export const promoCode = (state: AppState) => orderInfo(state).PromoCodes?.PromoCode?.[0];

export const orderProcessingFee = (state: AppState): number => feesOfOrder(orderInfo(state));

export const billingInfo = (state: AppState): BillingInfo => confirmationSel(state).BillingInfo ?? EMPTY_RECORD;

export const paymentInfo = (state: AppState): readonly Payment[] =>
  confirmationSel(state).Payments?.Payment ?? EMPTY_LIST;
