import { createConstants } from '@/core/actionKit';

/** How far signing in, registering and the account's other requests are. */
export const MY_ACCOUNT_STATUS = {
  INITIAL: 'initial',
  PROCESSING: 'processing',
  LOGGED_IN: 'logged_in',
  ERROR: 'error',
  SIGNED_UP: 'signed_up',
  REGISTERED_USER: 'registered_account',
  COMPLETE: 'complete',
  UPDATED: 'updated',
} as const;

export type MyAccountStatus = (typeof MY_ACCOUNT_STATUS)[keyof typeof MY_ACCOUNT_STATUS];

export const CONSTANTS = createConstants(
  'SET_LOGIN_RETURN_URL',
  'REGISTER_USER',
  'LOGIN',
  'THIRD_PARTY_LOGIN',
  'LOGOUT',
  'TOKEN_REFUSED',
  'GET_USER_PROFILE',
  'UPDATE_STATUS',
  'MEMBER_DEALS_SIGNUP',
  'LOWEST_PRICE_SEEN',
  'GET_ORDERS',
  'LOAD_TICKET_CODE',
  'KEEP_ONLY_TICKET_CODES',
  'UPDATE_USER_PROFILE',
  'GET_PAYMENT_OPTIONS',
  'FORGOT_PASSWORD',
  'RESET_PASSWORD',
  'RESET_PASSWORD_STATE',
);

/** A shopper who was signed in has left. Whatever holds something of theirs outside the account drops it. */
export const { FORGET_SHOPPER } = createConstants('FORGET_SHOPPER');
