import { StyleSheet, View } from 'react-native';
import { diffDays, getPacificOrbelDate, LONG_DAY_NAMES, type OrbelDate, SHORT_MONTH_NAMES } from '@/core/dates';
import { TYPE } from '@/core/theme/design.tokens';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** The day at the left of its times. */
export const ProductDetailsDateHeader = ({ date }: { date: OrbelDate }) => {
  const { colors } = useTheme();
  const word = ['Today', 'Tomorrow'][diffDays(getPacificOrbelDate(), date)] ?? LONG_DAY_NAMES[date.getDay()];
  return (
    <View style={styles.block}>
      <Text numberOfLines={1} style={styles.month}>
        {SHORT_MONTH_NAMES[date.getMonth()]}
      </Text>
      <Text numberOfLines={1} style={styles.day}>
        {date.getDate()}
      </Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.word, { color: colors.quiet }]}>
        {word}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { width: 85, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 },
  month: { ...TYPE.badge, fontSize: 13 },
  day: { ...TYPE.title, fontSize: 22, lineHeight: 28, fontWeight: '500' },
  word: { ...TYPE.caption, fontSize: 13, fontWeight: '400' },
});
