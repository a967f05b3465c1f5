/** Escapes what an address may not hold, and leaves what is escaped already: map addresses come with plain names. */
export const escapeAddress = (address: string): string => encodeURI(address).replace(/%25(?=[0-9A-F]{2})/gi, '%');

export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);
