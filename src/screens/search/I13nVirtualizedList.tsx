import { type Ref, useEffect, useRef, useState } from 'react';
import { FlatList, type FlatListProps, type ViewToken } from 'react-native';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import { alpha } from '@/core/theme/palette';
import { PullToRefresh } from '@/platform/views/PullToRefresh';
import type { SearchResultItem } from '@/shop/search/requestSearchResults/search.types';
import { COLOR } from '@/ui';

interface I13nVirtualizedListProps extends FlatListProps<SearchResultItem> {
  /** The merchandising list that the rows come from. */
  merchList?: string;
  ref?: Ref<FlatList<SearchResultItem>>;
}

/** The rows that have been reported, by their keys. */
const seen = new Set<string>();

/** Two rows of one product are one to analytics. */
export const rowKey = (item: SearchResultItem): string => `${item.ProductId}-${item['@SkuId']}`;

/** A long list of products. It reports each one that comes into sight, and again after the list has rendered anew. */
export const I13nVirtualizedList = ({ merchList, refreshing, onRefresh, ...rest }: I13nVirtualizedListProps) => {
  const listName = useRef(merchList);
  useEffect(() => {
    listName.current = merchList;
    return () => seen.clear();
  });
  // A list refuses another function later on.
  const [report] = useState(() => ({ viewableItems }: { viewableItems: ViewToken<SearchResultItem>[] }) => {
    for (const { item, index } of viewableItems) {
      const key = rowKey(item);
      if (seen.has(key)) continue;
      seen.add(key);
      AnalyticsTracker.trackEvent({
        action: ACTIONS.IMPRESSION,
        category: 'searchResults',
        label: item.ProductName,
        position: (index ?? 0) + 1,
        productData: { price: item.ProductPriceFull, productId: item.ProductId, merchList: listName.current },
      });
    }
  });

  return (
    <FlatList
      windowSize={8}
      maxToRenderPerBatch={8}
      initialNumToRender={5}
      removeClippedSubviews
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <PullToRefresh
          refreshing={refreshing === true}
          onRefresh={onRefresh ?? undefined}
          colors={[orange]}
          progressBackgroundColor={COLOR.white}
          tintColor={alpha(orange, 0.8)}
        />
      }
      {...rest}
      viewabilityConfig={inSight}
      onViewableItemsChanged={report}
    />
  );
};

const orange = COLOR.ardenza.colorArdenzaOrange;
const inSight = { viewAreaCoveragePercentThreshold: 90 };
