import type { ActionError } from '@/core/actionKit';
import { fetch } from '@/core/fetch';
import { objectWalker } from '@/core/util/object.walker';
import { queryParams } from '@/core/util/queryParams';
import { MILLIS_IN } from '@/core/util/time';
import { parseQSQualifications } from '../api.queryQualifications';
import { makeClientInfoNode } from '../requestNodes';
import { urls } from '../service.urls';
import { getClientContext } from '../session.cookies';
import { ORDER_BY_PHONE } from '../transforms/errors';
import { transformOrderResponse } from '../transforms/order';
import type { ErrorRecord, WithErrors } from '../types/errors';
import type { OrderItem } from '../types/orderItems';
import type { BillingInfo, BookingResponse, Order, Payments, SkuQuantity } from '../types/orders';
import type { Id } from '../types/values';
import {
  _checkApiResponseForErrors,
  _checkForValidResponse,
  getJson,
  postForRecord,
  postJson,
  postOptions,
  qualifierText,
  readJson,
  requireResponse,
  send,
} from './core';

/*
 * From the cart to the booked order. Bodies hold names and card numbers: never log one.
 */

type OrderResponse = WithErrors & { Order?: Order };

/** A response without an order confirms nothing. */
const orderIn = (response?: OrderResponse, extraFields?: object): Order =>
  _checkApiResponseForErrors(response, extraFields)?.Order ?? requireResponse(undefined, extraFields);

// The cart

/** Fills the cart, or a new one without an id, with ticket types in their quantities. */
export const createOrder = async ({
  cartId,
  skuQuantities,
  promoCode,
}: {
  cartId?: string | null;
  skuQuantities?: readonly SkuQuantity[];
  promoCode?: string;
}): Promise<Order> => {
  if (!skuQuantities) {
    throw Object.assign(new Error('Missing proper sku and quantity data'), { skuQuantities, cartId });
  }
  return _createOrder({ cartId, orderItems: skuQuantities.map(inQuantity), promoCode });
};

const inQuantity = ({ sku, qty }: SkuQuantity): OrderItem => {
  const [first, ...others] = sku.Availability ?? [];
  return first ? { ...sku, Availability: [{ ...first, Quantity: qty }, ...others] } : sku;
};

interface CartContent {
  cartId?: string | null;
  /** The whole of it: what is missing leaves the cart. */
  orderItems: readonly OrderItem[];
  promoCode?: string;
}

export const _createOrder = async ({ cartId, orderItems, promoCode }: CartContent): Promise<Order> => {
  const url = urls().REQUEST_CREATE_ORDER;
  const body = {
    CreateOrderRequest: {
      '@CartId': cartId || undefined,
      ...makeClientInfoNode(),
      OrderItems: orderItems.length > 0 ? { OrderItem: orderItems } : undefined,
      PromoCodes: promoCode ? { PromoCode: [{ '@Code': promoCode }] } : undefined,
    },
  };
  const failure = `Something went wrong while creating order: ${url}`;
  const response = await postJson<{ CreateOrderResponse?: OrderResponse }>(
    url + qualifierText(),
    body,
    undefined,
    failure,
  );
  return transformOrderResponse(orderIn(response.CreateOrderResponse));
};

export const createOrderWithExistingItems = _createOrder;

/**
 * The cart as the service holds it. Changed prices are errors too: the thrown error has the cart with the new ones as
 * its `newCart`.
 */
export const loadCart = async (cartId?: string | null, skipHttpCache = true): Promise<Order> => {
  if (!cartId) return { '@CartId': null, OrderItems: null };
  const clientContext = getClientContext();
  const query = {
    ...parseQSQualifications(qualifierText()),
    CartId: cartId,
    v: skipHttpCache ? Date.now() : undefined,
    client_tag: clientContext && `context_variant:${clientContext}`,
  };
  const url = `${urls().REQUEST_ORDER}?${queryParams(query, true)}`;
  const { GetOrderResponse: response } = await getJson<{ GetOrderResponse?: OrderResponse }>(url);
  const newCart = transformOrderResponse(response?.Order);
  orderIn(response, { newCart });
  return newCart;
};

/** The part of the cart that the service wants back. */
export const _buildOrderObject = ({ '@CartId': cartId, PromoCodes, OrderItems, Fees, Total }: Order): Order => ({
  '@CartId': cartId,
  PromoCodes: PromoCodes && Object.keys(PromoCodes).length > 0 ? PromoCodes : undefined,
  OrderItems,
  Fees: Fees?.Fee?.length ? Fees : undefined,
  Total,
});

const requireItems = (cart: Order, purpose: string): void => {
  if (cart.OrderItems?.OrderItem?.length) return;
  throw new Error(`Missing data for ${purpose} order for cart id '${cart['@CartId']}'`);
};

export interface ValidationOptions {
  shouldValidateBookingDetails?: boolean;
  /** When it is off, errors are handed on with the order. */
  shouldValidateOrderResponse?: boolean;
}

export const validateOrder = async (
  cart: Order,
  { shouldValidateBookingDetails = true, shouldValidateOrderResponse = true }: ValidationOptions = {},
): Promise<Order> => {
  requireItems(cart, 'validating');
  const url = urls().REQUEST_ORDER_VALID + qualifierText();
  const { ValidateOrderResponse: response } = await postJson<{ ValidateOrderResponse?: OrderResponse }>(url, {
    ValidateOrderRequest: {
      '@ValidateItemBookingDetails': shouldValidateBookingDetails === false ? false : undefined,
      ...makeClientInfoNode(),
      Order: _buildOrderObject(cart),
    },
  });
  return shouldValidateOrderResponse || !response?.Order ? orderIn(response) : response.Order;
};

// Booking

export interface SignedInShopper {
  '@Status': 'LOGGED_IN';
  Identity: { '@IdentityToken'?: string };
}

const bookingFailed: ErrorRecord[] = [{ messageDef: { id: 'cart.general', defaultMessage: ORDER_BY_PHONE } }];

/** Books and pays. What comes back holds no whole card number and no card code. */
export const bookOrder = async (
  billingInfo: BillingInfo,
  payments: Payments | undefined,
  userProfileInfo: SignedInShopper | undefined,
  cart: Order,
  declinedOffers?: unknown,
): Promise<BookingResponse> => {
  requireItems(cart, 'booking');
  const paid = payments?.Payment?.length ? payments : undefined;
  const BookingRequest = {
    ...makeClientInfoNode(),
    UserProfileInfo: userProfileInfo,
    Order: _buildOrderObject(cart),
    BillingInfo: billingInfo,
    Payments: paid,
    DeclinedOffers: declinedOffers ?? undefined,
  };
  const { BookingResponse: received } = await requestBooking({ BookingRequest }).catch((error: unknown) => {
    throw Object.assign(Object(error), { errors: bookingFailed });
  });
  const number = received?.Order?.['@ConfirmationNumber'];
  if (!number) _checkApiResponseForErrors(received);
  // With errors beside the number, it has to be asked whether the order is booked, as without a response.
  const response = requireResponse(number && !received?.Errors ? received : undefined, { errors: bookingFailed });
  // It is paid for, however odd the response: all screens that show the cart read this list.
  const { OrderItems: items } = response.Order ?? {};
  if (items) items.OrderItem = [items.OrderItem || []].flat();
  if (!paid) response.Payments = payments;
  if (response.Payments) cutCardNumbers(response.Payments);
  return response;
};

/** Cards and suppliers take their time, and a shopper who gives up too early may pay twice. */
const BOOKING_TIMEOUT = 2 * MILLIS_IN.m;

const requestBooking = async (body: object): Promise<{ BookingResponse?: BookingResponse }> => {
  const options = { ...postOptions(body), timeoutMs: BOOKING_TIMEOUT };
  return readJson(await send(urls().REQUEST_BOOKING + qualifierText(), options));
};

const cutCardNumbers = (payments: Payments): void => {
  objectWalker(payments, {
    leaf: (name, { parent, value }) => {
      if (name === 'CCNumber') Object.assign(parent, { [name]: String(value).slice(-4) });
      if (name === 'CVN') Reflect.deleteProperty(parent, name);
    },
  });
};

// Ways to pay

export type PayPalToken = WithErrors & { PaymentToken?: string; PayPalUrl?: string };

export const requestPayPalToken = async ({
  BuyerEmail,
  Amount,
  ReturnUrl,
  CancelUrl,
}: {
  BuyerEmail?: string;
  Amount?: number;
  ReturnUrl?: string;
  CancelUrl?: string;
}): Promise<PayPalToken> => {
  if (!BuyerEmail || !Amount || !ReturnUrl || !CancelUrl) throw new Error('Required PayPal fields are missing.');
  const request = postForRecord<PayPalToken>(urls().REQUEST_PAYPAL_TOKEN, 'PayPalPaymentTokenResponse', {
    PayPalPaymentTokenRequest: { BuyerEmail, Payment: { Type: 'TOTAL', Amount }, ReturnUrl, CancelUrl },
  });
  const response = await request.catch((error: ActionError) => {
    throw Object.assign(error, { errors: error.errors || [payPalFailed(error.httpResponseCode)] });
  });
  return requireResponse(response);
};

const payPalFailed = (status: Id = 'none'): ErrorRecord => ({
  code: status,
  messageDef: {
    id: 'api-paypal-token-error',
    defaultMessage: `We're sorry but there has been an error communicating with PayPal. Please select an alternate payment method.<br/><br/>(Token request error code: ${status})`,
  },
  systemMessage: `Response code: ${status}`,
});

/** For the payment sheets of the phone. */
export const requestPaymentToken = async (): Promise<string | undefined> => {
  // Not by `getJson`, which logs failures: the payment sheet tells the shopper of them.
  const response = await _checkForValidResponse(await fetch(urls().REQUEST_PAYMENT_TOKEN));
  const body = await readJson<{ PaymentTokenResponse?: WithErrors & { Token?: string } }>(response);
  return requireResponse(body.PaymentTokenResponse).Token;
};

export type GiftCardInfo = WithErrors & { GiftCard?: { Number?: string; Balance?: number } };

export const requestGiftCardInfo = async ({ GiftCardNumber }: { GiftCardNumber?: string }): Promise<GiftCardInfo> => {
  if (!GiftCardNumber) throw new Error('Required gift card number value is missing.');
  const response = await postForRecord<GiftCardInfo>(urls().REQUEST_GIFT_CARD_INFO, 'GiftCardInfoResponse', {
    GiftCardInfoRequest: { ...makeClientInfoNode(), GiftCardNumber },
  });
  return requireResponse(response);
};

/** The gift cards on sale, one SKU for each value. */
export type GiftCardCatalogue = {
  productId?: Id;
  productName?: string;
  skus?: { skuId?: Id; price?: number }[];
};

export const getGiftCards = (): Promise<GiftCardCatalogue> => getJson(urls().GIFT_CARDS);
