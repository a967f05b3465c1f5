/*
 * The records of the seller's service, as the client hands them on, are described in this folder. The service may leave
 * out any field and send more than is named here. Keys that begin with "@" are attributes, "$" is an element's text.
 *
 * These are type aliases, not interfaces, so that a record also passes as `Record<string, unknown>`.
 */

/** The service sends ids as numbers and as texts. Compare them as text where two sources meet. */
export type Id = number | string;

/** The city's wall clock, without a zone: "2020-03-05T19:30:00". Read it with `orbelDateFromServerString`. */
export type ServiceDateTime = string;

/** XML that became JSON has no list where an element stands alone. */
export type OneOrMany<Value> = Value | Value[];

export type Address = {
  Address1?: string;
  Address2?: string;
  City?: string;
  State?: string;
  PostalCode?: string;
  CountryCode?: string;
  Latitude?: number;
  Longitude?: number;
};
