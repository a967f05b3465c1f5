import { envInfo } from '@/core/environment/envInfo';
import { profileServiceAccount, profileServiceTestAccount, userProfileNamespace } from '@/core/settings';
import { fromXml, toXml } from '@/platform/xml';
import { REQUEST_METHOD } from '../api.constants';
import { NO_RESPONSE } from '../transforms/errors';
import type { ProfileOrder, UserProfile } from '../types/account';
import type { ServiceError, WithErrors } from '../types/errors';
import type { OneOrMany, ServiceDateTime } from '../types/values';
import { _checkApiResponseForErrors, send } from './core';

/*
 * The service of the shoppers' accounts speaks SOAP: a request is an XML envelope that also names the app's own account.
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

/** A request under its name. */
type ProfileRequest = Record<string, object>;

export const requestProfile = async (
  url: string,
  responseName: string,
  content: ProfileRequest,
  contentType?: string,
): Promise<ProfileResponse> => {
  const response = await send(url, soapOptions(content, contentType));
  return _checkApiResponseForErrors(await readSoapResponse(response, responseName));
};

export const soapOptions = (request: ProfileRequest, contentType = 'text/xml'): RequestInit => ({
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
export const readSoapResponse = async (response: Response, name: string): Promise<ProfileResponse> => {
  const read = fromXml<{ Envelope?: { Body?: Record<string, RawResponse | ''> } }>(await response.text(), lists);
  const body = read?.Envelope?.Body?.[name];
  if (body === undefined) return { Errors: { Error: { '@Code': NO_RESPONSE, $: 'Undefined response object.' } } };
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
