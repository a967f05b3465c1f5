import { fetch } from '@/core/fetch';
import { registerVerificationUrl } from '@/core/settings';
import { urls } from '../service.urls';
import { transformUserProfileFromSOAPResponse } from '../transforms/order';
import type { EmailAddress, PhoneNumber, ProfileOrder, UserProfile } from '../types/account';
import type { OneOrMany } from '../types/values';
import { logger, requireResponse } from './core';
import { type ProfileResponse, readSoapResponse, requestProfile, soapOptions } from './profileService';

/*
 * The shopper's account.
 */

// Signing in

export const loginWithCreds = async (username?: string, password?: string): Promise<ProfileResponse> => {
  if (!username || !password) throw new Error('Required credentials value is missing.');
  return signIn({ UserCredentials: { '@Username': username, '@Password': password } });
};

/** A sign-in at Facebook, Google or Apple, as their kits give it. */
export type ThirdPartyAccount = {
  id?: string;
  accessToken?: string;
  /** "FACEBOOK" when it is missing. */
  thirdPartyType?: string;
  secondaryToken?: string;
};

export const loginWithThirdPartyToken = async (account: ThirdPartyAccount): Promise<ProfileResponse> => {
  if (!account.id || !account.accessToken) throw new Error('Required facebook credentials info is missing.');
  return signIn({ ThirdPartyCredentials: _makeThirdPartyCredentialsNode(account) });
};

/** Without an access token nobody is signed in. */
const signIn = async (Credentials: object): Promise<ProfileResponse> => {
  const body = await requestProfile(urls().REQUEST_LOGIN, 'LoginResponse', { LoginRequest: { Credentials } });
  requireResponse(body.AccessToken);
  return body;
};

export const _makeThirdPartyCredentialsNode = ({
  id,
  accessToken,
  thirdPartyType = 'FACEBOOK',
  secondaryToken,
}: ThirdPartyAccount) => ({
  '@ThirdPartyId': id,
  '@ThirdPartyToken': accessToken,
  '@ThirdPartyType': thirdPartyType.toUpperCase(),
  '@ThirdPartySecondaryToken': secondaryToken || undefined,
});

export const linkThirdPartyAccount = async (
  id: string,
  accessToken: string,
  thirdPartyType?: string,
): Promise<ProfileResponse> =>
  requestProfile(urls().REQUEST_LOGIN, 'LinkThirdPartyAccountResponse', {
    LinkThirdPartyAccountRequest: {
      ThirdPartyCredentials: _makeThirdPartyCredentialsNode({ id, accessToken, thirdPartyType }),
      '@AccessToken': accessToken,
    },
  });

// Registering

/** Who a new account is for, in the form of the service. */
export type NewProfile = {
  '@FirstName'?: string;
  '@LastName'?: string;
  EmailAddresses?: { EmailAddress?: { '@EmailAddress'?: string; '@Type'?: string } };
  PhoneNumbers?: { PhoneNumber?: { '@PhoneNumber'?: string; '@Type'?: string } };
};

/** Its lists are as they were sent: one of a single record is that record. */
export type RegistrationResponse = Omit<ProfileResponse, 'UserProfile'> & {
  UserProfile?: Omit<UserProfile, 'EmailAddresses' | 'PhoneNumbers'> & {
    EmailAddresses?: { EmailAddress?: OneOrMany<EmailAddress> };
    PhoneNumbers?: { PhoneNumber?: OneOrMany<PhoneNumber> };
  };
};

/** Gives every response, a refusal or an error page too: look at its `Errors`. */
export const registerProfileWithData = async ({
  username,
  password,
  profile,
}: {
  username?: string;
  password?: string;
  profile?: NewProfile;
}): Promise<RegistrationResponse> => {
  if (!username || !password || !profile) throw new Error('Required credentials value is missing.');
  const url = urls().REQUEST_REGISTER_PROFILE;
  const options = soapOptions({
    RegisterProfileRequest: {
      Credentials: { UserCredentials: { '@Username': username, '@Password': password } },
      UserProfile: profile,
      VerificationUrl: registerVerificationUrl,
    },
  });
  try {
    return await readSoapResponse(await fetch(url, options), 'UserProfileResponse');
  } catch (error) {
    logger.error(`Something went wrong while fetching data from: ${url}`, error);
    throw error;
  }
};

/** The new profile, with its access token beside it. */
export const registerWithThirdPartyAccount = async (
  account?: ThirdPartyAccount & {
    email?: string;
    firstName?: string;
    lastName?: string;
    first_name?: string;
    last_name?: string;
  },
): Promise<UserProfile & Omit<ProfileResponse, 'UserProfile'>> => {
  if (!account) throw new Error('Required credentials object is missing.');
  const { email, firstName = account.first_name, lastName = account.last_name } = account;
  const body = await requestProfile(urls().REQUEST_LOGIN, 'UserProfileResponse', {
    RegisterProfileRequest: {
      Credentials: { ThirdPartyCredentials: _makeThirdPartyCredentialsNode(account) },
      UserProfile: { '@FirstName': firstName, '@LastName': lastName, EmailAddresses: emailAddresses(email) },
      VerificationUrl: urls().REQUEST_LOGIN,
    },
  });
  requireResponse(body.AccessToken);
  const { UserProfile: profile, ...others } = transformUserProfileFromSOAPResponse(body);
  return { ...profile, ...others };
};

// The account of a shopper who is signed in

export const getUserProfile = async (accessToken?: string): Promise<UserProfile> => {
  const { UserProfile: profile } = await requestProfile(urls().REQUEST_USER_PROFILE, 'UserProfileResponse', {
    GetUserProfileRequest: {
      '@AccessToken': required(accessToken),
      ResponseDirectives: { '@IncludePaymentOptions': true },
    },
  });
  return transformUserProfileFromSOAPResponse(requireResponse(profile));
};

export const updateUserProfile = async ({
  accessToken,
  firstName,
  lastName,
  emailAddress,
  phoneNumber,
}: {
  accessToken?: string;
  firstName?: string;
  lastName?: string;
  emailAddress?: string;
  phoneNumber?: string;
}): Promise<UserProfile> => {
  const { UserProfile: profile } = await requestProfile(urls().UPDATE_USER_PROFILE, 'UserProfileResponse', {
    UpdateProfileRequest: {
      '@AccessToken': required(accessToken),
      UserProfile: {
        '@FirstName': firstName,
        '@LastName': lastName,
        EmailAddresses: emailAddresses(emailAddress),
        PhoneNumbers: phoneNumbers(phoneNumber),
      },
    },
  });
  return transformUserProfileFromSOAPResponse(requireResponse(profile));
};

/** Nothing when there are none. */
export const getUserProfileOrders = async (accessToken?: string): Promise<ProfileOrder[] | undefined> => {
  const content = { GetOrdersRequest: { '@AccessToken': required(accessToken) } };
  const body = await requestProfile(urls().REQUEST_GET_ORDERS, 'GetOrdersResponse', content, 'text/xml; charset=utf-8');
  return body.Orders?.Order;
};

const required = (accessToken?: string): string => {
  if (!accessToken) throw new Error('Required accessToken is missing.');
  return accessToken;
};

// What is not given has no entry: an empty one would erase what the service holds.

const emailAddresses = (address?: string) =>
  address === undefined ? undefined : { EmailAddress: { '@EmailAddress': address, '@Type': 'USERNAME' } };

const phoneNumbers = (number?: string) =>
  number === undefined ? undefined : { PhoneNumber: { '@PhoneNumber': number, '@Type': 'PHONE' } };

// Passwords

/** Has a mail sent whose link leads to the given page. */
export const forgotPasswordRequest = async ({
  email,
  verificationUrl = urls().PASSWORD_VERIFICATION_URL,
}: {
  email?: string;
  verificationUrl?: string;
}): Promise<ProfileResponse & { email: string; verificationUrl: string }> => {
  if (!email || !verificationUrl) throw new Error('Required values email and verification url are missing.');
  const body = await requestProfile(urls().REQUEST_LOGIN, 'ForgotPasswordResponse', {
    ForgotPasswordRequest: { '@EmailAddress': email, '@VerificationUrl': verificationUrl },
  });
  return { ...body, email, verificationUrl };
};

/** The key stands in the link of that mail. */
export const resetPasswordRequest = async ({
  resetKey,
  password,
}: {
  resetKey?: string;
  password?: string;
}): Promise<ProfileResponse> => {
  if (!resetKey || !password) throw new Error('Required values resetKey and password are missing.');
  return requestProfile(urls().REQUEST_LOGIN, 'ResetPasswordResponse', {
    ResetPasswordRequest: { '@ResetKey': resetKey, '@NewPassword': password },
  });
};
