import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { useTheme } from '../theme';
import { Text } from './Text';

interface PriceProps {
  /** Dollars. */
  price: number;
  /** The price before a discount. Shows struck through, if it reads higher than the other one. */
  former?: number;
  /** What the price is for, or comes on top: "/ea", "+ Fees". */
  unit?: string;
  /** Figures behind the point. */
  digits?: number;
  size?: keyof typeof sizes;
  /** The former price stands above the other one, not before it. */
  stacked?: boolean;
  formerSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** What is paid: the heaviest thing in its row, at the right edge of it. */
export const Price = ({
  price,
  former,
  unit,
  digits = 0,
  size = 'list',
  stacked = false,
  formerSize = TYPE.formerPrice.fontSize,
  style,
}: PriceProps) => {
  const { colors } = useTheme();
  const paid = formatUsd(price, digits);
  const before = former && former > price ? formatUsd(former, digits) : paid;
  return (
    <View style={[styles.box, stacked && styles.stacked, style]}>
      {before !== paid && (
        <Text
          aria-label={`Formerly ${before}`}
          style={[TYPE.formerPrice, { color: colors.quiet, fontSize: formerSize }]}
        >
          {before}
        </Text>
      )}
      <Text numberOfLines={1} style={sizes[size]}>
        {paid}
        {unit && <Text style={[TYPE.small, { color: colors.quiet }]}>{unit.startsWith('/') ? unit : ` ${unit}`}</Text>}
      </Text>
    </View>
  );
};

const sizes = StyleSheet.create({
  list: TYPE.price,
  bar: TYPE.priceInBar,
  room: TYPE.priceOfRoom,
  /** A line of a bill, and the sum below it. */
  amount: { ...TYPE.body, fontVariant: ['tabular-nums'] },
  sum: { ...TYPE.body, fontVariant: ['tabular-nums'], fontWeight: '700' },
});

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end', columnGap: 6 },
  stacked: { flexDirection: 'column', alignItems: 'flex-end', justifyContent: 'flex-start' },
});
