/** "tom-anns-show" for "Tom & Ann's Show", as addresses of products end. */
export const encodeProductName = (name = ''): string =>
  name.toLowerCase().replace(/\s/g, '-').replace('&', '').replaceAll('--', '-').replaceAll("'", '');

/** Leaves "2 < 3" and all entities. Screens use `removeHTMLEntities` of `ui/htmlText`. */
export const removeTags = (text: string): string => text.replace(/<\/?[a-z!][^>]*>/gi, '');
