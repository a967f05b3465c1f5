import { PAYMENT_TYPES, type PaymentType } from '@/api/api.constants';
import type { ErrorRecord } from '@/api/types/errors';
import type { Order } from '@/api/types/orders';
import { handleActions } from '@/core/actionKit';
import { FORGET_SHOPPER } from '@/shop/account/myAccount.constants';
import { CONSTANTS } from './cart.constants';
import { STATE_PENDING, type CartStatus } from './cart.states';

/** The order as the service last returned it, with what only the app knows of it. */
export interface CartState extends Order {
  status: CartStatus;
  /** The one to go back to when a gift card has been looked up. */
  priorStatus?: CartStatus;
  errors?: ErrorRecord[];
  paymentType: PaymentType;
  /** By card number. */
  GiftCards?: Record<string, { Balance: number; Applied: number }>;
  EnteredPromoCode?: string;
  PayPal?: { PaymentToken?: string; PayPalUrl?: string; finalConfUrl?: string; status?: string };
}

declare module '@/core/store/state' {
  interface AppState {
    cart: CartState;
  }
}

const emptyCart: CartState = {
  status: STATE_PENDING,
  Fees: { Fee: [] },
  OrderItems: { OrderItem: [] },
  paymentType: PAYMENT_TYPES.CREDIT_CARD,
};

export const cartReducer = handleActions<CartState>(
  {
    [CONSTANTS.RESET_CART]: { next: ({ paymentType }) => ({ ...emptyCart, '@CartId': '', paymentType }) },
    [FORGET_SHOPPER]: ({ GiftCards, PayPal, ...cart }) => ({ ...cart, BalanceDue: cart.Total }),
  },
  emptyCart,
);
