import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Price, Text } from '@/ui';

interface PriceRowsProps {
  /** What the price is for. */
  label: string;
  price: number;
  /** In whole dollars. Shows struck through when it is the higher one. */
  basePrice?: number;
  subtotal?: { label: string; amount: number };
}

/** The price of one piece of a line and, under it, that of the whole line. */
export const PriceRows = ({ label, price, basePrice = 0, subtotal }: PriceRowsProps) => (
  <View style={styles.rows}>
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Price
        price={price}
        // A price with cents is no discount of the same one without.
        former={basePrice > Math.round(price) ? basePrice : undefined}
        digits={2}
        size={subtotal ? 'amount' : 'sum'}
        formerSize={TYPE.body.fontSize}
      />
    </View>
    {subtotal && (
      <View style={styles.row}>
        <Text style={styles.label}>{subtotal.label}</Text>
        <Price price={subtotal.amount} digits={2} size="sum" />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  rows: { rowGap: SPACE.xs },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', columnGap: SPACE.sm },
  label: { ...TYPE.body, flexShrink: 1 },
});
