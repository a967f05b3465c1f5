import { StyleSheet, View } from 'react-native';
import { type OrbelDate, printServerDateTime } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { getRoomCount } from '@/shop/search/searchWidget/roomPicker.selectors';
import { Icon, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface RoomSelectionHeaderProps {
  startDate: OrbelDate;
  endDate: OrbelDate;
  /** Leads to another stay. */
  onPress: () => void;
}

/** The stay for which the rooms are. */
export const RoomSelectionHeader = ({ startDate, endDate, onPress }: RoomSelectionHeaderProps) => {
  const { colors } = useTheme();
  const rooms = useSelector(getRoomCount);
  const dayText = (date: OrbelDate, useShortNames = true) =>
    printServerDateTime(date.toApi(), { excludeTime: true, excludeDayName: true, useShortNames });
  return (
    <Ripple onPress={onPress} style={[styles.box, { borderColor: colors.text, backgroundColor: colors.background }]}>
      <Icon name="date-range" size={28} color={colors.text} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.dates}>
          {startDate.isSameDate(endDate) ? dayText(startDate, false) : `${dayText(startDate)} to ${dayText(endDate)}`}
        </Text>
        <Text numberOfLines={1} style={[TYPE.small, { color: colors.quiet }]}>
          {counted(rooms, 'Room')}
        </Text>
      </View>
      <Icon name="keyboard-arrow-right" size={28} color={colors.text} />
    </Ripple>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: SPACE.sm,
    marginVertical: SPACE.md,
    paddingVertical: SPACE.xs,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: RADIUS.control,
  },
  words: { flex: 1 },
  dates: { ...TYPE.small, fontWeight: 'bold' },
});
