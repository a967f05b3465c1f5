import { envInfo } from '@/core/environment/envInfo';
import { decodeEntities } from '@/platform/htmlEntities';
import { removeTags } from '@/shop/search/requestSearchResults/search.text';

const OWN_SCHEME = /^(https?|data):/i;
/** Named ones and hexadecimal ones; the services don't mean "&#39;" and its like to be decoded. */
const ENTITY = /&(?:[a-z]+|#x[\da-f]+);/gi;
const TAG = /<[^>]*>/g;
/** A non-breaking space, also one that the service has read in the wrong encoding. */
const HARD_SPACE = /\u00c2\u00a0|&nbsp;/g;

/** The services often name pictures by their path alone: it lies on the server that the app now talks to. */
export const urlWithDomain = <Address>(address: Address): Address | string => {
  if (typeof address !== 'string' || !address || OWN_SCHEME.test(address)) return address;
  return `${envInfo.protocol}://${envInfo.host ?? ''}${address}`;
};

/** What screens show of a text of the services. Its markup may itself be written in entities. */
export const removeHTMLEntities = (text?: string | null): string =>
  // Nearly all texts have none. The table of entities is large: it is read when the first one comes.
  text && /[&<]/.test(text) ? removeTags(text.replace(ENTITY, (entity) => decodeEntities(entity))) : (text ?? '');

/** The words between the tags. A text that is nothing but tags comes back whole. */
export const stripTags = (text?: string | null): string =>
  (text ?? '').replace(TAG, '').replace(HARD_SPACE, ' ') || (text ?? '');
