import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { TYPE } from '@/core/theme/design.tokens';
import { add, formatUsd } from '@/core/util/money';
import { animateNextLayout } from '@/platform/animation';
import { seatText } from '@/screens/shared/cart/cartLines';
import {
  assignedSeatsForCartItem,
  productTypeForCartItem,
  quantityForCartItem,
  singlePriceForCartItem,
} from '@/shop/cart/lines/cartItem.selectors';
import { Divider, Text } from '@/ui';
import { ticketName } from '../lines/ticketName';
import { AmountRow } from './AmountRow';
import { TotalsTitle } from './TotalsTitle';
import { UnfoldingTotal } from './UnfoldingTotal';

/** What one of several items costs. A press unfolds how that comes about. */
export const BillingItemTotalDue = ({ cartItem }: { cartItem: OrderItem }) => {
  const [isOpen, setOpen] = useState(false);
  const { Total: total = 0 } = cartItem;
  return (
    <>
      <UnfoldingTotal
        isOpen={isOpen}
        onPress={() => {
          animateNextLayout();
          setOpen(!isOpen);
        }}
      >
        <Text style={styles.total}>{`Total Due Now: ${formatUsd(total)}`}</Text>
      </UnfoldingTotal>
      {isOpen && <Charges cartItem={cartItem} />}
    </>
  );
};

const Charges = ({ cartItem }: { cartItem: OrderItem }) => {
  const { Price: price = 0, Total: total = 0 } = cartItem;
  const fee = add(cartItem.Fee, cartItem.Tax);
  const lines = cartItem['@SupportsAssignedSeats']
    ? assignedSeatsForCartItem(cartItem).map(seatText)
    : [`${quantityForCartItem(cartItem)} ${ticketName(cartItem)}`];
  const feeLabel =
    productTypeForCartItem(cartItem) === 'SHOW' ? 'Show ticket convenience fee' : 'Ticket convenience fee';
  return (
    <>
      <TotalsTitle>Ticket subtotal</TotalsTitle>
      {lines.map((line, index) => (
        <AmountRow key={index} label={line} amount={singlePriceForCartItem(cartItem) ?? 0} />
      ))}
      {lines.length > 0 && <AmountRow label="Total" amount={price} weight="sum" />}
      <TotalsTitle>Total charges</TotalsTitle>
      <AmountRow label="Ticket subtotal" amount={price} weight="sum" />
      {fee > 0 && <AmountRow label={feeLabel} amount={fee} />}
      <AmountRow label="Total Due Now:" amount={total} weight="sum" />
      <Divider />
    </>
  );
};

const styles = StyleSheet.create({ total: { ...TYPE.row, fontWeight: '700' } });
