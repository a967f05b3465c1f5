/** The build settings are read as the modules load. */
const load = (sandbox: string | undefined, response: (url: string) => Promise<Response>) => {
  Object.assign(globalThis, { __BUILD_CONFIG__: { SANDBOX_ORIGIN: sandbox }, fetch: response });
  jest.resetModules();
  return jest.requireActual<typeof import('./fetch')>('./fetch');
};

const respondFrom = (url: string) =>
  Promise.resolve(Object.defineProperty(new Response(url), 'url', { value: url, configurable: true }));

test('with a sandbox, requests go there, and responses name the address that they stand for', async () => {
  const { fetch, networkUrl } = load('http://localhost:8090', respondFrom);
  const response = await fetch('https://api.example.com/search?a=1');
  expect(await response.text()).toBe('http://localhost:8090/api.example.com/search?a=1');
  expect(response.url).toBe('https://api.example.com/search?a=1');
  expect(networkUrl('data:image/png;base64,AA')).toBe('data:image/png;base64,AA');
});

test('a response that was led away from the sandbox keeps its address', async () => {
  const { fetch } = load('http://localhost:8090', () => respondFrom('http://elsewhere/api.example.com/a'));
  expect((await fetch('https://api.example.com/a')).url).toBe('http://elsewhere/api.example.com/a');
});

const cause = new TypeError('fetch failed: connection refused');

test.each([
  ['without a response', () => Promise.reject(cause)],
  ['whose response breaks off', async () => new Response(new ReadableStream({ pull: (body) => body.error(cause) }))],
  ['on a stalled connection', () => new Promise<Response>(() => {})],
  ['whose response stalls', async () => new Response(new ReadableStream())],
])('a request fails with the same words on every platform: one %s', async (_, respond) => {
  const { fetch } = load(undefined, respond);
  await expect(fetch('https://api.example.com/a', { timeoutMs: 50 })).rejects.toThrow('Failed to fetch');
});

test('a request that was aborted fails with the reason of its caller', async () => {
  const { fetch } = load(undefined, () => new Promise(() => {}));
  const caller = new AbortController();
  const request = fetch('https://api.example.com/a', { signal: caller.signal });
  caller.abort(new Error('Left'));
  await expect(request).rejects.toThrow('Left');
});
