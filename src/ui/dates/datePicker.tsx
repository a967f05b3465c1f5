import { useState } from 'react';
import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import { maxSearchWindow as longestSearch } from '@/core/config/productTypeConfig.readers';
import type { ProductType } from '@/core/config/productTypes';
import { diffDays, getPacificOrbelDate, type OrbelDate } from '@/core/dates';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { type OverlayElement, overlayHost } from '@/platform/overlayHost';
import { getDateRange } from '@/shop/search/searchWidget/dateRange';
import { searchInterval, setDateRange } from '@/shop/search/searchWidget/searchDates.actions';
import { normalizeInterval } from '@/shop/search/searchWidget/searchWidget.selectors';
import { StoreAround } from '../overlays/StoreAround';
import { Calendar } from './calendar/Calendar';
import type { DayRange } from './calendar/pickedDates';

interface DatePickerProps {
  /** Its search form is where the dates come from and go to. Of hotels the rooms are asked for, too. */
  productType: ProductType;
  /** By default today, in the city. */
  minStartDate?: OrbelDate;
  /** How many days after its start the range can end; by default as many as a search can cover. */
  maxSearchWindow?: number;
  /** Runs when the form holds the dates, given as YYYY-MM-DD. The sheet is still on its way down. */
  onConfirm?: (range: DayRange) => void;
  /** Runs when the form holds the reset dates. The sheet stays open. */
  onReset?: () => void;
  /** Runs when the sheet has closed, in place of `DatePickerManager.dismiss`, which it has to call. */
  onDismiss?: () => void;
}

type Done = () => void;

let shown: OverlayElement | undefined;

const dismiss = (done?: Done) => {
  const element = shown;
  if (!element) {
    done?.();
    return;
  }
  element.destroy(() => {
    if (shown === element) shown = undefined;
    done?.();
  });
};

/** The one date picker, above every screen. Until it is gone, requests for another one are dropped. */
export const DatePickerManager = {
  show: (properties: DatePickerProps, done?: Done): void => {
    if (shown) {
      done?.();
      return;
    }
    shown = overlayHost.create(
      <StoreAround>
        <DateRangePicker {...properties} />
      </StoreAround>,
      done,
    );
  },
  dismiss,
  get: (): { current?: OverlayElement } => ({ current: shown }),
};

export const DateRangePicker = ({
  productType,
  minStartDate = getPacificOrbelDate({ atMidnight: true }),
  maxSearchWindow = longestSearch(productType),
  onConfirm,
  onReset,
  onDismiss = dismiss,
}: DatePickerProps) => {
  const { dispatch, getState } = useStore();
  const [ranges] = useState(() => rangesOf(getState(), productType, minStartDate));
  const isHotel = productType === 'HOTEL';

  const write = (range: DayRange) => dispatch(setDateRange({ formSelector: searchWidgetForm(productType), ...range }));
  const report = (event: 'Open' | 'Close') =>
    AnalyticsTracker.trackEvent({
      type: TYPES.DATEPICKER,
      category: `DatePicker ${productType}`,
      action: ACTIONS.CLICK,
      label: `${event} Datepicker for ${productType}`,
    });

  return (
    <Calendar
      {...ranges}
      minStartDate={minStartDate.toApi()}
      maxSearchWindow={maxSearchWindow}
      dayName={isHotel ? 'night' : 'day'}
      roomSelection={isHotel}
      onOpened={() => report('Open')}
      onReset={(range) => {
        write(range);
        report('Open');
        onReset?.();
      }}
      onConfirm={(range) => {
        write(range);
        onConfirm?.(range);
      }}
      onClosed={() => {
        report('Close');
        onDismiss();
      }}
    />
  );
};

/** What the calendar shows at first, and what it can be reset to. */
const rangesOf = (state: AppState, productType: ProductType, minStartDate: OrbelDate) => {
  /** An app left open overnight still has yesterday's dates. */
  const upcoming = ({ startDate, endDate }: { startDate?: OrbelDate; endDate?: OrbelDate }) =>
    startDate && endDate && diffDays(minStartDate, startDate) >= 0
      ? { startDate: startDate.toApi(), endDate: endDate.toApi() }
      : undefined;
  const inForm = getDateRange(state, { productType });
  const defaultRange = upcoming(normalizeInterval(searchInterval(state, productType)));
  return { defaultRange, initialRange: inForm.startDate && (upcoming(inForm) ?? defaultRange) };
};
