import { isErrorRecord } from '@/api/transforms/errors';
import type { UserProfile } from '@/api/types/account';
import type { ErrorRecord } from '@/api/types/errors';
import { type Action, type ActionOf, type ActionsOf, type FailedAction, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { logOnly } from '@/core/store/failures';
import type * as actions from './myAccount.actions';
import { CONSTANTS, MY_ACCOUNT_STATUS, type MyAccountStatus } from './myAccount.constants';
import { userNameIn } from './myAccount.selectors';
import type { AccountState, Request, ThirdPartyInfo } from './myAccount.types';

const { INITIAL, PROCESSING, LOGGED_IN, ERROR, SIGNED_UP, REGISTERED_USER, COMPLETE, UPDATED } = MY_ACCOUNT_STATUS;

const initialState: AccountState = {
  status: INITIAL,
  signInId: 0,
  memberDealsSignup: {},
  lowestPriceSeen: {},
  orders: { status: INITIAL },
  password: { status: INITIAL },
};

const logger = createLogger('orbel-app-retail-travel.myAccount.reducer');

const logDone = (state: AccountState, { type, payload }: { type: string; payload?: unknown }) =>
  logger.log(`${type} done`, state, payload);

const logError = (state: AccountState, action: FailedAction) => logger.error(`${action.type} error`, state, action);

/** For actions whose meta is a bare token or holds the key of a mail, neither of which a logger knows for a secret. */
const logReason = (state: AccountState, { type, payload }: FailedAction) =>
  logger.error(`${type} error`, state, payload);

/** A response that never came through, such as an error page, is no list of errors. */
const errorsOf = ({ payload }: FailedAction): readonly ErrorRecord[] | undefined =>
  Array.isArray(payload?.errors) ? payload.errors.filter(isErrorRecord) : undefined;

/** Whether a later request has succeeded meanwhile: the failure of this one must not take its response away. */
const isLoaded = (part: Request | undefined) => part?.status === COMPLETE || part?.status === UPDATED;

/** Whether a login is by the shopper whose profile and orders are held. */
const isSameShopper = ({ userName, thirdPartyInfo }: AccountState, login: LoginMeta) =>
  login.thirdPartyInfo
    ? login.thirdPartyInfo.id === thirdPartyInfo?.id
    : login.username?.toLowerCase() === userName?.toLowerCase();

interface LoginMeta {
  username?: string;
  password?: string;
  thirdPartyInfo?: ThirdPartyInfo;
}

const login = {
  start: (state: AccountState): AccountState => ({ ...state, status: PROCESSING }),
  next: (
    state: AccountState,
    action: ActionOf<
      | typeof actions.loginWithCreds
      | typeof actions.loginWithThirdPartyToken
      | typeof actions.registerWithThirdPartyAccount
    >,
  ): AccountState => {
    logDone(state, action);
    const { AccessToken, Expiration, '@xmlns': namespace, ...thirdPartyInfo } = action.payload;
    const signedIn = {
      ...state,
      accessToken: AccessToken,
      accessTokenExpiration: Expiration,
      thirdPartyInfo,
      status: LOGGED_IN,
    };
    const meta: LoginMeta = action.meta;
    if (isSameShopper(state, meta)) {
      return { ...signedIn, userProfile: state.userProfile && { ...state.userProfile, isOld: true } };
    }
    return {
      ...signedIn,
      signInId: state.signInId + 1,
      userName: meta.username,
      userProfile: undefined,
      orders: initialState.orders,
      ticketCodes: undefined,
    };
  },
  throw: (state: AccountState, action: FailedAction<LoginMeta>): AccountState => {
    logError(state, action);
    const { password, ...meta } = action.meta;
    const failed = { ...state, status: ERROR, errors: errorsOf(action) ?? [], meta };
    // Whoever has no account yet finds the registration filled in. The profile of somebody who is signed in stays as it is:
    // then it was the renewal of their login that failed.
    if (!meta.thirdPartyInfo || state.accessToken) return failed;
    const { first_name: firstName, last_name: lastName, email } = meta.thirdPartyInfo;
    return {
      ...failed,
      userProfile: {
        ...state.userProfile,
        ...(firstName && { '@FirstName': firstName }),
        ...(lastName && { '@LastName': lastName }),
        ...(email && { EmailAddresses: { EmailAddress: [{ '@Type': 'USERNAME', '@EmailAddress': email }] } }),
      },
    };
  },
};

const profileStart = (state: AccountState): AccountState => ({
  ...state,
  userProfile: { ...state.userProfile, status: PROCESSING },
});

const profileLoaded = (state: AccountState, profile: UserProfile, status: MyAccountStatus): AccountState => ({
  ...state,
  userName: userNameIn(profile) ?? state.userName,
  userProfile: { ...profile, status },
});

/** What is held of the profile stays: the app shows it without a network, too. */
const profileFailed = (state: AccountState, action: FailedAction, owner = ''): AccountState => ({
  ...state,
  userProfile: {
    ...state.userProfile,
    status: ERROR,
    errors: errorsOf(action) ?? [`Could not load profile for ${owner}`],
  },
});

const passwordRequest = {
  start: (state: AccountState): AccountState => ({ ...state, password: { status: PROCESSING } }),
  next: (
    state: AccountState,
    action: ActionOf<typeof actions.forgotPasswordAction | typeof actions.resetPasswordAction>,
  ): AccountState => {
    logDone(state, action);
    return { ...state, password: { status: COMPLETE, ...action.payload } };
  },
  throw: (state: AccountState, action: FailedAction<{ email?: string; resetKey?: string }>): AccountState => {
    logReason(state, action);
    const fallback = [`Could not complete forgot password request  ${action.meta.email ?? ''}`];
    return { ...state, password: { status: ERROR, errors: errorsOf(action) ?? fallback } };
  },
};

const LONG_AGO = '2000-01-01T00:00:00';

const statuses = new Set<unknown>(Object.values(MY_ACCOUNT_STATUS));

/** No response comes to a request that was under way as the app ended. */
const settled = <Part extends Request>(part: Part): Part =>
  part.status === PROCESSING ? { ...part, status: INITIAL } : part;

/** An update that the last run has made keeps nothing from being loaded anew. */
const settledProfile = (profile: UserProfile & Request) =>
  profile.status === UPDATED ? { ...profile, status: COMPLETE } : settled(profile);

const reduce = handleActions<AccountState, ActionsOf<typeof actions> | Action<typeof STORAGE_LOAD>>(
  {
    [CONSTANTS.LOGIN]: login,
    [CONSTANTS.THIRD_PARTY_LOGIN]: login,

    [CONSTANTS.LOGOUT]: {
      next: (state, action) => {
        logDone(state, action);
        return { ...initialState, signInId: state.signInId + 1 };
      },
    },

    // From then on it counts as any other that has run out.
    [CONSTANTS.TOKEN_REFUSED]: {
      next: (state, { payload }) =>
        payload.token === state.accessToken ? { ...state, accessTokenExpiration: LONG_AGO } : state,
    },

    [CONSTANTS.GET_USER_PROFILE]: {
      start: profileStart,
      next: (state, action) => {
        // What was requested before an update still has the old names.
        if (state.userProfile?.status === UPDATED) return state;
        logDone(state, action);
        return profileLoaded(state, action.payload, COMPLETE);
      },
      throw: (state, action) => {
        if (isLoaded(state.userProfile)) return state;
        logReason(state, action);
        return profileFailed(state, action);
      },
    },

    [CONSTANTS.UPDATE_USER_PROFILE]: {
      start: profileStart,
      next: (state, action) => {
        logDone(state, action);
        return profileLoaded(state, action.payload, UPDATED);
      },
      throw: (state, action) => {
        logError(state, action);
        return profileFailed(state, action, action.meta.emailAddress);
      },
    },

    [CONSTANTS.GET_ORDERS]: {
      start: (state) => ({ ...state, orders: { status: PROCESSING, orderItems: state.orders.orderItems } }),
      next: (state, action) => {
        logDone(state, action);
        return { ...state, orders: { status: COMPLETE, orderItems: action.payload } };
      },
      // The tickets that are held stay: they may be needed at a door without a network.
      throw: (state, action) => {
        if (isLoaded(state.orders)) return state;
        logError(state, action);
        const errors = errorsOf(action) ?? ['Could not load orders for '];
        return { ...state, orders: { ...state.orders, status: ERROR, errors } };
      },
    },

    [CONSTANTS.LOAD_TICKET_CODE]: {
      next: (state, { payload, meta }) => ({
        ...state,
        ticketCodes: { ...state.ticketCodes, [meta.address]: payload },
      }),
    },

    [CONSTANTS.KEEP_ONLY_TICKET_CODES]: {
      next: (state, { payload }) => {
        const held = Object.entries(state.ticketCodes ?? {});
        const kept = held.filter(([address]) => payload.includes(address));
        return kept.length < held.length ? { ...state, ticketCodes: Object.fromEntries(kept) } : state;
      },
    },

    [CONSTANTS.REGISTER_USER]: {
      start: (state) => ({ ...state, status: PROCESSING }),
      next: (state, { payload }) => ({
        ...state,
        userRegisterResult: { ...payload, status: payload.Errors ? ERROR : REGISTERED_USER },
      }),
      throw: (state, action) => {
        logError(state, action);
        const errors = errorsOf(action) ?? [`Could not register profile for ${action.meta.username ?? ''}`];
        return { ...state, userRegisterResult: { status: ERROR, errors } };
      },
    },

    [CONSTANTS.FORGOT_PASSWORD]: passwordRequest,
    [CONSTANTS.RESET_PASSWORD]: passwordRequest,
    [CONSTANTS.RESET_PASSWORD_STATE]: { next: (state) => ({ ...state, password: { status: INITIAL } }) },

    [CONSTANTS.MEMBER_DEALS_SIGNUP]: {
      start: (state) => ({ ...state, memberDealsSignup: { status: PROCESSING } }),
      next: (state, action) => {
        logDone(state, action);
        return { ...state, memberDealsSignup: { ...action.payload, status: SIGNED_UP } };
      },
      // The shopper gets the deals all the same.
      throw: (state, { type }) => {
        logger.log(`member deals signup ${type} mock`);
        return { ...state, memberDealsSignup: { status: SIGNED_UP } };
      },
    },

    [CONSTANTS.LOWEST_PRICE_SEEN]: {
      next: (state, action) => {
        logDone(state, action);
        const { productType, price } = action.payload;
        const lowest = state.lowestPriceSeen[productType];
        if (lowest !== undefined && lowest <= price) return state;
        return { ...state, lowestPriceSeen: { ...state.lowestPriceSeen, [productType]: price } };
      },
      throw: logOnly(logger.error, 'lowest price seen state error'),
    },

    [CONSTANTS.SET_LOGIN_RETURN_URL]: {
      next: (state, action) => {
        logDone(state, action);
        return { ...state, loginReturnUrl: action.payload };
      },
    },

    [CONSTANTS.UPDATE_STATUS]: {
      next: (state, action) => {
        logDone(state, action);
        return statuses.has(action.payload) ? { ...state, status: action.payload } : state;
      },
    },

    [STORAGE_LOAD]: (state) => ({
      ...settled(state),
      userProfile: state.userProfile && settledProfile(state.userProfile),
      orders: settled(state.orders),
      password: settled(state.password),
      memberDealsSignup: settled(state.memberDealsSignup),
    }),
  },
  initialState,
);

/** What was sent for a shopper who has left meanwhile changes nothing, whether it has succeeded or not. */
export const myAccountReducer = (state: AccountState | undefined, action: Action & { signInId?: number }) =>
  state && action.signInId !== undefined && action.signInId !== state.signInId ? state : reduce(state, action);
