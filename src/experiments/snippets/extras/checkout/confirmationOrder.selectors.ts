import { resortFeeInfo as resortFeesOf } from '@/api/records/orderItem.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import type { Payment } from '@/api/types/orders';
import { printServerDateTime } from '@/core/dates';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { queryParams } from '@/core/util/queryParams';
import { numTicketsSelector } from '@/shop/cart/lines/cartItem.selectors';
import { fullNameOf } from '@/shop/checkout/bookedItem.selectors';
import { orderItems } from '@/shop/checkout/confirmation.selectors';
import { areAllRestaurants } from '../cart/cartProducts.selectors';
import { coveredEventLineItemsSelector, filterCoveredEventInsuranceItems } from '../cart/travelInsurance.selectors';

/*
 * More of the order that has just been booked: its payments, and what its insurance covers.
 */

export const resortFeeInfo = createSelector([orderItems], resortFeesOf);

export const containsOnlyRestaurants = (state: AppState): boolean => areAllRestaurants(orderItems(state));

export const confirmationInsuranceCoveredEventLineItemsSelector = (
  state: AppState,
  countOf = numTicketsSelector,
  itemsIn: (state: AppState) => readonly OrderItem[] = orderItems,
): string[] =>
  coveredEventLineItemsSelector(state, (current) => filterCoveredEventInsuranceItems(itemsIn(current)), countOf);

/** The terms of an item on the seller's web site. */
export const termsAndConditionsHref = (item: OrderItem, orderConf?: string): string => {
  // The item's own number comes before those of its supplier.
  const itemConf = item['@ConfirmationNumber']?.split(',')[0];
  return `/mytrip/app/Terms?${queryParams({ orderConf, itemConf })}`;
};

// Payments

const methodNames = {
  CreditCard: 'Credit Card',
  GiftCard: 'Gift Card',
  PayPal: 'PayPal',
  PayPalNonce: 'PayPal',
  Cash: 'Cash',
  AirlineCharge: 'Airline',
  AirlineSeatCharge: 'Airline',
  CompanyAccount: 'Charge to account',
  GooglePayNonce: 'Google Pay',
  ApplePayNonce: 'Apple Pay',
};

const isMethod = (member: string): member is keyof typeof methodNames => member in methodNames;

/** "Visa: Card ending in 1111" */
const methodText = ({ CreditCard, GiftCard }: Payment, name: string): string => {
  const cardName = CreditCard?.Type ?? name;
  if (CreditCard?.CCNumber) return `${cardName}: Card ending in ${CreditCard.CCNumber}`;
  const giftCard = obfuscateCard(GiftCard?.GiftCardNumber);
  return giftCard ? `${name}: ${giftCard}` : cardName;
};

export const paymentInfoSummary = (payments: readonly Payment[]) =>
  payments.map((payment) => {
    const method = Object.keys(payment).find(isMethod);
    const details = method && payment[method];
    const { FirstName, LastName, Email, PhoneNumber } = details?.BillingInfo ?? {};
    return {
      dateTime: payment.PaymentDate && printServerDateTime(payment.PaymentDate),
      name: fullNameOf({ FirstName, LastName }),
      email: Email,
      phoneNumber: PhoneNumber,
      paymentMethod: method && methodText(payment, methodNames[method]),
      amountCharged: details?.ChargeAmount,
    };
  });

/** "XXXX-XXXX-XXXX-1111" */
export const obfuscateCard = (cardNumber: unknown): string =>
  typeof cardNumber === 'string' ? `XXXX-XXXX-XXXX-${cardNumber.slice(-4)}` : '';
