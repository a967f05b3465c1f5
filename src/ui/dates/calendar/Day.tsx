import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { printServerDateTime } from '@/core/dates';
import type { ThemeColors } from '@/core/theme/app.theme';
import { TYPE } from '@/core/theme/design.tokens';
import { alpha, COLOR, deep } from '@/core/theme/palette';
import { chosen } from '@/platform/chosen';
import { haptic } from '@/platform/haptics';
import { useIsMeant } from '@/platform/patience';
import { useTheme } from '../../theme';
import { Text } from '../../widgets/Text';
import { useDatePicker } from './pickedDates';

interface DayProps {
  /** YYYY-MM-DD */
  date: string;
  isToday: boolean;
  disabled: boolean;
  /** Its place in the chosen range. */
  mark?: 'only' | 'start' | 'inside' | 'end';
}

/** A day of the calendar. There are hundreds of them: a press renders only those that it changes. */
export const Day = memo(function Day(props: DayProps) {
  const { date, isToday, disabled, mark } = props;
  const { colors } = useTheme();
  const { press } = useDatePicker();
  const isMeant = useIsMeant(date);
  const isEnd = mark && mark !== 'inside';
  return (
    <Pressable
      role="button"
      aria-label={printServerDateTime(date, { excludeTime: true })}
      {...chosen(!!mark)}
      disabled={disabled}
      onPress={() => {
        if (!isMeant()) return;
        haptic('impactMedium');
        press(date);
      }}
      style={styles.cell}
    >
      {mark && mark !== 'only' && (
        <View style={[styles.band, mark === 'start' && styles.fromMiddle, mark === 'end' && styles.toMiddle]} />
      )}
      <View style={[styles.circle, isEnd && styles.lit]}>
        <Text style={[styles.number, { color: colorOf(props, colors) }, (isToday || isEnd) && styles.strong]}>
          {Number(date.slice(-2))}
        </Text>
      </View>
    </Pressable>
  );
});

const colorOf = ({ mark, disabled, isToday }: DayProps, colors: ThemeColors) => {
  if (mark) return COLOR.white;
  if (disabled) return alpha(colors.disabled, 0.6);
  return isToday ? colors.emberWord : colors.text;
};

const orange = COLOR.ardenza.colorArdenzaOrange;
const SIZE = 42;

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  band: {
    position: 'absolute',
    // A little into the neighbours, where a fraction of a pixel would be left between them.
    left: -0.5,
    right: -0.5,
    height: SIZE,
    borderTopWidth: 2,
    borderBottomWidth: 2,
    borderColor: orange,
    backgroundColor: deep(orange),
  },
  fromMiddle: { left: '50%' },
  toMiddle: { right: '50%' },
  circle: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  lit: { borderWidth: 2, borderRadius: SIZE / 2, borderColor: orange, backgroundColor: deep(orange) },
  number: TYPE.entry,
  strong: { fontWeight: '500' },
});
