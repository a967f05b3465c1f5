import { buildConfig } from '@/platform/buildConfig';

const { origin, controls } = sandbox;

const ClientInfo = { Tags: { Tag: [{ Key: 'session_id', Value: '3f9a77' }] } };
const CatalogRequest = { ClientInfo, ProductsCriteria: [{ ProductCriteria: { '@ProductId': '101' } }] };

const call = (name: string, body: object = {}) =>
  fetch(`${origin}/api.example.com/v1/${name}`, { method: 'POST', body: JSON.stringify(body) });
const readCatalog = () => call('requestCatalog', { CatalogRequest });

test('the app is told where the sandbox listens before its modules load', () => {
  expect(buildConfig.SANDBOX_ORIGIN).toBe(origin);
});

test.each([
  ['an unknown call', 404, 'requestNothing', {}],
  ['a wrong root record', 400, 'requestCatalog', { SearchRequest: CatalogRequest }],
  ['a missing field', 400, 'requestCatalog', { CatalogRequest: { ClientInfo } }],
  ['a missing session id', 400, 'requestCatalog', { CatalogRequest: { ...CatalogRequest, ClientInfo: {} } }],
])('%s is refused, and its log entry says why', async (_, status, name, body) => {
  const response = await call(name, body);
  expect(response.status).toBe(status);
  expect(await response.json()).toEqual({ Error: [{ '@Code': '400', $: expect.any(String) }] });
  expect(controls.requests(name)).toMatchObject([{ host: 'api.example.com', status, problem: expect.any(String) }]);
  controls.reset();
});

test.each([
  ['an error page', { raw: '<html>', status: 502 }, 502, '<html>'],
  ['a bad status', { status: 500 }, 500, '{"Error":[{"@Code":"400","$":"Out of order"}]}'],
  [
    'a refusal',
    { errors: [{ code: '020', text: 'Declined' }] },
    200,
    '{"CatalogResponse":{"Errors":{"Error":[{"@Code":"020","$":"Declined"}]}}}',
  ],
])('a fault responds with %s once, after the calls that it lets pass', async (_, fault, status, text) => {
  controls.addFault({ call: 'requestCatalog', skip: 1, ...fault });
  expect((await readCatalog()).status).toBe(200);
  const faulty = await readCatalog();
  expect([faulty.status, await faulty.text()]).toEqual([status, text]);
  expect((await readCatalog()).status).toBe(200);
});

test.each([
  ['before the work is done', { hangUp: true }, 0],
  ['afterwards', { loseResponse: true }, 1],
])('a fault can break the connection %s', async (_, fault, carts) => {
  controls.addFault({ call: 'requestCreateOrder', ...fault });
  await expect(call('requestCreateOrder', { CreateOrderRequest: { ClientInfo } })).rejects.toThrow('fetch failed');
  expect(Object.keys(Object(controls.read(['carts'])))).toHaveLength(carts);
});

test('a late response says what was true when it was asked for, and does not hold up later ones', async () => {
  const respond = controls.holdBack({ call: 'requestCatalog' });
  const order: string[] = [];
  const read = async (name: string) => {
    const { CatalogResponse } = await (await readCatalog()).json();
    order.push(`${name}: ${CatalogResponse.ProductTypes.ProductType[0].Products.Product[0].Name}`);
  };
  const late = read('late');
  while (!controls.requests().length) await new Promise(setImmediate);
  controls.change(['products', 101, 'name'], 'Paper Moon');
  await read('next');
  respond();
  await late;
  expect(order).toEqual(['next: Paper Moon', 'late: Paper Comet']);
});

test('the clock can be set to a time of the city, and dates every response', async () => {
  controls.setClock({ cityTime: '2027-07-01T10:00:00', frozen: true });
  expect((await readCatalog()).headers.get('Date')).toBe('Thu, 01 Jul 2027 17:00:00 GMT');
});

test('only pages of this machine may read responses from another origin', async () => {
  const allowed = async (from: string) => {
    const { headers } = await fetch(`${origin}/_sandbox/requests`, { headers: { Origin: from } });
    return headers.get('Access-Control-Allow-Origin');
  };
  expect(await allowed('http://localhost:8081')).toBe('http://localhost:8081');
  expect(await allowed('https://localhost.example.com')).toBeNull();
});
