import { isRecord, type Json, type JsonRecord, numberAt, textAt } from '../json';
import { cents } from '../records/prices';
import { Refusal, type Route } from '../service';
import type { Account, State } from '../state';
import { cityTime } from '../time';

const declinedCard = '4000000000000002';

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** The check digit that every card number ends with. */
const isCardNumber = (number: string): boolean => {
  const sum = [...number].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return number.length >= 12 && sum % 10 === 0;
};

const cardType = (number: string) =>
  ({ '3': 'American Express', '4': 'Visa', '5': 'MasterCard', '6': 'Discover' })[number.charAt(0)] ?? 'Credit Card';

const declined = (why: string) => new Refusal('020', `${why}: the transaction was declined`);

/** What a way to pay is worth nothing without. A stored card needs only its id. */
const required: Readonly<Record<string, readonly string[]>> = {
  CreditCard: ['CCNumber', 'CVN', 'ExpirationMonth', 'ExpirationYear'],
  GiftCard: ['GiftCardNumber'],
  PayPal: ['PaymentToken'],
  PayPalNonce: ['Nonce'],
  ApplePayNonce: ['Nonce'],
  GooglePayNonce: ['Nonce'],
};

/** What payments use up. */
type Purse = Pick<State, 'giftCards' | 'paymentTokens'>;

/**
 * The payment as it comes back, taken out of the purse. The real service sends the card number whole, too; callers have
 * to cut it.
 */
const checked = (payment: Json, account: Account | undefined, purse: Purse): JsonRecord => {
  const [kind = '', details] = (isRecord(payment) ? Object.entries(payment) : [])[0] ?? [];
  const needed = required[kind];
  if (!needed || !isRecord(details)) throw new Refusal('500', 'A payment without a method');
  const missing = textAt(details, 'StoredPaymentId') ? undefined : needed.find((name) => !textAt(details, name));
  if (missing) throw new Refusal('500', `${kind} without ${missing}`);
  if (kind === 'GiftCard') {
    const number = digitsOf(textAt(details, 'GiftCardNumber'));
    const rest = cents((purse.giftCards[number] ?? 0) - numberAt(details, 'ChargeAmount'));
    if (!(rest >= 0)) throw declined('Gift card balance is too low');
    purse.giftCards[number] = rest;
    return { [kind]: details };
  }
  if (kind !== 'CreditCard') {
    // A sheet's nonce names the token that it was opened with, and either is good once. Any other text is declined.
    const named = textAt(details, 'Nonce') || textAt(details, 'PaymentToken');
    const token = purse.paymentTokens.find((open) => named === open || named.endsWith(`-${open}`));
    if (!token) throw declined('Payment');
    purse.paymentTokens = purse.paymentTokens.filter((open) => open !== token);
    return { [kind]: details };
  }
  const stored = account?.cards.find(({ id }) => id === textAt(details, 'StoredPaymentId'));
  const CCNumber = stored?.number ?? textAt(details, 'CCNumber');
  if (!isCardNumber(CCNumber) || CCNumber === declinedCard) throw declined('Credit card');
  return { [kind]: { ...details, CCNumber, Type: cardType(CCNumber) } };
};

/** A wallet knows the name of its owner. */
export const isWallet = (payment: Json): boolean =>
  isRecord(payment) && Object.keys(payment).some((kind) => kind !== 'CreditCard' && kind !== 'GiftCard');

const amountOf = (payment: JsonRecord) => numberAt(Object.values(payment)[0], 'ChargeAmount');

/** Takes all payments of an order or, when one of them fails or they are not its total, none. */
export const takePayments = (
  payments: readonly Json[],
  total: number,
  account: Account | undefined,
  state: State,
  now: number,
): JsonRecord[] => {
  const purse: Purse = { giftCards: { ...state.giftCards }, paymentTokens: state.paymentTokens };
  const taken = payments.map((payment) => checked(payment, account, purse));
  const sum = cents(taken.reduce((paid, payment) => paid + amountOf(payment), 0));
  if (sum !== total) throw new Refusal('100', `Payments of ${sum} do not cover the total of ${total}`);
  Object.assign(state, purse);
  return taken.map((payment) => ({ ...payment, PaymentDate: cityTime(now) }));
};

const newToken = (kind: string, state: State): string => {
  const token = `${kind}-${++state.serial}`;
  state.paymentTokens.push(token);
  return token;
};

export const paymentRoutes: readonly Route[] = [
  {
    call: 'requestPayPalPaymentToken',
    request: 'PayPalPaymentTokenRequest',
    needs: ['BuyerEmail', 'Payment.Amount', 'ReturnUrl', 'CancelUrl'],
    response: 'PayPalPaymentTokenResponse',
    handle: ({ host }, state) => {
      const PaymentToken = newToken('paypal', state);
      return { PaymentToken, PayPalUrl: `https://${host}/checkoutnow?token=${PaymentToken}` };
    },
  },
  {
    call: 'requestPaymentToken',
    method: 'GET',
    response: 'PaymentTokenResponse',
    handle: (_, state) => ({ Token: newToken('payment', state) }),
  },
  {
    call: 'requestGiftCardInfo',
    request: 'GiftCardInfoRequest',
    needs: ['GiftCardNumber'],
    clientInfo: true,
    response: 'GiftCardInfoResponse',
    handle: ({ root }, { giftCards }) => {
      const Number = textAt(root, 'GiftCardNumber');
      const Balance = giftCards[digitsOf(Number)];
      if (Balance === undefined) throw new Refusal('500', 'Unknown gift card');
      return { GiftCard: { Number, Balance } };
    },
  },
];
