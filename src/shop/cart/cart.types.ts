import type { PaymentType } from '@/api/api.constants';
import type { PayPalToken } from '@/api/dromethApi';
import type { ErrorRecord } from '@/api/types/errors';
import type { Order } from '@/api/types/orders';
import type { CartStatus } from './cart.states';
import type { PayPalStatus } from './paypalStatus';

/** The order as the service last returned it, with what only the app knows of it. */
export interface CartState extends Order {
  status: CartStatus;
  /** The one to go back to when a gift card has been looked up. */
  priorStatus?: CartStatus;
  /** Of the last failure: a later success leaves them. */
  errors?: ErrorRecord[];
  paymentType: PaymentType;
  /** By card number, in the order in which they were applied. */
  GiftCards?: GiftCards;
  EnteredPromoCode?: string;
  /**
   * Those in force before lines made way for others that are still being chosen, or before the last line left: they count
   * for the next purchase, too. The service forgets the code of an empty cart.
   */
  heldPromoCodes?: Order['PromoCodes'];
  PayPal?: PayPalToken & { finalConfUrl?: string; status?: PayPalStatus };
  /**
   * The cart whose booking has been requested, until the shopper sees the confirmation or hears that it was refused. It
   * outlasts a restart: nothing may be paid before the service has been asked whether that one is booked.
   */
  unconfirmedBooking?: UnconfirmedBooking;
  /** A change had no response: the service may hold other lines than these. */
  isUnconfirmed?: boolean;
  /** Counts the writes and resets, so that a load tells whether its response is stale. */
  revision: number;
}

export interface UnconfirmedBooking {
  cartId: string;
  /** By the phone's clock. */
  begunAt: number;
  /** The service has not found it, and the shopper has been told to look for it before paying again. */
  isInDoubt?: boolean;
  /** One in doubt before it, which can still turn up when this one is refused. */
  earlier?: UnconfirmedBooking;
}

/** What is taken from each card for this order, and what is left on it after that. */
export type GiftCards = Readonly<Record<string, { Balance: number; Applied: number }>>;
