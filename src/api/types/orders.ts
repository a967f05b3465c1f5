import type { WithErrors } from './errors';
import type { OrderItem } from './orderItems';
import type { Id, ServiceDateTime } from './values';

/** A ticket type and how many of it. */
export type SkuQuantity = { sku: OrderItem; qty?: number };

/** The cart, before and after it is booked. */
export type Order = WithErrors & {
  '@CartId'?: string | null;
  '@ConfirmationNumber'?: string;
  OrderItems?: { OrderItem?: OrderItem[] } | null;
  Fees?: { Fee?: { Name?: string; Amount?: number }[] };
  Total?: number;
  BalanceDue?: number;
  PromoCodes?: PromoCodes;
};

export type PromoCodes = {
  /** What the codes take off: below zero. */
  '@Value'?: number;
  PromoCode?: {
    '@Code'?: string;
    '@Name'?: string;
    '@Value'?: number;
    IsQualified?: boolean;
    UnqualifiedReason?: string;
    Details?: { Name?: string; BannerText?: string; MarketingDescription?: string };
  }[];
};

export type BookingResponse = WithErrors & {
  Order?: Order;
  BillingInfo?: BillingInfo;
  Payments?: Payments;
};

export type BillingInfo = {
  CustomerId?: Id;
  FirstName?: string;
  LastName?: string;
  Email?: string;
  PhoneNumber?: string;
  Address?: { City?: string; State?: string; PostalCode?: string; CountryCode?: string };
};

export type Payments = { Payment?: Payment[] };

/** Exactly one of the kinds is there. */
export type Payment = {
  PaymentDate?: ServiceDateTime;
  CreditCard?: PaymentMethod & {
    Type?: string;
    /** Its last four digits, once it comes back from a booking. */
    CCNumber?: string;
    CVN?: string;
    /** Of a card that the account holds; takes the place of the number. */
    StoredPaymentId?: Id;
    ExpirationMonth?: Id;
    ExpirationYear?: Id;
  };
  GiftCard?: PaymentMethod & { GiftCardNumber?: string };
  PayPal?: PaymentMethod;
  PayPalNonce?: PaymentMethod & { Nonce?: string };
  GooglePayNonce?: PaymentMethod & { Nonce?: string };
  ApplePayNonce?: PaymentMethod & { Nonce?: string };
  Cash?: PaymentMethod;
  AirlineCharge?: PaymentMethod;
  AirlineSeatCharge?: PaymentMethod;
  CompanyAccount?: PaymentMethod;
};

export type PaymentMethod = { ChargeAmount?: number; BillingInfo?: BillingInfo; [member: string]: unknown };
