import { buildConfig } from '@/platform/buildConfig';

const SECURE = /^https:\/\//i;

/** Where a build for tests finds the sandbox; the setting "/" stands for the origin of the page. */
const sandbox = buildConfig.SANDBOX_ORIGIN === '/' ? globalThis.location?.origin : buildConfig.SANDBOX_ORIGIN;

/**
 * The address that is really asked for: with a sandbox, https://HOST/PATH becomes SANDBOX/HOST/PATH. What loads a
 * picture, a video or a page without `fetch` needs this for itself.
 */
export const networkUrl = (url: string): string => (sandbox ? url.replace(SECURE, `${sandbox}/`) : url);

/**
 * The platform's HTTP call. A request that gets no response, or only a part of one, always fails with "Failed to fetch", as
 * each platform words it differently and readers look for this text; one that its caller broke off keeps the caller's
 * reason.
 */
export const fetch = async (url: string, options?: RequestInit): Promise<Response> => {
  const failed = (cause: unknown): never => {
    if (options?.signal?.aborted) throw cause;
    throw new Error('Failed to fetch', { cause });
  };
  const response = await globalThis.fetch(networkUrl(url), options).catch(failed);
  const readText = response.text.bind(response);
  const text = () => readText().catch(failed);
  return Object.defineProperties(response, {
    url: { value: logicalUrl(response.url) },
    text: { value: text },
    json: { value: async () => JSON.parse(await text()) },
  });
};

/** A response of the sandbox tells the address that it stands for. */
const logicalUrl = (url: string): string =>
  sandbox && url.startsWith(`${sandbox}/`) ? `https://${url.slice(sandbox.length + 1)}` : url;
