import { type Action, createAction, type StoreApi } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import { fetchPicture } from '@/core/fetch';
import { resetForm } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm, profileForm } from '@/core/forms/forms.selectors';
import * as api from './myAccount.api';
import { CONSTANTS, FORGET_SHOPPER, type MyAccountStatus } from './myAccount.constants';
import { signInId } from './myAccount.selectors';
import type { ThirdPartyInfo } from './myAccount.types';
import type { Registration } from './registration';

/**
 * For requests whose response belongs to the shopper of the moment. They carry the number of the sign-in, so that the
 * reducer passes over what arrives after a logout, or for somebody else.
 */
const forThisSignIn =
  <Args extends unknown[], Created extends Action>(create: (...args: Args) => Created) =>
  (...args: Args) =>
  ({ getState }: StoreApi) => ({ ...create(...args), signInId: signInId(getState()) });

export const loginWithCreds = forThisSignIn(
  createAction(
    CONSTANTS.LOGIN,
    (username: string | undefined, password: string | undefined) => api.loginWithCreds(username, password),
    (username, password) => ({ username, password }),
  ),
);

export const loginWithThirdPartyToken = forThisSignIn(
  createAction(
    CONSTANTS.THIRD_PARTY_LOGIN,
    (info: ThirdPartyInfo) => api.loginWithThirdPartyToken(info),
    (info) => ({ thirdPartyInfo: { ...info } }),
  ),
);

/** Signs the shopper in as well, also one who was registered before. If neither works, the refusal of the new account counts. */
export const registerWithThirdPartyAccount = forThisSignIn(
  createAction(
    CONSTANTS.THIRD_PARTY_LOGIN,
    (info: ThirdPartyInfo) =>
      api.registerWithThirdPartyAccount(info).catch(async (refusal: unknown) => {
        // Apple's code is good for one request.
        const login = info.thirdPartyType === 'APPLE' ? undefined : api.loginWithThirdPartyToken(info);
        const response = await login?.catch(() => undefined);
        if (response) return response;
        throw refusal;
      }),
    (info) => ({ thirdPartyInfo: { ...info } }),
  ),
);

export const getUserProfile = forThisSignIn(
  createAction(
    CONSTANTS.GET_USER_PROFILE,
    (token: string | undefined) => api.getUserProfile(token),
    (token) => token,
  ),
);

export const updateUserProfile = forThisSignIn(
  createAction(
    CONSTANTS.UPDATE_USER_PROFILE,
    (values: Parameters<typeof api.updateUserProfile>[0]) => api.updateUserProfile({ ...values }),
    (values) => ({ ...values }),
  ),
);

export const getUserProfileOrders = forThisSignIn(
  createAction(
    CONSTANTS.GET_ORDERS,
    (token: string | undefined) => api.getUserProfileOrders(token),
    (token) => ({ accessToken: token }),
  ),
);

export const loadTicketCode = forThisSignIn(
  createAction(
    CONSTANTS.LOAD_TICKET_CODE,
    (address: string) => fetchPicture(address),
    (address) => ({ address }),
  ),
);

/** Forgets all others. */
export const keepOnlyTicketCodes = createAction(
  CONSTANTS.KEEP_ONLY_TICKET_CODES,
  (addresses: readonly string[]) => addresses,
);

/** A refusal is no failure: it stands in the response's `Errors`. */
export const registerProfileAction = createAction(
  CONSTANTS.REGISTER_USER,
  (registration: Registration) => api.registerProfileWithData(registration),
  (registration) => registration,
);

export const forgotPasswordAction = createAction(
  CONSTANTS.FORGOT_PASSWORD,
  (request: { email?: string; verificationUrl?: string }) => api.forgotPasswordRequest(request),
  ({ email, verificationUrl }) => ({ email, verificationUrl }),
);

export const resetPasswordAction = createAction(
  CONSTANTS.RESET_PASSWORD,
  (request: { resetKey?: string; password?: string }) => api.resetPasswordRequest(request),
  ({ resetKey, password }) => ({ resetKey, password }),
);

export const memberDealsSignup = createAction(
  CONSTANTS.MEMBER_DEALS_SIGNUP,
  (email: string | undefined) => api.manageEmailSubscription(email),
  (email) => ({ email }),
);

export const setLoginReturnUrl = createAction(CONSTANTS.SET_LOGIN_RETURN_URL, (url: string | undefined) => url);

export const updateMyAccountStatus = createAction(CONSTANTS.UPDATE_STATUS, (status: MyAccountStatus) => status);

export const resetPasswordStateAction = createAction(CONSTANTS.RESET_PASSWORD_STATE);

/** The service takes this token no more, though its time is not over on the phone's clock. */
export const tokenRefused = createAction(CONSTANTS.TOKEN_REFUSED, (token: string | undefined) => ({ token }));

/** Also dispatched for guests. What they have typed and chosen for an order stays. */
export const logout = createAction(CONSTANTS.LOGOUT);

/** What a shopper who leaves has typed for an order and the profile, has paid, and means to pay with, goes as well. */
export const forgetShopper =
  () =>
  ({ dispatch }: StoreApi): Action => {
    dispatch(resetForm(guestInfoForm));
    dispatch(resetForm(billingForm));
    dispatch(resetForm(profileForm));
    return { type: FORGET_SHOPPER };
  };

/** Sends no request: the stored cards come with the profile. */
export const getPaymentOptions = createAction(
  CONSTANTS.GET_PAYMENT_OPTIONS,
  (_request?: unknown) => undefined,
  (request) => request,
);

export const setLowestPriceSeen = createAction(
  CONSTANTS.LOWEST_PRICE_SEEN,
  (seen: { productType: ProductType; price: number }) => {
    if (!seen?.productType || !seen.price)
      throw new Error('Undefined productType or price for setLowestPriceSeen in payload');
    return seen;
  },
);
