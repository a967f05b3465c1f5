import { liveHost } from '@/core/settings';

/**
 * The web page that the app stands for where a service asks for one: return addresses of payments, cookie domains.
 * It is a record only: setting `href` opens nothing, and the browser's own location is never touched.
 */
export const pageLocation = {
  protocol: 'https:',
  host: liveHost,
  hostname: liveHost,
  origin: `https://${liveHost}`,
  pathname: '/',
  search: '',
  href: `https://${liveHost}/`,
};
