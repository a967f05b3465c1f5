import type { ProfileOrder, ProfileOrderItem, UserProfile } from '@/api/types/account';
import type { OneOrMany } from '@/api/types/values';
import { cityDay, getPacificOrbelDate, hasPast, OrbelDate, orbelDateFromServerString } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { MY_ACCOUNT_STATUS } from './myAccount.constants';
import type { AccountState, ThirdPartyInfo } from './myAccount.types';

const { PROCESSING, ERROR, REGISTERED_USER, COMPLETE, UPDATED } = MY_ACCOUNT_STATUS;

export const myAccount = (state: AppState): AccountState => state.myAccount;

// Signing in

export const accountStatus = (state: AppState) => myAccount(state).status;
export const isFetching = (state: AppState) => accountStatus(state) === PROCESSING;
export const signInId = (state: AppState) => myAccount(state).signInId;
export const userName = (state: AppState) => myAccount(state).userName;
export const accessToken = (state: AppState) => myAccount(state).accessToken;
export const accessTokenExpiration = (state: AppState) => myAccount(state).accessTokenExpiration;
export const thirdPartyInfo = (state: AppState): ThirdPartyInfo => myAccount(state).thirdPartyInfo ?? EMPTY_RECORD;

/**
 * Whether somebody is signed in on this phone: what screens ask. A token that has run out changes nothing until the login
 * is renewed or ends, so that tickets can be shown at a door without a network.
 */
export const hasLogin = (state: AppState) => Boolean(accessToken(state));

/**
 * Whether their token is good, too: only for screens that would have the shopper sign in again. The clock is read again only
 * once there is another token: one that runs out while the app is open still counts, and is renewed before the next request
 * that needs it.
 */
export const isLoggedInSelector = createSelector(
  [accessTokenExpiration],
  (expiration) => orbelDateFromServerString(expiration).getTime() > getPacificOrbelDate().getTime(),
);

/** Whether the token has run out by the phone's clock, at this very moment: for flows, not for screens. */
export const isTokenOver = (state: AppState) => hasPast(orbelDateFromServerString(accessTokenExpiration(state)));

// The profile

export const userProfile = (state: AppState): NonNullable<AccountState['userProfile']> =>
  myAccount(state).userProfile ?? EMPTY_RECORD;

export const isFetchingUserProfile = (state: AppState) => userProfile(state).status === PROCESSING;
export const isUserProfileReady = (state: AppState) => userProfile(state).status === COMPLETE;
export const isUserProfileUpdated = (state: AppState) => userProfile(state).status === UPDATED;
export const hasUserProfileError = (state: AppState) => userProfile(state).status === ERROR;
/** Whether it is to be loaded. */
export const isUserProfileDue = (state: AppState) =>
  !isFetchingUserProfile(state) &&
  (userProfile(state).isOld || !(isUserProfileReady(state) || isUserProfileUpdated(state)));

/** The e-mail address to sign in with. */
export const userNameIn = (profile: UserProfile): string | undefined =>
  profile.EmailAddresses?.EmailAddress?.findLast((email) => email['@Type'] === 'USERNAME')?.['@EmailAddress'];

export const userProfilePhoneNumbers = (state: AppState) => userProfile(state).PhoneNumbers?.PhoneNumber ?? EMPTY_LIST;

// Where the profile says nothing, the sign-in kit of another service may.

export const defaultFirstName = (state: AppState) =>
  userProfile(state)['@FirstName'] || thirdPartyInfo(state).first_name;
export const defaultLastName = (state: AppState) => userProfile(state)['@LastName'] || thirdPartyInfo(state).last_name;

export const fullName = (state: AppState): string =>
  [defaultFirstName(state), defaultLastName(state)].filter(Boolean).join(' ');

/** The address of a picture of the shopper. */
export const avatarUrl = (state: AppState) => thirdPartyInfo(state).picture?.data?.url;

export const defaultPhone = (state: AppState) =>
  userProfilePhoneNumbers(state).findLast((phone) => phone['@Type'] === 'PHONE')?.['@PhoneNumber'] ||
  thirdPartyInfo(state).phone;

export const defaultEmail = (state: AppState) => userNameIn(userProfile(state)) || thirdPartyInfo(state).email;

// Orders

export const ordersState = (state: AppState) => myAccount(state).orders;
export const isFetchingOrders = (state: AppState) => ordersState(state).status === PROCESSING;
export const areOrdersReady = (state: AppState) => ordersState(state).status === COMPLETE;
export const getOrders = (state: AppState): OneOrMany<ProfileOrder> | readonly ProfileOrder[] =>
  ordersState(state).orderItems ?? EMPTY_LIST;

/** An order of one item. */
export type ItemOrder = ProfileOrder & { OrderItems?: { OrderItem?: ProfileOrderItem } };

const itemOrders = createSelector([getOrders], (orders): ItemOrder[] =>
  [orders]
    .flat()
    .flatMap((order) =>
      [order.OrderItems?.OrderItem ?? []].flat().map((item) => ({ ...order, OrderItems: { OrderItem: item } })),
    ),
);

/** What is booked by its nights: a hotel, or a package with one. */
export const isStay = (productType: string | undefined): boolean =>
  ['HOTEL', 'AIR/HOTEL PACKAGE'].includes(productType?.toUpperCase() ?? '');

/** A stay, and a ticket that is good all day, are over when the day of their end is. */
const endOf = ({ ProductInfo }: ProfileOrderItem): OrbelDate => {
  const { '@ProductType': type, '@EventDate': start, '@EventEndDate': end } = ProductInfo ?? {};
  const date = orbelDateFromServerString(end);
  if (end !== start && !isStay(type)) return date;
  const { year, month, day } = date.getParts();
  return new OrbelDate(year, month, day + 1);
};

/** Sorted out anew when the history has come, and each day. */
const ordersThat = (isWanted: (end: number, now: number) => boolean) =>
  createSelector([itemOrders, (_: AppState, today: string) => today], (orders) => {
    const now = getPacificOrbelDate().getTime();
    return orders.filter(({ OrderItems }) => isWanted(endOf(OrderItems?.OrderItem ?? {}).getTime(), now));
  });

const pastOrders = ordersThat((end, now) => end < now);
// One that names no date may still be used.
const upcomingOrders = ordersThat((end, now) => !(end < now));

/** One record for each item that was ordered: what is still to come or, with `showPastOrders`, what is over. */
export const getFilteredOrders = (state: AppState, { showPastOrders = false }: { showPastOrders?: boolean } = {}) =>
  (showPastOrders ? pastOrders : upcomingOrders)(state, cityDay());

export const ticketCodes = (state: AppState) => myAccount(state).ticketCodes ?? EMPTY_RECORD;

// Registering

export const userRegisterResultSelector = (state: AppState): NonNullable<AccountState['userRegisterResult']> =>
  myAccount(state).userRegisterResult ?? EMPTY_RECORD;

/** Where the mail has gone that confirms a new account. */
export const userRegisterEmailAddress = (state: AppState) =>
  [userRegisterResultSelector(state).UserProfile?.EmailAddresses?.EmailAddress ?? []].flat()[0]?.['@EmailAddress'];

export const isUserRegistered = (state: AppState) => userRegisterResultSelector(state).status === REGISTERED_USER;

// Forgotten passwords

export const passwordState = (state: AppState) => myAccount(state).password;

export const isPasswordRequestComplete = (state: AppState) => passwordState(state).status === COMPLETE;
export const hasPasswordRequestError = (state: AppState) => passwordState(state).status === ERROR;
export const passwordEmailSelector = (state: AppState) => passwordState(state).email;

// Deals

/** Tells of a product type the lowest price that the shopper has seen for it. */
export const lowestPriceSeenSelector = createSelector(
  [(state: AppState) => myAccount(state).lowestPriceSeen],
  (lowestPrices) =>
    (productType: string): number | undefined =>
      lowestPrices[productType],
);
