/** The build settings are read as the modules load. */
const load = (sandbox: string | undefined, response: (url: string) => Promise<Response>) => {
  Object.assign(globalThis, { __BUILD_CONFIG__: { SANDBOX_ORIGIN: sandbox }, fetch: response });
  jest.resetModules();
  return jest.requireActual<typeof import('./fetch')>('./fetch');
};

const answerFrom = (url: string) =>
  Promise.resolve(Object.defineProperty(new Response(url), 'url', { value: url, configurable: true }));

test('with a sandbox, services are asked there and answer under their own address', async () => {
  const { fetch, networkUrl } = load('http://localhost:8090', answerFrom);
  const response = await fetch('https://api.example.com/search?a=1');
  expect(await response.text()).toBe('http://localhost:8090/api.example.com/search?a=1');
  expect(response.url).toBe('https://api.example.com/search?a=1');
  expect(networkUrl('data:image/png;base64,AA')).toBe('data:image/png;base64,AA');
});

test('a response that was led away from the sandbox keeps its address', async () => {
  const { fetch } = load('http://localhost:8090', () => answerFrom('http://elsewhere/api.example.com/a'));
  expect((await fetch('https://api.example.com/a')).url).toBe('http://elsewhere/api.example.com/a');
});

test('a request without a response fails with the same words on every platform', async () => {
  const cause = new TypeError('fetch failed: connection refused');
  const { fetch } = load(undefined, () => Promise.reject(cause));
  await expect(fetch('https://api.example.com/a')).rejects.toMatchObject({ message: 'Failed to fetch', cause });
});

test('so does one whose answer breaks off on its way', async () => {
  const broken = new ReadableStream({ pull: (body) => body.error(new TypeError('terminated')) });
  const { fetch } = load(undefined, () => Promise.resolve(new Response(broken)));
  await expect((await fetch('https://api.example.com/a')).json()).rejects.toThrow('Failed to fetch');
});

test('a request that was broken off fails with the reason of its caller', async () => {
  const { fetch } = load(undefined, () => Promise.reject(new Error('Aborted')));
  await expect(fetch('https://api.example.com/a', { signal: AbortSignal.abort() })).rejects.toThrow('Aborted');
});
