/** "a=1&b=x%20y" from a record. Members without a value are left out; with `raw`, nothing is encoded. */
export const queryParams = (pairs: object, raw = false): string => {
  const encode = raw ? String : encodeURIComponent;
  return Object.entries(pairs)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encode(name)}=${encode(String(value))}`)
    .join('&');
};
