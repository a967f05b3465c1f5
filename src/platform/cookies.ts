/** Adds a cookie to one request. The phone's own cookie store stays out of it, so that it cannot replace the header. */
export const withCookie = (request: RequestInit, name: string, value: string): RequestInit => ({
  ...request,
  credentials: 'omit',
  headers: { ...request.headers, Cookie: `${name}=${encodeURIComponent(value)}` },
});
