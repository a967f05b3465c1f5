import type { Ticket } from './bookings';
import type { Term } from './orderItems';
import type { Id, OneOrMany, ServiceDateTime } from './values';

/* The shopper's account. Its service speaks XML, so that numbers and truth values arrive as texts. */

export type UserProfile = {
  '@FirstName'?: string;
  '@LastName'?: string;
  EmailAddresses?: { EmailAddress?: EmailAddress[] };
  PhoneNumbers?: { PhoneNumber?: PhoneNumber[] };
  PaymentOptions?: { PaymentOption?: StoredCard[] };
};

/** Its type is "USERNAME" for the one to sign in with. */
export type EmailAddress = { '@EmailAddress'?: string; '@Type'?: string };

export type PhoneNumber = { '@PhoneNumber'?: string; '@Type'?: string };

export type StoredCard = {
  '@Id'?: string;
  '@IsDefault'?: string;
  BillingInfo?: {
    '@FirstName'?: string;
    '@LastName'?: string;
    Address?: { '@PostalCode'?: string; '@CountryCode'?: string }[];
  };
  AccountInfo?: {
    /** Masked: "****-****-****-1111". */
    '@AccountNumber'?: string;
    '@ExpirationMonth'?: string;
    '@ExpirationYear'?: string;
  };
};

/** An order of the shopper's history. */
export type ProfileOrder = {
  '@Id'?: string;
  '@ConfirmationNumber'?: string;
  '@OrderDate'?: ServiceDateTime;
  '@Total'?: Id;
  Status?: { '@StatusCode'?: string };
  OrderItems?: { OrderItem?: OneOrMany<ProfileOrderItem> };
};

export type ProfileOrderItem = {
  '@Id'?: string;
  ProductInfo?: {
    '@ProductId'?: string;
    /** A product type in any letter case. */
    '@ProductType'?: string;
    /** May hold HTML entities. */
    '@ProductName'?: string;
    '@EventDate'?: ServiceDateTime;
    '@EventEndDate'?: ServiceDateTime;
  };
  TicketingInfo?: { Tickets?: { Ticket?: Ticket[] } };
  /** An element without attributes is a plain text. */
  CancellationInfo?: { Terms?: { Term?: OneOrMany<Term | string> } };
};
