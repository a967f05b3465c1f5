import { StyleSheet, View } from 'react-native';
import type { ServiceDateTime } from '@/api/types/values';
import { convertServerDateTime, getServerDateTimePartNames } from '@/core/dates';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface FactBoxProps {
  caption?: string;
  above?: string;
  value: string | number;
  below: string;
}

/** One thing that the shopper looks up in a line of the cart: when it is, or how many it is for. */
export const FactBox = ({ caption, above, value, below }: FactBoxProps) => {
  const { colors } = useTheme();
  return (
    <View accessible style={[styles.box, { borderColor: colors.line }]}>
      {caption && <Text style={styles.caption}>{caption}</Text>}
      {above && <Text style={TYPE.badge}>{above}</Text>}
      <Text style={styles.value}>{value}</Text>
      <Text style={[TYPE.badge, { color: colors.quiet }]}>{below}</Text>
    </View>
  );
};

/** "THURSDAY 5 MARCH" */
export const DayBox = ({ date, caption }: { date?: ServiceDateTime; caption?: string }) => {
  const { day, month } = getServerDateTimePartNames(date);
  return <FactBox caption={caption} above={day} value={Number(convertServerDateTime(date).day)} below={month} />;
};

const styles = StyleSheet.create({
  box: {
    flex: 1,
    minWidth: 84,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: SPACE.sm,
    borderWidth: 1,
    borderRadius: RADIUS.control,
  },
  caption: { ...TYPE.caption, fontWeight: '700' },
  value: { ...TYPE.title, fontWeight: '700' },
});
