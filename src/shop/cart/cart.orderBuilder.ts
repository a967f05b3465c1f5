import { PAYMENT_TYPES } from '@/api/api.constants';
import * as api from '@/api/dromethApi';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { OrderItem } from '@/api/types/orderItems';
import type { BillingInfo, Order, Payment } from '@/api/types/orders';
import { hasPast, orbelDateFromServerString } from '@/core/dates';
import { pageLocation } from '@/core/environment/pageLocation';
import type { FormState, FormValues } from '@/core/forms/forms.constants';
import { fieldText, typedText } from '@/core/forms/forms.selectors';
import { removeNonDigits } from '@/core/util/text';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import type { AccountState } from '@/shop/account/myAccount.types';
import type { CartState } from './cart.types';
import { PAYPAL_STATUS } from './paypalStatus';
import { createCartCloneForValidation } from './validationOrder';

export {
  addGuestValues,
  addWheelchairPreference,
  createCartCloneForValidation,
  createValidLimoOrderItem,
  populateSkuOptions,
} from './validationOrder';

/*
 * What the service gets of the cart and the checkout's forms. Scripts of experiments reach this whole module, so it
 * exports nothing else.
 */

export const { createOrder, createOrderWithExistingItems } = api;

export const loadOrder = (cartId: string | null | undefined): Promise<Order> => api.loadCart(cartId);

export const requestGiftCardInfo = (GiftCardNumber: string) => api.requestGiftCardInfo({ GiftCardNumber });

export const validateOrder = async (
  guestInfoForm: FormState,
  travelInsuranceForm: FormState,
  options: api.ValidationOptions | undefined,
  cart: CartState,
): Promise<Order> => {
  const sent = createCartCloneForValidation({ guestInfoForm, travelInsuranceForm, cart });
  return inOrderOf(sent, await api.validateOrder(sent, options));
};

/** The forms name travelers by the places of their lines, which the service may give back in another order. */
const inOrderOf = (sent: Order, checked: Order): Order => {
  const keys = sent.OrderItems?.OrderItem?.map(equivalencyKey) ?? [];
  const placeOf = (item: OrderItem) => keys.indexOf(equivalencyKey(item));
  const lines = checked.OrderItems?.OrderItem;
  if (!lines?.every((line) => keys.includes(equivalencyKey(line)))) return checked;
  return { ...checked, OrderItems: { OrderItem: [...lines].sort((a, b) => placeOf(a) - placeOf(b)) } };
};

/** What a payment sheet of the phone gives in place of a card. */
export interface NoncePayload {
  nonce?: string;
}

export const bookOrder = (
  { values }: FormState,
  cart: CartState,
  account: AccountState,
  noncePayload?: NoncePayload,
  declinedOffers?: unknown,
) => {
  const token = currentToken(account);
  const billingInfo = billingInfoOf(values);
  const { BalanceDue: due = 0 } = cart;
  const payment = due > 0 ? paymentOf({ values, cart, billingInfo, noncePayload, isSignedIn: Boolean(token) }) : [];
  const giftCards = Object.entries(cart.GiftCards ?? {}).flatMap(([GiftCardNumber, { Applied: ChargeAmount }]) =>
    ChargeAmount > 0 ? { GiftCard: { GiftCardNumber, ChargeAmount } } : [],
  );
  return api.bookOrder(
    billingInfo,
    { Payment: [...payment, ...giftCards] },
    token ? { '@Status': 'LOGGED_IN', Identity: { '@IdentityToken': token } } : undefined,
    cart,
    declinedOffers,
  );
};

/** The service refuses a token that has run out. Then the order is a guest's. */
const currentToken = ({ status, accessToken, accessTokenExpiration }: AccountState): string | undefined =>
  status === MY_ACCOUNT_STATUS.LOGGED_IN && !hasPast(orbelDateFromServerString(accessTokenExpiration))
    ? accessToken
    : undefined;

const billingInfoOf = (values: FormValues): BillingInfo => ({
  ...billingName(values),
  Address: { PostalCode: fieldText(values, 'ccPostalCode'), CountryCode: fieldText(values, 'ccCountry') },
  Email: typedText(values, 'email'),
  PhoneNumber: typedText(values, 'phone'),
});

const billingName = (values: FormValues) => {
  const name = { FirstName: typedText(values, 'ccFirstName') ?? '', LastName: typedText(values, 'ccLastName') ?? '' };
  if (name.FirstName || name.LastName) return name;
  const words = fieldText(values, 'ccFullName').split(/\s+/).filter(Boolean);
  const LastName = words.pop() ?? '';
  return { FirstName: words.join(' '), LastName };
};

/** What the gift cards leave to pay, in the way that the shopper has chosen. */
const paymentOf = ({
  values,
  cart: { BalanceDue: ChargeAmount, paymentType, PayPal },
  billingInfo,
  noncePayload,
  isSignedIn,
}: {
  values: FormValues;
  cart: CartState;
  billingInfo: BillingInfo;
  noncePayload?: NoncePayload;
  isSignedIn: boolean;
}): Payment[] => {
  const sheetPayment = { Nonce: noncePayload?.nonce, ChargeAmount };
  switch (paymentType) {
    case PAYMENT_TYPES.CREDIT_CARD:
      return [{ CreditCard: { BillingInfo: billingInfo, ...cardOf(values, isSignedIn), ChargeAmount } }];
    case PAYMENT_TYPES.PAYPAL:
      return [{ PayPal: { BillingInfo: billingInfo, PaymentToken: PayPal?.PaymentToken, ChargeAmount } }];
    case PAYMENT_TYPES.APPLE_PAY:
      return [{ ApplePayNonce: sheetPayment }];
    case PAYMENT_TYPES.GOOGLE_PAY:
      return [{ GooglePayNonce: sheetPayment }];
    case PAYMENT_TYPES.PAYPAL_BRAINTREE:
      return [{ PayPalNonce: sheetPayment }];
  }
};

const cardOf = (values: FormValues, isSignedIn: boolean) => {
  const storedId = isSignedIn ? fieldText(values, 'selectedStoredPaymentOption') : '';
  const month = typedText(values, 'ccExpMo');
  return {
    ...(storedId && storedId !== '0'
      ? { StoredPaymentId: storedId }
      : { CCNumber: removeNonDigits(fieldText(values, 'ccNumber')) }),
    // The form counts the months from 0.
    ExpirationMonth: month ? Number(month) + 1 : undefined,
    ExpirationYear: typedText(values, 'ccExpYear'),
    CVN: typedText(values, 'ccCvv'),
  };
};

export const requestPayPalToken = async (
  { values }: FormState,
  cart: CartState,
  finalConfUrl?: string,
): Promise<api.PayPalToken & { finalConfUrl?: string }> => {
  const returnPath = `${pageLocation.protocol}//${pageLocation.host}/iv2/paypal/`;
  const token = await api.requestPayPalToken({
    BuyerEmail: typedText(values, 'email'),
    Amount: cart.BalanceDue,
    ReturnUrl: returnPath + PAYPAL_STATUS.CONTINUE,
    CancelUrl: returnPath + PAYPAL_STATUS.CANCELLED,
  });
  return { ...token, finalConfUrl };
};
