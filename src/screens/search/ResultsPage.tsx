import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import type { Id } from '@/api/types/values';
import { getConfig } from '@/core/config/app.config';
import { categoryIdSelector } from '@/core/config/productTypeConfig.readers';
import type { ProductType } from '@/core/config/productTypes';
import { useDispatch, useSelector, useStore } from '@/core/store/hooks';
import { SIZE } from '@/core/theme/design.tokens';
import { toggleNativeRefreshSel } from '@/core/uiSlices/nativeToggle.selectors';
import { toggleOff } from '@/core/uiSlices/simpleToggle.actions';
import { uppercaseFirst } from '@/core/util/text';
import { useIsInFront, useNavigator } from '@/navigation/toolkit';
import { SearchSuggestionList } from '@/screens/shared/suggestions/SearchSuggestionList';
import { setFullTextSearchQuery } from '@/shop/search/fullTextSearch/fullTextSearchSuggest.actions';
import { setSearchParams } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import type { SearchResultItem } from '@/shop/search/requestSearchResults/search.types';
import { getSearchResults } from '@/shop/search/requestSearchResults/searchRows.selectors';
import { getSortId } from '@/shop/search/requestSearchResults/searchState.selectors';
import { Indicator, Logo, showError, Surface } from '@/ui';
import { DatePickerManager } from '@/ui/dates/datePicker';
import { Header, type HeaderProps } from '@/ui/header/Header';
import { showSearchOptions } from './searchOptions/SearchOptions';
import { SearchResultsList } from './SearchResultsList';

interface ResultsPageProps extends Pick<HeaderProps, 'useSingleDay' | 'onDateChange'> {
  productType: ProductType;
  /** What the store holds, which can be the results of another screen. */
  products?: readonly SearchResultItem[];
  unavailableProductIds?: readonly (Id | undefined)[];
  merchListName?: string;
  /** Searches for what the screen is to show. */
  search: (options: { isFirst: boolean }) => void;
  onDateConfirm: NonNullable<HeaderProps['onDateConfirm']>;
  /** For a moment nothing can be pressed. */
  isCovered?: boolean;
}

/**
 * The results of a search, with all that leads to others. The store holds only one search for all screens, so this one
 * searches again when it comes back to the front and finds other results.
 */
export const ResultsPage = ({
  productType,
  products,
  unavailableProductIds,
  merchListName,
  search,
  onDateConfirm,
  isCovered = false,
  ...header
}: ResultsPageProps) => {
  const dispatch = useDispatch();
  const { width } = useWindowDimensions();
  const isInFront = useIsInFront();
  const { items, key, fetching, fetchError } = useSelector(getSearchResults);
  const isOwn = key?.productType === productType && !fetchError;
  const isAwaited = fetching || (!isOwn && !fetchError);
  useSortOfRoute(productType);

  const hasSearched = useRef(false);
  const begin = useEffectEvent(() => {
    // What is still being fetched here is for another screen.
    if (!hasSearched.current || !isOwn || fetching) search({ isFirst: !hasSearched.current });
    hasSearched.current = true;
  });
  useEffect(() => {
    if (isInFront) begin();
  }, [isInFront]);

  const refreshes = useRefreshes(() => {
    if (fetchError) search({ isFirst: false });
  });

  const pickDates = () => DatePickerManager.show({ productType, onConfirm: onDateConfirm });
  const openFilters = () => {
    if (isOwn && items.length > 0) showSearchOptions(productType);
    else showError('No products to filter!');
  };
  const filterIcon = productType === 'HOTEL' ? 'filter-list' : 'tune';

  return (
    <View style={styles.page}>
      <Header
        {...header}
        productType={productType}
        // On narrow phones it would touch the icons.
        title={
          <Logo
            aria-label={`${uppercaseFirst(productType)}s`}
            width={Math.min(width, SIZE.column) / (width < 360 ? 4 : 3)}
          />
        }
        searchType="nativeToolbar"
        searchable={{
          placeholder: 'Search hotels, shows & more',
          onChangeText: (text) => dispatch(setFullTextSearchQuery(text)),
        }}
        rightIcons={[filterIcon, 'date-range']}
        onRightElementPress={({ action }) => {
          if (action === 'date-range') pickDates();
          else {
            if (action === 'tune') reportFilters(productType);
            openFilters();
          }
        }}
        enableListHeader
        onDateConfirm={onDateConfirm}
        isFetching={fetching && isInFront}
      >
        <Surface style={styles.page}>
          <SearchSuggestionList>
            <SearchResultsList
              key={refreshes}
              productType={productType}
              fetching={isAwaited}
              products={isOwn ? products : undefined}
              unavailableProductIds={unavailableProductIds}
              merchListName={merchListName}
              handleFilterPress={openFilters}
              handleDatePress={pickDates}
            />
            <Indicator shouldDisplay={isAwaited && isInFront && !isCovered} hideText={false} />
          </SearchSuggestionList>
        </Surface>
      </Header>
      <Indicator shouldDisplay={isCovered} fullScreen />
    </View>
  );
};

const reportFilters = (productType: ProductType) =>
  AnalyticsTracker.trackEvent({
    type: TYPES.FILTER,
    action: ACTIONS.CLICK,
    category: `${productType}-${TYPES.SEARCH_RESULTS}`,
    label: `${TYPES.SEARCH_RESULTS} ${TYPES.FILTER}`,
  });

/** Follows the requests to refresh, which come from a pull on the list or the return of the network. Gives their number. */
const useRefreshes = (refresh: () => void): number => {
  const dispatch = useDispatch();
  const isRequested = useSelector(toggleNativeRefreshSel) ?? false;
  const isWanted = useIsInFront() && isRequested;
  const [{ count, isUnderWay }, setRefreshes] = useState({ count: 0, isUnderWay: false });
  if (isUnderWay !== isWanted) setRefreshes({ count: count + Number(isWanted), isUnderWay: isWanted });

  const run = useEffectEvent(() => {
    dispatch(toggleOff(toggleNativeRefreshSel));
    refresh();
  });
  useEffect(() => {
    if (isWanted) run();
  }, [isWanted]);
  return count;
};

/** A search begins with the sort and the category that its link names. */
const useSortOfRoute = (productType: ProductType) => {
  const { dispatch, getState } = useStore();
  const { params } = useNavigator<'SHOW_SearchResults'>();
  const { sortId: sortIdParam, categoryId: categoryIds } = params;
  const set = useEffectEvent(() => {
    const fallback = getConfig([productType, 'searchWidget'])?.default.sortId;
    const [categoryId = ''] = categoryIdSelector(productType, categoryIds?.split('-')) ?? [];
    const sortId = getSortId(getState())({ sortIdParam, fallback });
    dispatch(setSearchParams({ sortId, filterId: String(categoryId) }));
  });
  // A link can come to results that are open.
  useEffect(() => set(), [sortIdParam, categoryIds]);
};

const styles = StyleSheet.create({ page: { flex: 1 } });
