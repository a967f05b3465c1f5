import { StyleSheet, View } from 'react-native';
import { sumResortFees } from '@/api/records/orderItem.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import type { Payment, PaymentMethod } from '@/api/types/orders';
import { printServerDateTime } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd, subtract } from '@/core/util/money';
import { discountOf } from '@/shop/cart/cartTotals.selectors';
import { orderInfo, orderProcessingFee, promoCode } from '@/shop/checkout/confirmation.selectors';
import { Divider, Text } from '@/ui';
import { Title } from './rows';

interface ConfirmationBillingProps {
  orderItems: readonly OrderItem[];
  payments: readonly Payment[];
}

/** What the order has cost, and how it was paid. */
export const ConfirmationBilling = ({ orderItems, payments }: ConfirmationBillingProps) => (
  <>
    <OrderSummary orderItems={orderItems} />
    <View style={styles.rows}>
      <Title>Billing Information</Title>
      {payments.map((payment, index) => (
        <View key={index} style={styles.payment}>
          {paymentRows(payment).map(([label, value]) => (
            <Row key={label} label={label} value={value} />
          ))}
        </View>
      ))}
    </View>
    <Divider />
  </>
);

const OrderSummary = ({ orderItems }: { orderItems: readonly OrderItem[] }) => {
  const { Total: total } = useSelector(orderInfo);
  const fee = useSelector(orderProcessingFee);
  const { '@Name': promotion = '', '@Value': value } = useSelector(promoCode) ?? {};
  const discount = discountOf(value);
  const resortFees = sumResortFees(orderItems);
  return (
    <View style={styles.rows}>
      <Title>Order Summary</Title>
      {total ? <Row label="Order Subtotal:" value={formatUsd(subtract(total, fee, discount))} /> : null}
      {discount ? <Row label={`Promotion Discount: ${promotion}`} value={formatUsd(discount)} /> : null}
      {fee ? <Row label="Order Processing Fee:" value={formatUsd(fee)} /> : null}
      {total ? <Row label="Total Paid at Booking:" value={formatUsd(total)} isTotal /> : null}
      {resortFees > 0 && (
        <>
          <Row label="Resort Charge Due at Hotel:" value={formatUsd(resortFees)} />
          <Text style={styles.note}>payable directly to hotel</Text>
        </>
      )}
    </View>
  );
};

interface RowProps {
  label: string;
  value?: string;
  isTotal?: boolean;
}

const Row = ({ label, value, isTotal }: RowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={[styles.value, isTotal && styles.total]}>{value}</Text>
  </View>
);

type PaymentRow = readonly [label: string, value?: string];

const paymentRows = (payment: Payment): PaymentRow[] => [
  ['Payment Submitted:', payment.PaymentDate && printServerDateTime(payment.PaymentDate)],
  ...methodRows(payment),
];

const methodRows = ({
  CreditCard,
  PayPal,
  PayPalNonce,
  GiftCard,
  GooglePayNonce,
  ApplePayNonce,
}: Payment): PaymentRow[] => {
  if (CreditCard) {
    const { FirstName, LastName, Email, PhoneNumber } = CreditCard.BillingInfo ?? {};
    return [
      ['Name:', [FirstName, LastName].filter(Boolean).join(' ')],
      ['Email:', Email],
      ...(PhoneNumber ? [['Phone Number:', PhoneNumber] as const] : []),
      ...charged(`Card ending in ${CreditCard.CCNumber ?? ''}`, CreditCard),
    ];
  }
  if (PayPal) {
    const { Email, PhoneNumber } = PayPal.BillingInfo ?? {};
    return [['Email:', Email], ['Phone Number:', PhoneNumber], ...charged('PayPal', PayPal)];
  }
  if (PayPalNonce) return charged('PayPal', PayPalNonce);
  if (GiftCard) return charged(`Gift Card ending in ${(GiftCard.GiftCardNumber ?? '').slice(-4)}`, GiftCard);
  if (GooglePayNonce) return charged('Google Pay', GooglePayNonce);
  return ApplePayNonce ? charged('Apple Pay', ApplePayNonce) : [];
};

const charged = (method: string, { ChargeAmount }: PaymentMethod): PaymentRow[] => [
  ['Payment Method:', method],
  ['Amount Charged:', formatUsd(ChargeAmount)],
];

const styles = StyleSheet.create({
  rows: { gap: SPACE.xs },
  payment: { gap: SPACE.xs, marginBottom: SPACE.sm },
  row: { flexDirection: 'row', justifyContent: 'space-between', columnGap: SPACE.md },
  label: { ...TYPE.body, fontWeight: '600', maxWidth: '60%' },
  // Browsers would let a long e-mail address run off the page.
  value: { ...TYPE.body, flex: 1, minWidth: 0, textAlign: 'right', fontVariant: ['tabular-nums'] },
  note: { ...TYPE.body, textAlign: 'right' },
  total: { fontWeight: '700' },
});
