import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface PriceRowsProps {
  /** What the price is for. */
  label: string;
  price: number;
  /** In whole dollars. Shows struck through when it is the higher one. */
  basePrice?: number;
  subtotal?: { label: string; amount: number };
}

/** The price of one piece of a line and, under it, that of the whole line. */
export const PriceRows = ({ label, price, basePrice = 0, subtotal }: PriceRowsProps) => {
  const { colors } = useTheme();
  const former = formatUsd(basePrice);
  return (
    <View style={styles.rows}>
      <View style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <View style={styles.prices}>
          {/* A price with cents is no discount of the same one without. */}
          {basePrice > Math.round(price) && (
            <Text aria-label={`Formerly ${former}`} style={[styles.former, { color: colors.quiet }]}>
              {former}
            </Text>
          )}
          <Text style={subtotal ? styles.price : styles.total}>{formatUsd(price)}</Text>
        </View>
      </View>
      {subtotal && (
        <View style={styles.row}>
          <Text style={styles.label}>{subtotal.label}</Text>
          <Text style={styles.total}>{formatUsd(subtotal.amount)}</Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { rowGap: SPACE.xs },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', columnGap: SPACE.sm },
  label: { ...TYPE.body, flexShrink: 1 },
  prices: { flexDirection: 'row', alignItems: 'baseline', columnGap: SPACE.sm },
  former: { ...TYPE.formerPrice, fontSize: TYPE.body.fontSize },
  price: { ...TYPE.body, fontVariant: ['tabular-nums'] },
  total: { ...TYPE.body, fontVariant: ['tabular-nums'], fontWeight: '700' },
});
