import { urls } from '@/api/service.urls';

/** The page to which the mail leads. It belongs to the web site for phones, and leads back into the app. */
export const verificationLink = (page: string = urls().PASSWORD_VERIFICATION_URL): string => {
  const address = page.slice(Math.max(page.toLowerCase().lastIndexOf('https://'), 0));
  // The servers of the app are named after its systems. Nothing is replaced after the first "android".
  const mobile = address.replace(/^.*?android|^.*$/, (start) => start.replace(/ios|android/g, 'm'));
  return `${mobile}?redirect=ardenza://&`;
};
