import { sandboxOrigin } from './settings';
import { MILLIS_IN } from './util/time';

const SECURE = /^https:\/\//i;

/** The setting "/" stands for the origin of the page. */
const sandbox = sandboxOrigin === '/' ? globalThis.location?.origin : sandboxOrigin;

/**
 * The address that is really requested: with a sandbox, https://HOST/PATH becomes SANDBOX/HOST/PATH. What loads a
 * picture, a video or a page without `fetch` needs this for itself.
 */
export const networkUrl = (url: string): string => (sandbox ? url.replace(SECURE, `${sandbox}/`) : url);

/** How long the service may take for a response with its whole body. */
const TIMEOUT = MILLIS_IN.m;

export interface FetchOptions extends RequestInit {
  timeoutMs?: number;
}

/**
 * The platform's HTTP call, which gives a response once its body has been read. A request that gets no response, only a
 * part of one, or none in time, always fails with "Failed to fetch", as each platform words it differently and readers
 * look for this text; one that its caller aborted keeps the caller's reason.
 */
export const fetch = (url: string, { timeoutMs, signal, ...options }: FetchOptions = {}): Promise<Response> =>
  inTime((aborted) => load(url, { ...options, signal: aborted }), timeoutMs, signal);

/** A picture as a `data:` address, for what must be there without a network. */
export const fetchPicture = (url: string): Promise<string> => inTime((signal) => loadPicture(url, signal));

/** For all that waits for a network. Whatever goes wrong, it says "Failed to fetch". */
export const inTime = async <Result>(
  run: (signal: AbortSignal) => Promise<Result>,
  timeoutMs: number = TIMEOUT,
  signal?: AbortSignal | null,
): Promise<Result> => {
  const controller = new AbortController();
  let abort = () => {};
  // Not every platform ends the reading of a body that is aborted.
  const aborted = new Promise<never>((_, reject) => {
    abort = () => {
      reject(signal?.reason ?? new Error('Aborted'));
      controller.abort();
    };
  });
  const timer = setTimeout(abort, timeoutMs);
  signal?.addEventListener('abort', abort);
  if (signal?.aborted) abort();
  try {
    return await Promise.race([run(controller.signal), aborted]);
  } catch (cause) {
    if (signal?.aborted) throw cause;
    throw new Error('Failed to fetch', { cause });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
};

const loadPicture = async (url: string, signal: AbortSignal): Promise<string> => {
  const response = await globalThis.fetch(networkUrl(url), { signal });
  const [type = ''] = (response.headers.get('Content-Type') ?? '').split(';');
  // The network of a hotel or a theater may respond with a page of its own.
  if (!response.ok || !type.startsWith('image/')) throw new Error(`No picture: ${response.status} ${type}`);
  let bytes = '';
  for (const byte of new Uint8Array(await response.arrayBuffer())) bytes += String.fromCharCode(byte);
  return `data:${type};base64,${btoa(bytes)}`;
};

const load = async (url: string, options: RequestInit): Promise<Response> => {
  const response = await globalThis.fetch(networkUrl(url), options);
  const text = await response.text();
  return Object.defineProperties(response, {
    url: { value: logicalUrl(response.url) },
    text: { value: async () => text },
    json: { value: async () => JSON.parse(text) },
  });
};

/** The address for which a response of the sandbox stands. */
const logicalUrl = (url: string): string =>
  sandbox && url.startsWith(`${sandbox}/`) ? `https://${url.slice(sandbox.length + 1)}` : url;
