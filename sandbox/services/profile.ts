/*
 * Signs shoppers in and keeps their profiles, order history, passwords and linked outside
 * accounts. Accounts lie in the state under the email address in lower case, and tokens point to
 * them by that key, so a change of address has to move both. Signing in issues a token, which
 * signedIn turns back into the account for the calls that need one. Every route passes through
 * forServiceAccounts before its handler runs. Bookings use accountOfToken as well, to find the
 * shopper of an order.
 */
import { at, type Json, type JsonRecord, textAt } from '../json';
import { profileOrder, userProfile } from '../records/profile';
import { type Handler, Refusal, Reply, type Route, type ServiceRequest } from '../service';
import { writeEnvelope } from '../soap';
import type { Account, State } from '../state';
import { cityTime, withOffset } from '../time';

const accountOf = (email: string, state: State): Account | undefined => state.accounts[email.toLowerCase()];

/** The account of an access token that is still good. */
export const accountOfToken = (token: string, { tokens, accounts }: State, now: number): Account | undefined => {
  const held = tokens[token];
  // A token whose end equals the present moment is already out. An account that no longer lies
  // under the address gives undefined too.
  return held && held.expires > now ? accounts[held.email] : undefined;
};

const signedIn = ({ root, now }: ServiceRequest, state: State): Account => {
  const account = accountOfToken(textAt(root, '@AccessToken'), state, now);
  if (!account) throw new Refusal('500', 'Access token is invalid or has expired');
  return account;
};

const newToken = ({ email }: Account, state: State, now: number): JsonRecord => {
  const token = `access-${++state.serial}`;
  // Minutes into milliseconds: 30 minutes would end 1,800,000 ms from now.
  const expires = now + state.switches.tokenMinutes * 60_000;
  state.tokens[token] = { email: email.toLowerCase(), expires };
  const expiration = cityTime(expires);
  // The switch changes only how the end is written; the check uses the number stored above.
  return { AccessToken: token, Expiration: state.switches.zoned ? withOffset(expiration) : expiration };
};

/** Any token of an outside sign-in is good, but this one. */
const refusedToken = 'refused';

const ofThirdParty = (credentials: Json, { accounts }: State): Account | undefined => {
  const token = textAt(credentials, '@ThirdPartyToken');
  const id = textAt(credentials, '@ThirdPartyId');
  if (!id || !token || token === refusedToken) throw new Refusal('500', 'Third-party token is invalid');
  // An unknown id with an acceptable token is no error here: logIn refuses it, while `register`
  // goes on to create an account.
  return Object.values(accounts).find(({ thirdParty }) => thirdParty.includes(id));
};

const logIn: Handler = ({ root, now }, state) => {
  const own = at(root, 'Credentials.UserCredentials');
  const account = own
    ? accountOf(textAt(own, '@Username'), state)
    : ofThirdParty(at(root, 'Credentials.ThirdPartyCredentials'), state);
  // An unknown name and a wrong password get the same answer. An account created through an
  // outside sign-in has no password, so no text matches it, not even an empty one.
  if (!account || (own && textAt(own, '@Password') !== account.password)) {
    throw new Refusal('500', 'Unknown user name or password');
  }
  return { '@xmlns': root['@xmlns'], ...newToken(account, state, now) };
};

const register: Handler = ({ root, now }, state) => {
  const thirdParty = at(root, 'Credentials.ThirdPartyCredentials');
  const known = thirdParty && ofThirdParty(thirdParty, state);
  // Registering an outside account that is already linked works as a sign-in and creates nothing.
  if (known) return { UserProfile: userProfile(known), ...newToken(known, state, now) };
  const email = textAt(root, 'UserProfile.EmailAddresses.EmailAddress.@EmailAddress');
  if (!email || accountOf(email, state)) {
    const Description = email
      ? 'There is already an account with this email address.'
      : 'An email address is required.';
    // Returned and not thrown as a Refusal, because this answer carries its text in a
    // `Description` member.
    return { Errors: { Error: { '@Code': '500', Description } } };
  }
  const account: Account = {
    email,
    firstName: textAt(root, 'UserProfile.@FirstName'),
    lastName: textAt(root, 'UserProfile.@LastName'),
    cards: [],
    thirdParty: thirdParty ? [textAt(thirdParty, '@ThirdPartyId')] : [],
    orders: [],
    ...(!thirdParty && { password: textAt(root, 'Credentials.UserCredentials.@Password') }),
  };
  state.accounts[email.toLowerCase()] = account;
  state.mails.push({ to: email, subject: 'Verify your account', link: textAt(root, 'VerificationUrl') });
  // Only an outside sign-in gets a token at once; a shopper with a password has to log in after
  // registering.
  return { UserProfile: userProfile(account), ...(thirdParty && newToken(account, state, now)) };
};

const update: Handler = (request, state) => {
  const account = signedIn(request, state);
  const profile = at(request.root, 'UserProfile');
  // An empty or missing address keeps the present one, as an account without an address could not
  // be found again.
  const email = textAt(profile, 'EmailAddresses.EmailAddress.@EmailAddress') || account.email;
  const holder = accountOf(email, state);
  // Compared by identity, so a shopper may send the own address again, also in other capitals.
  if (holder && holder !== account) throw new Refusal('500', 'There is already an account with this email address');
  // Has to be read before Object.assign changes the address, since the old key and the tokens are
  // found by it.
  const before = account.email.toLowerCase();
  // What is named without a text is erased, but for the address to sign in with.
  const changed = (path: string, before?: string) => (at(profile, path) === undefined ? before : textAt(profile, path));
  Object.assign(account, {
    email,
    firstName: changed('@FirstName', account.firstName),
    lastName: changed('@LastName', account.lastName),
    phone: changed('PhoneNumbers.PhoneNumber.@PhoneNumber', account.phone),
  });
  // Deleting comes before storing: with an unchanged address both keys are the same, and the other
  // order would remove the account.
  delete state.accounts[before];
  state.accounts[email.toLowerCase()] = account;
  // Tokens already issued follow the new address, so the shopper stays signed in.
  for (const token of Object.values(state.tokens)) if (token.email === before) token.email = email.toLowerCase();
  return { UserProfile: userProfile(account) };
};

const resetKey = 'krd';

const forgotPassword: Handler = ({ root }, state) => {
  const account = accountOf(textAt(root, '@EmailAddress'), state);
  if (!account) throw new Refusal('500', 'Unknown email address');
  const page = textAt(root, '@VerificationUrl');
  // The key is appended with `&` if the page already has a query and with `?` if not. It must stay
  // at the end of the link, where resetPassword looks for it.
  const link = `${page}${page.includes('?') ? '&' : '?'}${resetKey}=reset-${++state.serial}`;
  state.mails.push({ to: account.email, subject: 'Reset your password', link });
  return '';
};

const resetPassword: Handler = ({ root }, state) => {
  const key = textAt(root, '@ResetKey');
  // An empty key is turned away first, and a used mail no longer counts. The parameter name is
  // part of the comparison, so the end of a key alone does not match.
  const mail = state.mails.find(({ link, used }) => key && !used && link.endsWith(`${resetKey}=${key}`));
  const account = mail && accountOf(mail.to, state);
  if (!mail || !account) throw new Refusal('500', 'Unknown or used reset key');
  account.password = textAt(root, '@NewPassword');
  // The mail stays in the list and is only marked, which makes its key good for one reset.
  mail.used = true;
  return '';
};

const link: Handler = (request, state) => {
  const account = signedIn(request, state);
  const id = textAt(request.root, 'ThirdPartyCredentials.@ThirdPartyId');
  // The Set drops duplicates, so linking the same id twice changes nothing.
  account.thirdParty = [...new Set([...account.thirdParty, id])];
  return '';
};

/** The service takes only callers that name a service account, whichever it is. */
const forServiceAccounts =
  (handler: Handler): Handler =>
  (request, state) => {
    const token = at(request.soap?.header, 'Security.UsernameToken');
    // The text lies under `$` when the element has attributes, as in `<wsse:Password
    // Type="text">`, and directly on the element otherwise.
    const password = textAt(token, 'Password.$') || textAt(token, 'Password');
    if (textAt(token, 'Username') && password) return handler(request, state);
    request.problems.push('No service account in the envelope');
    const fault = { 'soap:Fault': { faultcode: 'soap:Client', faultstring: 'Security token is missing' } };
    // A complete Reply with its own status and envelope, because this answer is a SOAP fault and
    // not the named response of the route.
    return new Reply({ status: 500, type: 'text/xml; charset=utf-8', body: writeEnvelope(fault) });
  };

const soapRoute = (stem: string, handler: Handler, response = `${stem}Response`): Route => ({
  call: `${stem}Request`,
  soap: true,
  response,
  handle: forServiceAccounts(handler),
});

export const profileRoutes: readonly Route[] = [
  soapRoute('Login', logIn),
  soapRoute('RegisterProfile', register, 'UserProfileResponse'),
  soapRoute(
    'GetUserProfile',
    (request, state) => ({ UserProfile: userProfile(signedIn(request, state)) }),
    'UserProfileResponse',
  ),
  soapRoute('UpdateProfile', update, 'UserProfileResponse'),
  soapRoute('GetOrders', (request, state) => {
    const { orders } = signedIn(request, state);
    // A number without a stored order is skipped and does not fail the whole history.
    const booked = orders.flatMap((number) => state.orders[number] ?? []);
    const records = booked.map((order) => profileOrder(order, state, request.host, request.now));
    return records.length ? { Orders: { Order: records } } : '';
  }),
  soapRoute('ForgotPassword', forgotPassword),
  soapRoute('ResetPassword', resetPassword),
  soapRoute('LinkThirdPartyAccount', link),
];
