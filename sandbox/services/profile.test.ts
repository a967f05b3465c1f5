/*
 * Drives the profile service over HTTP, with each request wrapped in a SOAP envelope and each
 * answer read by readEnvelope. `call` adds the service account to the header, and logIn supplies
 * the access token that further requests carry as an attribute. The clock and the mails are
 * reached through `controls`, as no request exposes them.
 */
import { at, list } from '../json';
import { readEnvelope } from '../soap';

const { origin, controls } = sandbox;

const account = '<wsse:Username>app</wsse:Username><wsse:Password Type="text">secret</wsse:Password>';

/**
 * An empty `token` leaves the UsernameToken element in place but without content, which is how the
 * last test gets its fault.
 */
const call = async (request: string, token = account) => {
  const response = await fetch(`${origin}/ws.example.com/site.app/services/api/userprofile/v1`, {
    method: 'POST',
    body:
      `<soapenv:Envelope xmlns:soapenv="s"><soapenv:Header><wsse:Security xmlns:wsse="w"><wsse:UsernameToken>${token}` +
      `</wsse:UsernameToken></wsse:Security></soapenv:Header><soapenv:Body>${request}</soapenv:Body></soapenv:Envelope>`,
  });
  return readEnvelope(await response.text());
};

const logIn = async (password: string) => {
  // The capital in the user name is deliberate use of the lookup, which ignores case.
  const credentials = `<UserCredentials Username="Ann@example.com" Password="${password}"/>`;
  return (await call(`<LoginRequest><Credentials>${credentials}</Credentials></LoginRequest>`)).body;
};

test('a shopper signs in, sees the history and changes the name; the token runs out', async () => {
  // toEqual allows nothing beside the error, so this also proves that a wrong password yields no
  // token.
  expect(await logIn('wrong')).toEqual({ Errors: { Error: { '@Code': '500', $: expect.any(String) } } });
  const { AccessToken } = await logIn('sandbox-pass-1');

  const { body: orders } = await call(`<GetOrdersRequest AccessToken="${AccessToken}"/>`);
  expect(orders).toMatchObject({
    Orders: { Order: expect.arrayContaining([expect.objectContaining({ Status: { '@StatusCode': 'CANCELLED' } })]) },
  });

  // The apostrophe and the ampersand travel escaped and must come back as plain characters.
  const profile = '<UserProfile FirstName="Anna" LastName="O&apos;Kafor &amp; Co"/>';
  await call(`<UpdateProfileRequest AccessToken="${AccessToken}">${profile}</UpdateProfileRequest>`);
  expect((await call(`<GetUserProfileRequest AccessToken="${AccessToken}"/>`)).body).toMatchObject({
    UserProfile: { '@FirstName': 'Anna', '@LastName': "O'Kafor & Co" },
  });

  // Moves the clock a whole day on, past the end of the token, which must then be refused without
  // any sign-out.
  controls.setClock({ offsetMs: 24 * 3_600_000 });
  expect((await call(`<GetUserProfileRequest AccessToken="${AccessToken}"/>`)).body).toHaveProperty('Errors');
});

test('the history is dated by the clock of the sandbox', async () => {
  controls.setClock({ cityTime: '2031-10-30T10:00:00' });
  const { AccessToken } = await logIn('sandbox-pass-1');
  const { body } = await call(`<GetOrdersRequest AccessToken="${AccessToken}"/>`);
  const show = list(at(body, 'Orders.Order')).find((order) => at(order, '@Id') === 'S00001');
  // The clock stands at 30 October, so this event lies five days ahead of it.
  expect(at(show, 'OrderItems.OrderItem.ProductInfo.@EventDate')).toBe('2031-11-04T19:30:00');
});

test('a forgotten password is replaced through the link in the mail, once', async () => {
  await call('<ForgotPasswordRequest EmailAddress="ann@example.com" VerificationUrl="https://example.com/reset"/>');
  const [mail] = controls.read(['mails']) as { link: string }[];
  // The key is taken from the `krd` parameter, the same that resetPassword looks for at the end of
  // the link.
  const key = new URL(mail?.link ?? '').searchParams.get('krd');
  const reset = (to: string) => call(`<ResetPasswordRequest ResetKey="${key}" NewPassword="${to}"/>`);
  await reset('Another-1');
  // The same key is sent again. The sign-in below shows that the second password was not stored
  // either.
  expect((await reset('Another-2')).body).toMatchObject({ Errors: { Error: { '@Code': '500' } } });
  expect(await logIn('Another-1')).toHaveProperty('AccessToken');
});

test('a second registration with the same email address is refused with one described error', async () => {
  const request = (email: string) =>
    '<RegisterProfileRequest><Credentials><UserCredentials Username="x" Password="y"/></Credentials><UserProfile FirstName="C">' +
    `<EmailAddresses><EmailAddress EmailAddress="${email}"/></EmailAddresses></UserProfile></RegisterProfileRequest>`;
  expect((await call(request('cy@example.com'))).body).toHaveProperty('UserProfile');
  // The same address in capitals. The exact comparison also demands that the error has a
  // `Description` and no text of its own, unlike other refusals.
  expect((await call(request('CY@example.com'))).body).toEqual({
    Errors: { Error: { '@Code': '500', Description: expect.any(String) } },
  });
});

test('a caller without a service account gets a fault', async () => {
  expect(await call('<GetOrdersRequest/>', '')).toMatchObject({ call: 'Fault' });
  controls.reset();
});
