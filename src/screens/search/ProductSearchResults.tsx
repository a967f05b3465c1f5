import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AnalyticsTracker } from '@/analytics';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { addDays, diffDays, getPacificOrbelDate, OrbelDate } from '@/core/dates';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { useSelector, useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { type ScreenProps, useIsInFront } from '@/navigation/toolkit';
import { animateNextLayout } from '@/platform/animation';
import { makeSRPQuery } from '@/shop/search/query.builders';
import {
  getSearchResultsList,
  setFilterSingleDaySearchResults,
} from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { getProductsWithAvailability } from '@/shop/search/requestSearchResults/searchDay.selectors';
import {
  getFetchError,
  getSearchDates,
  getSelectedDate,
} from '@/shop/search/requestSearchResults/searchState.selectors';
import { isInRange } from '@/shop/search/searchWidget/dateRange';
import { nameOfDates, searchInterval, setDateRange } from '@/shop/search/searchWidget/searchDates.actions';
import { saveSearchWidget } from '@/shop/search/searchWidget/searchWidget.actions';
import { normalizeInterval } from '@/shop/search/searchWidget/searchWidget.selectors';
import { ResultsPage } from './ResultsPage';

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    [results: `${string}SearchResults`]: {
      productType: ProductType;
      sortId?: string;
      /** Joined with "-". */
      categoryId?: string;
      /** As YYYYMMDD. */
      startDate?: string;
      endDate?: string;
      roomQty?: number;
    };
  }
}

/** How many days after the chosen one a search covers. */
const DEFAULT_SEARCH_DAYS = 14;

/** The results for all that is sold by the day: everything but hotels. */
export const ProductSearchResults = ({ navigation }: ScreenProps<'SHOW_SearchResults'>) => {
  const { productType = 'SHOW' } = navigation.params;
  const { dispatch, getState } = useStore();
  const selectedDate = useSelector(getSelectedDate);
  const { products, unavailableProductIds } = useSelector(getProductsWithAvailability);
  const merchListName = getConfig([productType, 'searchResults'])?.merchList;
  const [isCovered, cover] = useCover();
  const reportView = useViewReport();
  // The strip of days, which renders after this, chooses tomorrow once the evening has come. Tonight counts, too.
  const [firstDay] = useState(() => dayToShow(getState(), productType));

  const shown = useRef<string>(undefined);
  const showDates = (startDate: OrbelDate, endDate: OrbelDate) => {
    dispatch(
      setDateRange({
        formSelector: searchWidgetForm(productType),
        startDate: startDate.toApi(),
        endDate: endDate.toApi(),
      }),
    );
    shown.current = nameOfDates(getState(), productType);
  };

  const searchFrom = (day: OrbelDate) => {
    const { startDate, endDate } = normalizeInterval(windowFrom(day), { fixedEndDateWhenNotPast: true });
    showDates(startDate, endDate);
    const query = makeSRPQuery({ productType, startDate, endDate, defaultMerchList: merchListName });
    void dispatch(getSearchResultsList({ ...query, handleAnalyticsPageview: reportView }));
  };

  /** The strip has chosen the day already. After a failure there is nothing more to do. */
  const changeDay = (day: OrbelDate) => {
    animateNextLayout(200);
    if (productType === 'SHOW' && !day.isSameDate(selectedDate)) cover();
    const state = getState();
    if (getFetchError(state)) return;
    const saved = searchInterval(state, productType);
    const { startDate, endDate } = getSearchDates(state);
    if (endDate && isInRange(day, saved) && isInRange(day, { startDate, endDate })) {
      showDates(day, endDate);
      return;
    }
    dispatch(saveSearchWidget({ productType, ...windowFrom(day) }));
    searchFrom(day);
  };

  /**
   * The header names the dates of the form, which others write, too: the page of a product, or a link to these very
   * results. The link has chosen its day as well.
   */
  const followForm = useEffectEvent(() => {
    const state = getState();
    if (shown.current === undefined || shown.current === nameOfDates(state, productType)) return;
    const day = dayToShow(state, productType);
    const { startDate, endDate } = getSearchDates(state);
    if (endDate && day.isSameDate(getSelectedDate(state)) && isInRange(day, { startDate, endDate }))
      showDates(day, endDate);
    else searchFrom(day);
  });
  const isInFront = useIsInFront();
  const named = useSelector((state) => nameOfDates(state, productType));
  useEffect(() => {
    if (isInFront) followForm();
  }, [isInFront, named]);

  const changeDates = (range: { startDate: string; endDate: string }) => {
    const startDate = OrbelDate.fromApi(range.startDate);
    dispatch(saveSearchWidget({ productType, startDate, endDate: OrbelDate.fromApi(range.endDate) }));
    dispatch(setFilterSingleDaySearchResults({ selectedDate: startDate }));
    searchFrom(startDate);
  };

  return (
    <ResultsPage
      productType={productType}
      products={products}
      unavailableProductIds={unavailableProductIds}
      merchListName={merchListName}
      search={({ isFirst }) => searchFrom(isFirst ? firstDay : dayToShow(getState(), productType))}
      isCovered={isCovered}
      useSingleDay={getConfig([productType, 'singleDaySearch'])}
      onDateChange={changeDay}
      onDateConfirm={changeDates}
    />
  );
};

/** The chosen day, or else the first one of the last search. A day that is over counts as none. */
const dayToShow = (state: AppState, productType: ProductType): OrbelDate => {
  const chosen = getSelectedDate(state);
  const isOver = !chosen || diffDays(getPacificOrbelDate(), chosen) < 0;
  return isOver ? searchInterval(state, productType).startDate : chosen;
};

const windowFrom = (day: OrbelDate) => ({ startDate: day, endDate: addDays(day, DEFAULT_SEARCH_DAYS) });

/** Covers the screen for a moment. */
const useCover = (): [isCovered: boolean, cover: () => void] => {
  const [isCovered, setCovered] = useState(false);
  useEffect(() => {
    if (!isCovered) return undefined;
    const timer = setTimeout(() => setCovered(false), 750);
    return () => clearTimeout(timer);
  }, [isCovered]);
  return [isCovered, () => setCovered(true)];
};

/** Tells of the screen with its first search. */
const useViewReport = () => {
  const isReported = useRef(false);
  return useCallback(() => {
    if (!isReported.current) AnalyticsTracker.trackScreenView({ screenName: 'Details' });
    isReported.current = true;
  }, []);
};
