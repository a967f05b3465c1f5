import type { ProfileResponse, ThirdPartyAccount } from '@/api/dromethApi';
import type { ProfileOrder, UserProfile } from '@/api/types/account';
import type { ErrorRecord } from '@/api/types/errors';
import type { OneOrMany, ServiceDateTime } from '@/api/types/values';
import { handleActions, type ActionOf, type FailedAction } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { logOnly } from '@/core/store/logOnly';
import { isRecord } from '@/core/util/isRecord';
import type {
  forgotPasswordAction,
  getUserProfile,
  getUserProfileOrders,
  loginWithCreds,
  loginWithThirdPartyToken,
  memberDealsSignup,
  registerProfileAction,
  registerWithThirdPartyAccount,
  resetPasswordAction,
  setLoginReturnUrl,
  setLowestPriceSeen,
  updateMyAccountStatus,
  updateUserProfile,
} from './myAccount.actions';
import { CONSTANTS, MY_ACCOUNT_STATUS, type MyAccountStatus } from './myAccount.constants';

/** What a sign-in kit tells of a shopper, with the rest of the login's answer. `accessToken` is the kit's own. */
export type ThirdPartyInfo = ThirdPartyAccount & {
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
};

interface Request {
  status?: MyAccountStatus;
  errors?: readonly (ErrorRecord | string)[];
}

/** Who the shopper is. All of it is kept on the device, sealed; a password never gets in here. */
export interface AccountState {
  /** Of signing in and registering. */
  status: MyAccountStatus;
  /** Where to go on after a login. */
  loginReturnUrl?: string;
  accessToken?: string;
  accessTokenExpiration?: ServiceDateTime;
  thirdPartyInfo?: ThirdPartyInfo & ProfileResponse;
  userProfile?: UserProfile & Request;
  memberDealsSignup: Request;
  /** In dollars, by product type. */
  lowestPriceSeen: Readonly<Record<string, number>>;
  userRegisterResult?: ProfileResponse & Request;
  orders: Request & { orderItems?: OneOrMany<ProfileOrder> };
  password: Request & { email?: string; verificationUrl?: string };
  /** Of the last login that failed. They only count while `status` is "error". */
  errors?: readonly ErrorRecord[];
  meta?: { username?: string; thirdPartyInfo?: ThirdPartyInfo };
}

declare module '@/core/store/state' {
  interface AppState {
    myAccount: AccountState;
  }
}

const { INITIAL, PROCESSING, LOGGED_IN, ERROR, SIGNED_UP, REGISTERED_USER, COMPLETE, UPDATED } = MY_ACCOUNT_STATUS;

const initialState: AccountState = {
  status: INITIAL,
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

const isErrorRecord = (entry: unknown): entry is ErrorRecord => isRecord(entry) && isRecord(entry.messageDef);

/**
 * Whether a response is for a shopper who has left since, so that it must not bring name, cards and orders back. A token
 * that was renewed during the request is no reason: then the account still waits for the response.
 */
const isForAnother = ({ accessToken }: AccountState, part: Request | undefined, askedWith?: string) =>
  askedWith !== accessToken && part?.status !== PROCESSING;

/** Whether a later request has been answered meanwhile: the failure of this one must not take its response away. */
const isAnswered = (part: Request | undefined) => part?.status === COMPLETE || part?.status === UPDATED;

const login = {
  start: (state: AccountState): AccountState => ({ ...state, status: PROCESSING }),
  next: (
    state: AccountState,
    action: ActionOf<typeof loginWithCreds | typeof loginWithThirdPartyToken | typeof registerWithThirdPartyAccount>,
  ): AccountState => {
    logDone(state, action);
    const { AccessToken, Expiration, '@xmlns': namespace, ...thirdPartyInfo } = action.payload;
    return {
      ...state,
      accessToken: AccessToken,
      accessTokenExpiration: Expiration,
      thirdPartyInfo,
      status: LOGGED_IN,
    };
  },
  throw: (
    state: AccountState,
    action: FailedAction<{ username?: string; password?: string; thirdPartyInfo?: ThirdPartyInfo }>,
  ): AccountState => {
    logError(state, action);
    const { password, ...meta } = action.meta;
    const failed = { ...state, status: ERROR, errors: errorsOf(action) ?? [], meta };
    if (!meta.thirdPartyInfo) return failed;

    // Whoever has no account yet finds the registration filled in.
    const { first_name: firstName, last_name: lastName, email } = meta.thirdPartyInfo;
    const emailAddress = [{ '@Type': 'USERNAME', '@EmailAddress': email }];
    return {
      ...failed,
      userProfile: {
        ...state.userProfile,
        '@FirstName': firstName,
        '@LastName': lastName,
        EmailAddresses: { EmailAddress: emailAddress },
      },
    };
  },
};

const profileStart = (state: AccountState): AccountState => ({
  ...state,
  userProfile: { ...state.userProfile, status: PROCESSING },
});

const profileFailed = (state: AccountState, action: FailedAction, owner = ''): AccountState => ({
  ...state,
  userProfile: { status: ERROR, errors: errorsOf(action) ?? [`Could not load profile for ${owner}`] },
});

const passwordRequest = {
  start: (state: AccountState): AccountState => ({ ...state, password: { status: PROCESSING } }),
  next: (
    state: AccountState,
    action: ActionOf<typeof forgotPasswordAction | typeof resetPasswordAction>,
  ): AccountState => {
    logDone(state, action);
    return { ...state, password: { status: COMPLETE, ...action.payload } };
  },
  throw: (state: AccountState, action: FailedAction<{ email?: string }>): AccountState => {
    logReason(state, action);
    const fallback = [`Could not complete forgot password request  ${action.meta.email ?? ''}`];
    return { ...state, password: { status: ERROR, errors: errorsOf(action) ?? fallback } };
  },
};

const statuses = new Set<unknown>(Object.values(MY_ACCOUNT_STATUS));

/** A request that was under way as the app ended will never be answered. */
const settled = <Part extends Request>(part: Part): Part =>
  part.status === PROCESSING ? { ...part, status: INITIAL } : part;

export const myAccountReducer = handleActions<AccountState>(
  {
    [CONSTANTS.LOGIN]: login,
    [CONSTANTS.THIRD_PARTY_LOGIN]: login,

    [CONSTANTS.LOGOUT]: {
      next: (state, action) => {
        logDone(state, action);
        return initialState;
      },
    },

    [CONSTANTS.GET_USER_PROFILE]: {
      start: profileStart,
      next: (state, action: ActionOf<typeof getUserProfile>) => {
        // What was asked for before an update still has the old names.
        if (isForAnother(state, state.userProfile, action.meta) || state.userProfile?.status === UPDATED) return state;
        logDone(state, action);
        return { ...state, userProfile: { ...action.payload, status: COMPLETE } };
      },
      throw: (state, action: FailedAction<string | undefined>) => {
        if (isForAnother(state, state.userProfile, action.meta) || isAnswered(state.userProfile)) return state;
        logReason(state, action);
        return profileFailed(state, action);
      },
    },

    [CONSTANTS.UPDATE_USER_PROFILE]: {
      start: profileStart,
      next: (state, action: ActionOf<typeof updateUserProfile>) => {
        if (isForAnother(state, state.userProfile, action.meta.accessToken)) return state;
        logDone(state, action);
        return { ...state, userProfile: { ...action.payload, status: UPDATED } };
      },
      throw: (state, action: FailedAction<{ accessToken?: string; emailAddress?: string }>) => {
        if (isForAnother(state, state.userProfile, action.meta.accessToken)) return state;
        logError(state, action);
        return profileFailed(state, action, action.meta.emailAddress);
      },
    },

    [CONSTANTS.GET_ORDERS]: {
      start: (state) => ({ ...state, orders: { status: PROCESSING, orderItems: state.orders.orderItems } }),
      next: (state, action: ActionOf<typeof getUserProfileOrders>) => {
        if (isForAnother(state, state.orders, action.meta.accessToken)) return state;
        logDone(state, action);
        return { ...state, orders: { status: COMPLETE, orderItems: action.payload } };
      },
      throw: (state, action: FailedAction<{ accessToken?: string }>) => {
        if (isForAnother(state, state.orders, action.meta.accessToken) || isAnswered(state.orders)) return state;
        logError(state, action);
        return { ...state, orders: { status: ERROR, errors: errorsOf(action) ?? ['Could not load orders for '] } };
      },
    },

    [CONSTANTS.REGISTER_USER]: {
      start: (state) => ({ ...state, status: PROCESSING }),
      next: (state, { payload }: ActionOf<typeof registerProfileAction>) => ({
        ...state,
        userRegisterResult: { ...payload, status: payload.Errors ? ERROR : REGISTERED_USER },
      }),
      throw: (state, action: FailedAction<{ username?: string }>) => {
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
      next: (state, action: ActionOf<typeof memberDealsSignup>) => {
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
      next: (state, action: ActionOf<typeof setLowestPriceSeen>) => {
        logDone(state, action);
        const { productType, price } = action.payload;
        const lowest = state.lowestPriceSeen[productType];
        if (lowest !== undefined && lowest <= price) return state;
        return { ...state, lowestPriceSeen: { ...state.lowestPriceSeen, [productType]: price } };
      },
      throw: logOnly(logger.error, 'lowest price seen state error'),
    },

    [CONSTANTS.SET_LOGIN_RETURN_URL]: {
      next: (state, action: ActionOf<typeof setLoginReturnUrl>) => {
        logDone(state, action);
        return { ...state, loginReturnUrl: action.payload };
      },
    },

    [CONSTANTS.UPDATE_STATUS]: {
      next: (state, action: ActionOf<typeof updateMyAccountStatus>) => {
        logDone(state, action);
        return statuses.has(action.payload) ? { ...state, status: action.payload } : state;
      },
    },

    [STORAGE_LOAD]: (state) => ({
      ...settled(state),
      userProfile: state.userProfile && settled(state.userProfile),
      orders: settled(state.orders),
      password: settled(state.password),
      memberDealsSignup: settled(state.memberDealsSignup),
    }),
  },
  initialState,
);
