import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { Sheet, type SheetHandle } from '../../overlays/Sheet';
import { MainButton } from '../../pressables/MainButton';
import { RoomSelection } from '../../quantity/RoomSelection';
import { Surface } from '../../widgets/Surface';
import { CalendarHeader } from './CalendarHeader';
import { MonthList, type MonthListHandle } from './MonthList';
import { type DayRange, PickedDatesProvider, useDatePicker, usePickedDates } from './pickedDates';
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
export const Calendar = (props: CalendarProps) => (
  <PickedDatesProvider initialRange={props.initialRange} maxDays={props.maxSearchWindow}>
    <CalendarSheet {...props} />
  </PickedDatesProvider>
);

const CalendarSheet = ({
  initialRange,
  defaultRange = initialRange,
  minStartDate,
  dayName,
  roomSelection = false,
  onConfirm,
  onReset,
  onOpened,
  onClosed,
}: CalendarProps) => {
  const { show } = useDatePicker();
  const sheet = useRef<SheetHandle>(null);
  const months = useRef<MonthListHandle>(null);

  useEffect(() => sheet.current?.open(), []);
  const close = () => sheet.current?.close();

  return (
    <Sheet
      ref={sheet}
      aria-label="Choose dates"
      ownList
      onOpened={() => {
        // Not before: while it comes up, the sheet holds its list at the top.
        if (initialRange) months.current?.scrollToDay(initialRange.startDate);
        onOpened();
      }}
      onClosed={onClosed}
      HeaderComponent={<CalendarHeader dayName={dayName} close={close} />}
      FooterComponent={
        <Surface elevation="bottomBar" style={styles.footer}>
          {roomSelection && <RoomSelection />}
          <ConfirmButton
            title={roomSelection ? 'Search Hotels' : 'Search'}
            onConfirm={(range) => {
              close();
              onConfirm(range);
            }}
          />
        </Surface>
      }
    >
      <MonthList ref={months} minDate={minStartDate} />
      {defaultRange && (
        <ResetDatesButton
          defaultRange={defaultRange}
          onPress={() => {
            show(defaultRange);
            months.current?.scrollToDay(defaultRange.startDate);
            onReset(defaultRange);
          }}
        />
      )}
    </Sheet>
  );
};

const ConfirmButton = ({ title, onConfirm }: { title: string; onConfirm: CalendarProps['onConfirm'] }) => {
  const { startDate, endDate } = usePickedDates();
  const isValid = !!startDate && !!endDate;
  return (
    <MainButton
      title={isValid ? title : 'Select Dates'}
      disabled={!isValid}
      onPress={() => isValid && onConfirm({ startDate, endDate })}
    />
  );
};

const styles = StyleSheet.create({
  footer: { rowGap: SPACE.lg, padding: SPACE.md },
});
