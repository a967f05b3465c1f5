import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { seatText } from '@/screens/shared/cart/cartLines';
import { assignedSeatsForCartItem, quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** The seats of a line, in their order in the house. */
export const CartItemAssignedSeatsSummary = ({ cartItem }: { cartItem: OrderItem }) => {
  const { colors } = useTheme();
  const seats = assignedSeatsForCartItem(cartItem);
  if (seats.length === 0) return null;
  return (
    <View>
      <Text style={styles.count}>{counted(quantityForCartItem(cartItem) ?? 0, 'Ticket')}</Text>
      {seats.map((seat, index) => (
        <Text key={index} style={[TYPE.small, { color: colors.quiet }]}>
          {seatText(seat)}
        </Text>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ count: { ...TYPE.small, fontWeight: '600' } });
