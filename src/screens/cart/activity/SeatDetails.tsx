import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { assignedSeatsForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** The held seats as a table. */
export const SeatDetails = ({ item }: { item: OrderItem }) => {
  const { colors } = useTheme();
  const seats = assignedSeatsForCartItem(item);
  if (seats.length === 0) return null;
  const rows = seats.map(({ section, row, seat }) => [section, row, seat]);
  return (
    <View style={[styles.table, { borderColor: colors.line, backgroundColor: colors.background }]}>
      {[['Section', 'Row', 'Seat'], ...rows].map((cells, row) => (
        <View key={row} accessible style={styles.row}>
          {cells.map((text, column) => (
            <View key={column} style={[styles.cell, { borderColor: colors.line }]}>
              <Text style={row === 0 ? styles.head : styles.text}>{text}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  table: { marginTop: SPACE.xs, borderTopWidth: 1, borderLeftWidth: 1 },
  row: { flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', padding: 2, borderRightWidth: 1, borderBottomWidth: 1 },
  head: TYPE.caption,
  text: { ...TYPE.caption, fontWeight: '600', textAlign: 'center' },
});
