import type { MessageDefinition } from '@/api/types/errors';
import type { OrderItem } from '@/api/types/orderItems';
import { createConstants } from '@/core/actionKit';

export const CONSTANTS = createConstants(
  'CREATE_CART',
  'LOAD_CART',
  'ADD_TO_CART',
  'REMOVE_FROM_CART',
  'VALIDATE_CART',
  'BOOK_CART',
  'BEGIN_BOOKING',
  'SETTLE_BOOKING',
  'DOUBT_BOOKING',
  'RESET_CART',
  'UPDATE_CART_STATUS',
  'SET_PAYMENT_TYPE',
  'APPLY_GC_BALANCE',
  'REMOVE_GC',
  'APPLY_PROMO_CODE',
  'REMOVE_PROMO_CODE',
  'SETTLE_PROMO_CODES',
  'REQ_PAYPAL_TOKEN',
  'UPDATE_PAYPAL_STATUS',
  'SET_SAVED_PAYMENT',
  'RELOCK_SEATS',
  'REMOVE_ZOVORU_CART',
);

/** What stands beside a field of the checkout's forms. */
export const ERRORS = {
  INVALID_GC: 'Invalid gift card.',
  GC_ALREADY_APPLIED: 'Gift card is already applied',
  INVALID_PROMO_CODE: 'Invalid promo code.',
  DUPLICATE_NAME_ERROR:
    'We noticed that this name was already entered for another traveler. If this is correct you may continue, otherwise please verify that each travelers name is accurate before continuing.',
  DUPLICATE_NAME_AND_DOB_AND_GENDER_ERROR:
    "We noticed that this name, date of birth, and gender is the same as another traveler. Please verify that each traveler's name, date of birth, and gender is accurate before continuing.",
} as const;

/** The service's codes for a promo code that it refuses. */
export const PROMO_CODE_ERRORS = { INVALID: '602', EXPIRED: '601' } as const;

/** Ids of error messages that the app itself makes for promo codes. */
export const PROMO_ERROR = { UNMET_TERMS: 'promo-terms-unmet' } as const;

/** For a failure of which nothing else is known. */
export const GENERAL_CART_ERROR: MessageDefinition = {
  id: 'cart.general',
  defaultMessage: 'There was a problem adding items to the cart.',
};

/** The lines of a cart that has never been loaded. */
export const UNLOADED_ITEMS: { OrderItem: OrderItem[] } = { OrderItem: [] };
