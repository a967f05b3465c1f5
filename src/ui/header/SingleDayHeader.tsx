import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react';
import { useStore } from '@/core/store/hooks';
import { useIsInFront } from '@/navigation/toolkit';
import { getSelectedDate } from '@/shop/search/requestSearchResults/searchState.selectors';
import { SearchWidgetSingleDay } from '../dates/SearchWidgetSingleDay';
import { useCityDay } from '../dates/useCityDay';

/** The strip of days. In an app that was left open overnight it starts afresh, and the screen hears of the day it chose. */
export const SingleDayHeader = (props: ComponentProps<typeof SearchWidgetSingleDay>) => {
  const { getState } = useStore();
  const isInFront = useIsInFront();
  const today = useCityDay();
  const [day, setDay] = useState(today);
  // Below another screen it waits: the search belongs to the one in front.
  if (isInFront && day !== today) setDay(today);

  const [firstDay] = useState(today);
  const tellDay = useEffectEvent(() => {
    const chosen = getSelectedDate(getState());
    if (chosen) props.onDateChange?.(chosen);
  });
  useEffect(() => {
    if (day !== firstDay) tellDay();
  }, [day, firstDay]);

  return <SearchWidgetSingleDay key={day} isInFront={isInFront} {...props} />;
};
