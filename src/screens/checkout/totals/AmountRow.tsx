import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { Text } from '@/ui';

interface AmountRowProps {
  label: ReactNode;
  /** Dollars. */
  amount: number;
  /** How much the line counts: sums are bold, and what is paid now is larger too. */
  weight?: 'plain' | 'sum' | 'total';
}

/** A line of a bill, with "$1,234.50" at its right end. */
export const AmountRow = ({ label, amount, weight = 'plain' }: AmountRowProps) => (
  <View style={styles.row}>
    <Text style={[styles.label, weights[weight]]}>{label}</Text>
    <Text style={[styles.amount, weights[weight]]}>{formatUsd(amount)}</Text>
  </View>
);

const weights = {
  plain: undefined,
  sum: { fontSize: 16, fontWeight: '700' },
  total: { fontSize: 18, fontWeight: '700' },
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', columnGap: SPACE.md, paddingVertical: 3 },
  label: { ...TYPE.body, flex: 1 },
  amount: { ...TYPE.body, fontVariant: ['tabular-nums'] },
});
