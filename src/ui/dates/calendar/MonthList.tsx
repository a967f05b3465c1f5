import { memo, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { cityDay, LONG_MONTH_NAMES, OrbelDate, SHORT_DAY_NAMES } from '@/core/dates';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { SheetList } from '@/platform/views/BottomSheet';
import { useTheme } from '../../theme';
import { Text } from '../../widgets/Text';
import { Day } from './Day';
import { type PickedDates, usePickedDates } from './pickedDates';

export interface MonthListHandle {
  scrollToDay: (date: string) => void;
}

interface MonthListProps {
  /** The first day that can be pressed. */
  minDate: string;
  ref?: Ref<MonthListHandle>;
}

/** This month and the twelve after it, one below the other, in a sheet. */
export const MonthList = ({ minDate, ref }: MonthListProps) => {
  const list = useRef<FlatList<Row>>(null);
  const [today] = useState(() => cityDay());
  const [rows] = useState(() => rowsFrom(today));

  const hasHeight = useRef(false);
  const wanted = useRef(-1);
  const scroll = () => {
    const index = wanted.current;
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: !prefersReducedMotion() });
  };
  useImperativeHandle(
    ref,
    () => ({
      scrollToDay: (date) => {
        wanted.current = rows.findIndex(({ days }) => days?.includes(date));
        scroll();
      },
    }),
    [rows],
  );

  return (
    <SheetList
      ref={list}
      // Under "reduce motion" the sheet has opened before the list has its height, and until then it cannot scroll.
      onLayout={({ nativeEvent }) => {
        if (!hasHeight.current) scroll();
        hasHeight.current ||= nativeEvent.layout.height > 0;
      }}
      data={rows}
      keyExtractor={({ key }) => key}
      initialNumToRender={10}
      windowSize={5}
      getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
      renderItem={({ item: { key, days } }) =>
        days ? <PickableWeek days={days} today={today} minDate={minDate} /> : <MonthTitle title={key} />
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

interface WeekProps {
  days: readonly (string | undefined)[];
  today: string;
  minDate: string;
}

const PickableWeek = ({ days, ...rest }: WeekProps) => {
  const { startDate, endDate, maxDate } = usePickedDates();
  return (
    <Week
      {...rest}
      days={days}
      startDate={startDate && within(days, startDate)}
      endDate={endDate && within(days, endDate)}
      maxDate={within(days, maxDate)}
    />
  );
};

/** Dates before a week are all the same to it, and those after it: so few weeks have to be rendered for a new one. */
const within = (days: WeekProps['days'], date: string): string => {
  if (days.includes(date)) return date;
  return days.some((day) => day && day > date) ? '' : '~';
};

const Week = memo(function Week({
  days,
  today,
  minDate,
  maxDate,
  ...picked
}: WeekProps & PickedDates & { maxDate: string }) {
  return (
    <View style={styles.week}>
      {days.map((date, weekday) =>
        date ? (
          <Day
            key={date}
            date={date}
            isToday={date === today}
            disabled={date < minDate || date > maxDate}
            mark={markOf(date, picked)}
          />
        ) : (
          <View key={weekday} style={styles.cell} />
        ),
      )}
    </View>
  );
});

const markOf = (date: string, { startDate, endDate = startDate }: PickedDates) => {
  if (startDate === undefined || endDate === undefined || date < startDate || date > endDate) return undefined;
  if (startDate === endDate) return 'only';
  if (date === startDate) return 'start';
  return date === endDate ? 'end' : 'inside';
};

/** The title of a month, or a week of it with nothing in place of days that belong to its neighbours. */
interface Row {
  key: string;
  days?: WeekProps['days'];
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
  const weeks = Array.from({ length: Math.ceil((first.getDay() + length) / 7) }, (_, week) => ({
    key: `${title}, week ${week + 1}`,
    days: SHORT_DAY_NAMES.map((_name, weekday) => dateOf(week * 7 + weekday - first.getDay() + 1)),
  }));
  return [{ key: title }, ...weeks];
};

const styles = StyleSheet.create({
  week: { flexDirection: 'row', height: ROW_HEIGHT, paddingHorizontal: SPACE.md },
  cell: { flex: 1, textAlign: 'center' },
  title: { height: ROW_HEIGHT, justifyContent: 'flex-end', rowGap: SPACE.xs },
  month: { paddingHorizontal: SPACE.lg },
  weekdays: { flexDirection: 'row', paddingHorizontal: SPACE.md },
});
