import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Price, Text } from '@/ui';

interface PriceRowsProps {
  /** What the price is for. */
  label: string;
  price: number;
  /** In whole dollars. Shows struck through when it is the higher one. */
  basePrice?: number;
  sums?: readonly { label: string; amount: number }[];
}

/** The price of one piece of a line and, under it, what the whole line comes to. */
export const PriceRows = ({ label, price, basePrice = 0, sums = [] }: PriceRowsProps) => (
  <View style={styles.rows}>
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Price
        price={price}
        // A price with cents is no discount of the same one without.
        former={basePrice > Math.round(price) ? basePrice : undefined}
        digits={2}
        size={sums.length ? 'amount' : 'sum'}
        formerSize={TYPE.body.fontSize}
      />
    </View>
    {sums.map((sum) => (
      <View key={sum.label} style={styles.row}>
        <Text style={styles.label}>{sum.label}</Text>
        <Price price={sum.amount} digits={2} size="sum" />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  rows: { rowGap: SPACE.xs },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', columnGap: SPACE.sm },
  label: { ...TYPE.body, flexShrink: 1 },
});
