/** What a JSON Web Token says. Its signature is not checked: it is for reading one's own sign-in, never for trusting one. */
export const jwtClaims = (token: string): Record<string, unknown> => {
  const [, payload = ''] = token.split('.');
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
  return JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0))));
};
