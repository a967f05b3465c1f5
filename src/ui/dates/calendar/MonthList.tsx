import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type FlatList } from 'react-native';
import { LONG_MONTH_NAMES, OrbelDate, SHORT_DAY_NAMES } from '@/core/dates';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { SheetList } from '@/platform/BottomSheet';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { useTheme } from '../../theme';
import { Text } from '../../widgets/Text';
import { Day } from './Day';
import type { PickedDates } from './pickedDates';

export interface MonthListHandle {
  scrollToDay: (date: string) => void;
}

interface MonthListProps {
  /** Begins with the month of this day. All days are YYYY-MM-DD, so that no time zone can shift them. */
  today: string;
  picked: PickedDates;
  /** The first and the last day that can be pressed. */
  minDate: string;
  maxDate?: string;
  onDayPress: (date: string) => void;
  ref?: Ref<MonthListHandle>;
}

/** This month and the twelve after it, one below the other, in a sheet. */
export const MonthList = ({ today, picked, minDate, maxDate, onDayPress, ref }: MonthListProps) => {
  const list = useRef<FlatList<Row>>(null);
  const [rows] = useState(() => rowsFrom(today));

  useImperativeHandle(
    ref,
    () => ({
      scrollToDay: (date) => {
        const index = rows.findIndex(({ days }) => days?.includes(date));
        if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: !prefersReducedMotion() });
      },
    }),
    [rows],
  );

  return (
    <SheetList
      ref={list}
      data={rows}
      keyExtractor={({ key }) => key}
      initialNumToRender={10}
      windowSize={5}
      getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
      renderItem={({ item: { key, days } }) =>
        days ? (
          <View style={styles.week}>
            {days.map((date, weekday) =>
              date ? (
                <Day
                  key={date}
                  date={date}
                  isToday={date === today}
                  disabled={date < minDate || (maxDate !== undefined && date > maxDate)}
                  mark={markOf(date, picked)}
                  onPress={onDayPress}
                />
              ) : (
                <View key={weekday} style={styles.cell} />
              ),
            )}
          </View>
        ) : (
          <MonthTitle title={key} />
        )
      }
    />
  );
};

const MonthTitle = ({ title }: { title: string }) => {
  const { colors } = useTheme();
  return (
    <View style={styles.title}>
      <Text role="heading" style={[TYPE.heading, styles.month]}>
        {title}
      </Text>
      <View aria-hidden style={styles.weekdays}>
        {SHORT_DAY_NAMES.map((name) => (
          <Text key={name} style={[TYPE.small, styles.cell, { color: colors.quiet }]}>
            {name}
          </Text>
        ))}
      </View>
    </View>
  );
};

/** The title of a month, or a week of it with nothing in place of days that belong to its neighbours. */
interface Row {
  key: string;
  days?: readonly (string | undefined)[];
}

const MONTHS = 13;

/** Titles, too: rows of one height need no measuring, however far the list is scrolled. */
const ROW_HEIGHT = 60;

const rowsFrom = (today: string): Row[] => {
  const { year, month } = OrbelDate.fromApi(today).getParts();
  return Array.from({ length: MONTHS }, (_, place) => monthRows(year, month + place)).flat();
};

const monthRows = (ofYear: number, ofMonth: number): Row[] => {
  const first = new OrbelDate(ofYear, ofMonth, 1);
  const { year, month } = first.getParts();
  const title = `${LONG_MONTH_NAMES[month]} ${year}`;
  const length = new OrbelDate(year, month + 1, 0).getDate();
  const dateOf = (day: number) =>
    day >= 1 && day <= length ? first.toApi().slice(0, -2) + String(day).padStart(2, '0') : undefined;
  const weeks = Array.from({ length: 6 }, (_, week) => ({
    key: `${title}, week ${week + 1}`,
    days: SHORT_DAY_NAMES.map((_name, weekday) => dateOf(week * 7 + weekday - first.getDay() + 1)),
  }));
  return [{ key: title }, ...weeks];
};

const markOf = (date: string, { startDate, endDate = startDate }: PickedDates) => {
  if (!startDate || !endDate || date < startDate || date > endDate) return undefined;
  if (startDate === endDate) return 'only';
  if (date === startDate) return 'start';
  return date === endDate ? 'end' : 'inside';
};

const styles = StyleSheet.create({
  week: { flexDirection: 'row', height: ROW_HEIGHT, paddingHorizontal: SPACE.md },
  cell: { flex: 1, textAlign: 'center' },
  title: { height: ROW_HEIGHT, justifyContent: 'flex-end', rowGap: SPACE.xs },
  month: { paddingHorizontal: SPACE.lg },
  weekdays: { flexDirection: 'row', paddingHorizontal: SPACE.md },
});
