import { StyleSheet, View } from 'react-native';
import { diffDays, OrbelDate, SHORT_MONTH_NAMES } from '@/core/dates';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { SheetHeader } from '../../overlays/SheetHeader';
import { useTheme } from '../../theme';
import { Icon } from '../../widgets/Icon';
import { Text } from '../../widgets/Text';
import { usePickedDates } from './pickedDates';

interface CalendarHeaderProps {
  /** Of a stay the nights count, else the days, first and last included. */
  dayName?: 'day' | 'night';
  close: () => void;
}

/** "From 05 Mar → To 08 Mar, 3 nights" */
export const CalendarHeader = ({ dayName = 'day', close }: CalendarHeaderProps) => {
  const { colors } = useTheme();
  const { startDate, endDate } = usePickedDates();
  return (
    <SheetHeader onClose={close}>
      <View style={styles.dates}>
        {startDate && (
          <>
            <PickedDay label={endDate ? 'From' : 'On'} date={startDate} />
            {endDate && (
              <>
                <View style={styles.arrow}>
                  <Icon name="arrow-forward" color={colors.text} />
                </View>
                <PickedDay label="To" date={endDate} />
              </>
            )}
            <Text style={styles.count}>{lengthOf(dayName, startDate, endDate)}</Text>
          </>
        )}
      </View>
    </SheetHeader>
  );
};

const PickedDay = ({ label, date }: { label: string; date: string }) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.date}>{`${date.slice(-2)} ${SHORT_MONTH_NAMES[OrbelDate.fromApi(date).getMonth()]}`}</Text>
  </View>
);

const lengthOf = (dayName: 'day' | 'night', startDate: string, endDate = startDate) => {
  const nights = diffDays(OrbelDate.fromApi(startDate), OrbelDate.fromApi(endDate));
  const count = dayName === 'night' ? Math.max(1, nights) : nights + 1;
  return `${count} ${dayName}${count > 1 ? 's' : ''}`;
};

const styles = StyleSheet.create({
  // As high as with the arrow, so that the months below stand still while days are picked.
  dates: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  arrow: { flexShrink: 1, alignItems: 'center', width: 52, marginTop: SPACE.lg },
  label: TYPE.entry,
  date: { ...TYPE.heading, fontWeight: 'bold' },
  count: { flexGrow: 1, flexShrink: 0, paddingLeft: SPACE.sm, fontSize: 18, textAlign: 'right' },
});
