import { createContext, type ReactNode, useContext, useDeferredValue, useMemo, useState } from 'react';
import { addDays, OrbelDate } from '@/core/dates';
import { animateNextLayout } from '@/platform/animation';

/** A whole range. Days of the calendar are YYYY-MM-DD texts, which compare like the days themselves. */
export interface DayRange {
  readonly startDate: string;
  readonly endDate: string;
}

/** A range that may lack its end, or both. */
export type PickedDates = Partial<DayRange>;

interface PickedDatesProviderProps {
  initialRange?: DayRange;
  /** How many days after its start a range can end. */
  maxDays?: number;
  children: ReactNode;
}

/**
 * Holds the range that is picked in the calendar inside. What shows it reads it from here: so a press renders these pieces
 * alone, not the whole sheet.
 */
export const PickedDatesProvider = ({ initialRange, maxDays, children }: PickedDatesProviderProps) => {
  const [picked, setPicked] = useState<PickedDates>(initialRange ?? {});
  // It changes most of the days. The pressed one does not wait for them.
  const maxDate = useDeferredValue(latestEnd(picked, maxDays));
  const picker = useMemo(() => {
    const change = (next: (before: PickedDates) => PickedDates) => {
      animateNextLayout(180);
      setPicked(next);
    };
    return {
      press: (date: string) => change((before) => afterPress(before, date, maxDays)),
      show: (range: DayRange) => change(() => range),
    };
  }, [maxDays]);
  return (
    <Picker value={picker}>
      <Picked value={{ ...picked, maxDate }}>{children}</Picked>
    </Picker>
  );
};

/** The picked range, and the last day that can be pressed now. */
export const usePickedDates = () => useContext(Picked);

/** Always the same functions: `press` a day, or `show` a range. */
export const useDatePicker = () => useContext(Picker);

/** A range that has both ends starts anew; a day before the start becomes the start. */
const afterPress = (picked: PickedDates, date: string, maxDays?: number): PickedDates => {
  const { startDate, endDate } = picked;
  if (!startDate || endDate || date < startDate) return { startDate: date };
  return date === startDate || date > latestEnd(picked, maxDays) ? picked : { startDate, endDate: date };
};

const latestEnd = ({ startDate, endDate }: PickedDates, maxDays?: number): string =>
  startDate && !endDate && maxDays !== undefined ? addDays(OrbelDate.fromApi(startDate), maxDays).toApi() : NEVER;

/** Comes after every date. */
const NEVER = '~';

const Picked = createContext<PickedDates & { maxDate: string }>({ maxDate: NEVER });
const Picker = createContext({
  press: (_date: string): void => undefined,
  show: (_range: DayRange): void => undefined,
});
