import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import {
  addDays,
  diffDays,
  forceArdenzaTimeThreshold,
  getPacificOrbelDate,
  hasPast,
  type OrbelDate,
  printServerDateTime,
  SHORT_DAY_NAMES,
  SHORT_MONTH_NAMES,
} from '@/core/dates';
import { useSelector, useStore } from '@/core/store/hooks';
import { RADIUS, SPACE } from '@/core/theme/design.tokens';
import { COLOR, wordOnDark } from '@/core/theme/palette';
import { chosen } from '@/platform/chosen';
import { haptic } from '@/platform/haptics';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { setFilterSingleDaySearchResults } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { getSelectedDate } from '@/shop/search/requestSearchResults/searchState.selectors';
import { dimensions } from '../dimensions';
import { Ripple } from '../pressables/Ripple';
import { useTheme } from '../theme';
import { LitFill } from '../widgets/LitFill';
import { Text } from '../widgets/Text';

interface SearchWidgetSingleDayProps {
  /** Told of every day that is tapped, also of the one already chosen. It carries the time of day. */
  onDateChange?: (day: OrbelDate) => void;
  /** Meanwhile the strip stands still. */
  isFetching?: boolean;
  /** A strip under another screen waits until it is seen before it moves to another day. */
  isInFront?: boolean;
}

/** The days to come, to see the results of one of them. The chosen day is that of the search, in the store. */
export const SearchWidgetSingleDay = ({
  onDateChange,
  isFetching = false,
  isInFront = true,
}: SearchWidgetSingleDayProps) => {
  const { colors } = useTheme();
  const { dispatch, getState } = useStore();
  const selectedDate = useSelector(getSelectedDate);
  const [{ now, first }, startWith] = useState(() => firstChoice(selectedDate));
  const [hasChanged, setChanged] = useState(false);
  const list = useRef<FlatList<OrbelDate>>(null);
  const latest = useRef(onDateChange);

  useEffect(() => {
    latest.current = onDateChange;
  });
  useEffect(() => {
    dispatch(setFilterSingleDaySearchResults({ selectedDate: first }));
  }, [dispatch, first]);

  const days = useMemo(() => {
    // Three more once another day is chosen: so the last one can come to the middle, too.
    const count = diffDays(now, first) + 15 + (hasChanged ? 3 : 0);
    return Array.from({ length: count }, (_, place) => addDays(now, place - 1));
  }, [now, first, hasChanged]);
  const chosen = days.findIndex((day) => day.isSameDate(selectedDate));
  // A link or another screen can choose a day that lies behind the last one.
  if (chosen < 0 && selectedDate && selectedDate !== first && !hasPast(selectedDate))
    startWith({ now, first: selectedDate });

  // Always the same function, or each tap would render every day.
  const choose = useCallback(
    (day: OrbelDate) => {
      if (!day.isSameDate(getSelectedDate(getState()))) {
        dispatch(setFilterSingleDaySearchResults({ selectedDate: day }));
        setChanged(true);
      }
      haptic('impactLight');
      latest.current?.(day);
    },
    [dispatch, getState],
  );

  const shown = useRef(chosen);
  useEffect(() => {
    if (!isInFront) return;
    if (chosen >= 0 && (hasChanged || (shown.current >= 0 && chosen !== shown.current)))
      // To the middle of the window: the list has no width of its own yet when it has just come back to the front.
      list.current?.scrollToOffset({
        offset: Math.max(0, PITCH * (chosen + 0.5) - dimensions.width / 2),
        animated: !prefersReducedMotion(),
      });
    shown.current = chosen;
  }, [chosen, hasChanged, isInFront]);

  return (
    <FlatList
      ref={list}
      horizontal
      data={days}
      keyExtractor={(day) => String(day.getTime())}
      getItemLayout={(_, index) => ({ length: PITCH, offset: PITCH * index, index })}
      // With three days before it, it stands in the middle.
      initialScrollIndex={Math.max(0, diffDays(now, first) - 2)}
      scrollEnabled={!isFetching}
      showsHorizontalScrollIndicator={false}
      contentInsetAdjustmentBehavior="never"
      style={[styles.strip, { backgroundColor: colors.night }]}
      renderItem={({ item: day, index }) => (
        <StripDay day={day} isChosen={index === chosen} isOver={index === 0} disabled={isFetching} onPress={choose} />
      )}
    />
  );
};

/** A chosen day that is over counts as today. Without one it is today or, late in the evening, tomorrow. */
const firstChoice = (selectedDate: OrbelDate | undefined) => {
  const now = getPacificOrbelDate();
  if (!selectedDate) return { now, first: forceArdenzaTimeThreshold(now, 19) ?? now };
  return { now, first: hasPast(selectedDate) ? now : selectedDate };
};

interface StripDayProps {
  day: OrbelDate;
  isChosen: boolean;
  isOver: boolean;
  disabled: boolean;
  onPress: (day: OrbelDate) => void;
}

const StripDay = memo(function StripDay({ day, isChosen, isOver, disabled, onPress }: StripDayProps) {
  const date = [styles.date, isOver && styles.over];
  return (
    <Ripple
      aria-label={printServerDateTime(day.toApi(), { excludeTime: true })}
      {...chosen(isChosen)}
      disabled={disabled || isOver}
      rippleColor={COLOR.white}
      focusColor={COLOR.white}
      onPress={() => onPress(day)}
      style={[styles.day, isChosen && styles.chosen]}
    >
      {isChosen && <LitFill color={orange} />}
      <Text style={date}>{SHORT_MONTH_NAMES[day.getMonth()]}</Text>
      <Text style={[date, styles.number]}>{day.getDate()}</Text>
      <Text style={[styles.weekday, isOver && styles.over]}>{SHORT_DAY_NAMES[day.getDay()]}</Text>
    </Ripple>
  );
});

const orange = COLOR.ardenza.colorArdenzaOrange;
const percent = (share: number) => Math.round((dimensions.width * share) / 100);
const WIDTH = percent(9) + 2 * percent(2);
const MARGIN = 3;
const PITCH = WIDTH + 2 * MARGIN;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, height: 72, paddingVertical: SPACE.sm },
  day: {
    width: WIDTH,
    height: 55,
    marginHorizontal: MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: RADIUS.control,
  },
  chosen: { backgroundColor: orange },
  date: { fontSize: 13, lineHeight: 16, fontWeight: 'bold', color: COLOR.white },
  number: { fontSize: 17, lineHeight: 19 },
  weekday: { fontSize: 13, lineHeight: 16, color: COLOR.white, opacity: 0.8 },
  over: { color: wordOnDark(COLOR.red500), opacity: 0.8, textDecorationLine: 'line-through' },
});
