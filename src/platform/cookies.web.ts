/**
 * Scripts in a browser may not set the header, so the page's cookie travels with the request: also to another port of the
 * same host, where the sandbox listens during development.
 */
export const withCookie = (request: RequestInit, name: string, value: string): RequestInit => {
  document.cookie = `${name}=${encodeURIComponent(value)}; path=/; SameSite=Strict`;
  return { ...request, credentials: 'include' };
};
