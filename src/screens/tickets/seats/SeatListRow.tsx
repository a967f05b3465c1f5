import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { chosen } from '@/platform/chosen';
import { Icon, Ripple } from '@/ui';
import { useTheme } from '@/ui/theme';
import { priceText, SeatPrice } from './SeatPrice';

export const ROW_HEIGHT = 70;

interface SeatListRowProps {
  /** What can be had, for screen readers. The price comes with it. */
  label: string;
  price?: number;
  color: string;
  /** Whether the list has come to rest with this row at its top. */
  isActive: boolean;
  /** It cannot be had yet. */
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** Something to be had for the chosen number of tickets. */
export const SeatListRow = ({ label, price, color, isActive, disabled, onPress, children }: SeatListRowProps) => {
  const { colors } = useTheme();
  const hasPrice = Boolean(price && Math.round(price));
  return (
    <Ripple
      aria-label={hasPrice ? `${label}, ${priceText(price)}` : label}
      {...chosen(isActive)}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.row,
        { borderTopColor: colors.hairline },
        isActive && { backgroundColor: alpha(colors.primary, 0.15) },
        disabled && styles.disabled,
      ]}
    >
      {hasPrice && <SeatPrice price={price} color={color} isChosen={isActive} />}
      <View style={styles.content}>{children}</View>
      <Icon name="chevron-right" color={colors.text} />
    </Ripple>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    columnGap: 14,
    paddingLeft: 14,
    paddingRight: SPACE.xs,
    borderTopWidth: 1,
  },
  disabled: { opacity: 0.4 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: SPACE.sm },
});
