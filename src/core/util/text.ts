import { decodeEntities } from '@/platform/htmlEntities';

/** "SHOW" becomes "Show". What is not a text becomes the empty text. */
export const uppercaseFirst = (value: unknown): string =>
  typeof value === 'string' ? value.charAt(0).toUpperCase() + value.slice(1).toLowerCase() : '';

/** "Room" for 1, "Rooms" for all other counts */
export const plural = (count: number, noun: string): string => (count === 1 ? noun : `${noun}s`);

/** "1 Room", "2 Rooms" */
export const counted = (count: number, noun: string): string => `${count} ${plural(count, noun)}`;

const MARKUP = /<!--.*?-->|<[a-z/!?](?:"[^"]*"|'[^']*'|[^"'>])*>/gis;

/** The words of a piece of HTML, its character references decoded. Screens use `removeHTMLEntities` of `ui/htmlText`. */
export const removeHTMLFromString = (markup: string): string => decodeEntities(markup.replace(MARKUP, ''));

/** Cuts a text that is longer than `length`; the ending comes on top. @public */
export const trunc = <Text extends string | null | undefined>(text: Text, length: number, ending = '...') =>
  text && text.length > length ? text.slice(0, length) + ending : text;

/** "Room Type" becomes "roomType": the key under which a detail of a product is kept. */
export const camelize = <Text extends string | null | undefined>(text: Text) =>
  text &&
  text
    .replace(/^\w|[A-Z]|\b\w/g, (letter, index) => (index === 0 ? letter.toLowerCase() : letter.toUpperCase()))
    .replace(/\s+/g, '');

export const removeNonDigits = (text: string): string => text.replace(/[^0-9]/g, '');

/** A short number for a text, to tell long keys apart. Not for secrets. */
export const hash = (text = ''): number => {
  let folded = 0;
  for (let i = 0; i < text.length; i++) folded = (Math.imul(31, folded) + text.charCodeAt(i)) | 0;
  return Math.abs(folded);
};
