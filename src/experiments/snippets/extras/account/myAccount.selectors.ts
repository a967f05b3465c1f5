import { isUserSignedUp } from '@/api/session.cookies';
import type { StoredCard } from '@/api/types/account';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import {
  accountStatus,
  hasPasswordRequestError,
  hasUserProfileError,
  isFetching,
  isPasswordRequestComplete,
  isUserProfileReady,
  myAccount,
  passwordState,
  userProfile,
  userRegisterResultSelector,
} from '@/shop/account/myAccount.selectors';

/** Until the profile of a shopper who has just signed in is there, or can't be had. */
export const isProcessingLoggingInSelector = (state: AppState): boolean =>
  isFetching(state) ||
  (accountStatus(state) === MY_ACCOUNT_STATUS.LOGGED_IN && !isUserProfileReady(state) && !hasUserProfileError(state));

// Stored cards

export const storedPaymentOptions = (state: AppState): readonly StoredCard[] =>
  userProfile(state).PaymentOptions?.PaymentOption ?? EMPTY_LIST;

export const defaultStoredPaymentId = (state: AppState) =>
  storedPaymentOptions(state).findLast((card) => card['@IsDefault'] === 'true')?.['@Id'];

/** Makes a selector of one card, in the terms of the billing form. Its months count from 0. */
export const storedPaymentForId = (id: string | undefined) =>
  createSelector([storedPaymentOptions], (cards) => {
    const card = cards.findLast((stored) => stored['@Id'] === id);
    if (!card) return undefined;
    const { BillingInfo: owner, AccountInfo: account } = card;
    const address = owner?.Address?.[0];
    return {
      id: card['@Id'],
      firstName: owner?.['@FirstName'],
      lastName: owner?.['@LastName'],
      ccNum: account?.['@AccountNumber'],
      expMo: String(Number(account?.['@ExpirationMonth']) - 1),
      expYr: account?.['@ExpirationYear'],
      postalCode: address?.['@PostalCode'],
      country: address?.['@CountryCode'],
    };
  });

/** Why the service has refused a registration, in its own words. */
export const userRegisterErrorSelector = (state: AppState) => userRegisterResultSelector(state).Errors?.Error;

export const isPasswordRequestProcessing = (state: AppState) =>
  passwordState(state).status === MY_ACCOUNT_STATUS.PROCESSING;

export const shouldShowPasswordForm = (state: AppState) =>
  !isPasswordRequestComplete(state) && !hasPasswordRequestError(state);

export const memberDealsSelector = (state: AppState) => myAccount(state).memberDealsSignup;

/** An earlier sign-up has left a cookie, which is read again when the shopper signs up. */
export const shouldShowMemberDeals = createSelector(
  [memberDealsSelector],
  ({ status }) => status === MY_ACCOUNT_STATUS.SIGNED_UP || isUserSignedUp(),
);

export const userProfileEmailAddresses = (state: AppState) =>
  userProfile(state).EmailAddresses?.EmailAddress ?? EMPTY_LIST;
