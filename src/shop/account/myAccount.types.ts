import type { ProfileResponse, RegistrationResponse, ThirdPartyAccount } from '@/api/dromethApi';
import type { ProfileOrder, UserProfile } from '@/api/types/account';
import type { ErrorRecord } from '@/api/types/errors';
import type { OneOrMany, ServiceDateTime } from '@/api/types/values';
import type { MyAccountStatus } from './myAccount.constants';

/** What a sign-in kit tells of a shopper. `accessToken` is the kit's own. */
export type ThirdPartyInfo = ThirdPartyAccount & {
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
  picture?: { data?: { url?: string; width?: number; height?: number } };
};

/** How far a request is. */
export interface Request {
  status?: MyAccountStatus;
  errors?: readonly (ErrorRecord | string)[];
}

/** Who the shopper is. All of it is kept on the device, sealed; a password never gets in here. */
export interface AccountState {
  /** Of signing in and registering. */
  status: MyAccountStatus;
  /** Another one after each logout, and as soon as another shopper signs in. A renewed token keeps it. */
  signInId: number;
  /** The e-mail address to sign in with again. */
  userName?: string;
  /** Where to go on after a login. */
  loginReturnUrl?: string;
  accessToken?: string;
  accessTokenExpiration?: ServiceDateTime;
  thirdPartyInfo?: ThirdPartyInfo & ProfileResponse;
  /** It is old once the login has been renewed: it may have been changed elsewhere. */
  userProfile?: UserProfile & Request & { isOld?: boolean };
  memberDealsSignup: Request;
  /** In dollars, by product type. */
  lowestPriceSeen: Readonly<Record<string, number>>;
  userRegisterResult?: RegistrationResponse & Request;
  orders: Request & { orderItems?: OneOrMany<ProfileOrder> };
  /** Pictures of the codes that open doors, as `data:` addresses by their own ones. */
  ticketCodes?: Readonly<Record<string, string>>;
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
