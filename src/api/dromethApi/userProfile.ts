import { envInfo } from '@/core/environment/envInfo';
import { fetch } from '@/core/fetch';
import {
  profileServiceAccount,
  profileServiceTestAccount,
  registerVerificationUrl,
  userProfileNamespace,
} from '@/core/settings';
import { fromXml, toXml } from '@/platform/xml';
import { REQUEST_METHOD } from '../api.constants';
import { urls } from '../service.urls';
import { transformUserProfileFromSOAPResponse } from '../transforms/order';
import type { EmailAddress, PhoneNumber, ProfileOrder, UserProfile } from '../types/account';
import type { ServiceError, WithErrors } from '../types/errors';
import type { OneOrMany, ServiceDateTime } from '../types/values';
import { _checkApiResponseForErrors, logger, requireResponse, send } from './core';

/*
 * The shopper's account. Its service speaks SOAP: a request is an XML envelope that also names the app's own account.
 * Never log one, since it holds passwords.
 */

/** What a response to any of these calls may hold. */
export type ProfileResponse = WithErrors & {
  '@xmlns'?: string;
  AccessToken?: string;
  /** When the access token runs out. */
  Expiration?: ServiceDateTime;
  UserProfile?: UserProfile;
  Orders?: { Order?: ProfileOrder[] };
};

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
  const body = await request(urls().REQUEST_LOGIN, 'LoginResponse', { LoginRequest: { Credentials } });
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
  request(urls().REQUEST_LOGIN, 'LinkThirdPartyAccountResponse', {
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
  const options = envelope({
    RegisterProfileRequest: {
      Credentials: { UserCredentials: { '@Username': username, '@Password': password } },
      UserProfile: profile,
      VerificationUrl: registerVerificationUrl,
    },
  });
  try {
    return await readResponse(await fetch(url, options), 'UserProfileResponse');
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
  const body = await request(urls().REQUEST_LOGIN, 'UserProfileResponse', {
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
  const { UserProfile: profile } = await request(urls().REQUEST_USER_PROFILE, 'UserProfileResponse', {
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
  const { UserProfile: profile } = await request(urls().UPDATE_USER_PROFILE, 'UserProfileResponse', {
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
  const body = await request(urls().REQUEST_GET_ORDERS, 'GetOrdersResponse', content, 'text/xml; charset=utf-8');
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
  const body = await request(urls().REQUEST_LOGIN, 'ForgotPasswordResponse', {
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
  return request(urls().REQUEST_LOGIN, 'ResetPasswordResponse', {
    ResetPasswordRequest: { '@ResetKey': resetKey, '@NewPassword': password },
  });
};

// Envelopes

/** A request under its name. */
type ProfileRequest = Record<string, object>;

const request = async (
  url: string,
  responseName: string,
  content: ProfileRequest,
  contentType?: string,
): Promise<ProfileResponse> => {
  const response = await send(url, envelope(content, contentType));
  return _checkApiResponseForErrors(await readResponse(response, responseName));
};

const envelope = (request: ProfileRequest, contentType = 'text/xml'): RequestInit => ({
  method: REQUEST_METHOD.POST,
  headers: { Accept: 'text/xml', 'Content-Type': contentType },
  body: _createSoapRequest(request),
});

const SOAP = 'http://schemas.xmlsoap.org/soap/envelope/';
const SECURITY = 'http://docs.oasis-open.org/wss/2004/01/oasis-200401-wss';

export const _createSoapRequest = (request: ProfileRequest): string => {
  const { username, password } = envInfo.type === 'production' ? profileServiceAccount : profileServiceTestAccount;
  const named = Object.entries(request).map(([name, content]) => [
    name,
    { '@xmlns': userProfileNamespace, ...content },
  ]);
  return toXml({
    'soapenv:Envelope': {
      '@xmlns:soapenv': SOAP,
      'soapenv:Header': {
        'wsse:Security': {
          '@soapenv:mustUnderstand': '1',
          '@xmlns:wsse': `${SECURITY}-wssecurity-secext-1.0.xsd`,
          'wsse:UsernameToken': {
            '@wsu:Id': 'EhkwwwgwAjexy-6513841004',
            '@xmlns:wsu': `${SECURITY}-wssecurity-utility-1.0.xsd`,
            'wsse:Username': username,
            'wsse:Password': { '@Type': `${SECURITY}-username-token-profile-1.0#PasswordText`, $: password },
          },
        },
      },
      'soapenv:Body': Object.fromEntries(named),
    },
  });
};

const orders = 'Envelope.Body.GetOrdersResponse.Orders.Order';
const lists = [orders, `${orders}.OrderItems.OrderItem`, `${orders}.OrderItems.OrderItem.TicketingInfo.Tickets.Ticket`];

/** An error page, a fault of the service and half a response are all no response. */
const readResponse = async (response: Response, name: string): Promise<ProfileResponse> => {
  const read = fromXml<{ Envelope?: { Body?: Record<string, RawResponse | ''> } }>(await response.text(), lists);
  const body = read?.Envelope?.Body?.[name];
  if (body === undefined) return { Errors: { Error: { '@Code': -1, $: 'Undefined response object.' } } };
  // An element without content is a response too.
  const { Errors, ...content } = body || {};
  if (!Errors) return content;
  const { Error: errors = {} } = Errors;
  return { ...content, Errors: { Error: Array.isArray(errors) ? errors.map(toServiceError) : toServiceError(errors) } };
};

/** An XML element without attributes is read as its bare text. */
type RawResponse = Omit<ProfileResponse, 'Errors'> & { Errors?: { Error?: OneOrMany<ServiceError | string> } };

const toServiceError = (error: ServiceError | string): ServiceError =>
  typeof error === 'string' ? { $: error } : error;
