import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getPacificOrbelDate } from '@/core/dates';
import { SPACE } from '@/core/theme/design.tokens';
import { animateNextLayout } from '@/platform/animation';
import { haptic } from '@/platform/haptics';
import { Sheet, type SheetHandle } from '../../overlays/Sheet';
import { MainButton } from '../../pressables/MainButton';
import { RoomSelection } from '../../quantity/RoomSelection';
import { Surface } from '../../widgets/Surface';
import { CalendarHeader } from './CalendarHeader';
import { MonthList, type MonthListHandle } from './MonthList';
import { latestEnd, pickDay, type DayRange, type PickedDates } from './pickedDates';
import { ResetDatesButton } from './ResetDatesButton';

interface CalendarProps {
  /** Shown at first. */
  initialRange?: DayRange;
  /** The reset button goes back to it. */
  defaultRange?: DayRange;
  /** The first day that can be picked. */
  minStartDate: string;
  /** How many days after its start a range can end. */
  maxSearchWindow?: number;
  dayName?: 'day' | 'night';
  /** Asks for the number of rooms, too. */
  roomSelection?: boolean;
  onConfirm: (range: DayRange) => void;
  onReset: (range: DayRange) => void;
  onOpened: () => void;
  /** Runs once, whatever closed the sheet. */
  onClosed: () => void;
}

/** A sheet to pick a range of days from. It opens at once. */
export const Calendar = ({
  initialRange,
  defaultRange = initialRange,
  minStartDate,
  maxSearchWindow,
  dayName,
  roomSelection = false,
  onConfirm,
  onReset,
  onOpened,
  onClosed,
}: CalendarProps) => {
  const sheet = useRef<SheetHandle>(null);
  const months = useRef<MonthListHandle>(null);
  const [today] = useState(() => getPacificOrbelDate().toApi());
  const [picked, setPicked] = useState<PickedDates>(initialRange ?? {});
  const { startDate, endDate } = picked;
  const isValid = !!startDate && !!endDate;

  useEffect(() => sheet.current?.open(), []);
  const close = () => sheet.current?.close();

  // Always the same function, or each press would render every day.
  const pressDay = useCallback((date: string) => {
    haptic('impactMedium');
    animateNextLayout(180);
    setPicked((before) => pickDay(before, date));
  }, []);

  const confirm = () => {
    if (!isValid) return;
    close();
    onConfirm({ startDate, endDate });
  };

  const reset = () => {
    if (!defaultRange) return;
    animateNextLayout(180);
    setPicked(defaultRange);
    months.current?.scrollToDay(defaultRange.startDate);
    onReset(defaultRange);
  };

  const isChanged = !!defaultRange && (startDate !== defaultRange.startDate || endDate !== defaultRange.endDate);
  return (
    <Sheet
      ref={sheet}
      aria-label="Choose dates"
      ownList
      onOpened={() => {
        // Not before: while it comes up, the sheet holds its list at the top.
        if (startDate) months.current?.scrollToDay(startDate);
        onOpened();
      }}
      onClosed={onClosed}
      HeaderComponent={<CalendarHeader {...picked} dayName={dayName} close={close} />}
      FooterComponent={
        <Surface elevation="bottomBar" style={styles.footer}>
          {roomSelection ? (
            <RoomSelection isValid={isValid} onConfirm={confirm} />
          ) : (
            <MainButton title={isValid ? 'Search' : 'Select Dates'} disabled={!isValid} onPress={confirm} />
          )}
        </Surface>
      }
    >
      <MonthList
        ref={months}
        today={today}
        picked={picked}
        minDate={minStartDate}
        maxDate={latestEnd(picked, maxSearchWindow)}
        onDayPress={pressDay}
      />
      <ResetDatesButton shouldDisplay={isChanged} onPress={reset} />
    </Sheet>
  );
};

const styles = StyleSheet.create({ footer: { padding: SPACE.md } });
