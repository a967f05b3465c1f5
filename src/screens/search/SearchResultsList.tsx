import { memo, useEffect, useRef } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { COLUMN, SPACE } from '@/core/theme/design.tokens';
import { toggleNativeRefreshSel } from '@/core/uiSlices/nativeToggle.selectors';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { hasPages } from '@/navigation/routePaths';
import { useNavigator } from '@/navigation/toolkit';
import { useInsets } from '@/platform/safeArea';
import { cardRecordOf } from '@/screens/shared/card/cardRecord';
import { CARD_HEIGHT, SearchResultsSlimSlice } from '@/screens/shared/card/SearchResultsSlimSlice';
import type { SearchResultItem } from '@/shop/search/requestSearchResults/search.types';
import { getSortId } from '@/shop/search/requestSearchResults/searchState.selectors';
import { EmptySearchResults } from './EmptySearchResults';
import { I13nVirtualizedList, rowKey } from './I13nVirtualizedList';

interface SearchResultsListProps {
  products?: readonly SearchResultItem[];
  /** That of the screen. */
  productType: ProductType;
  /** Meanwhile there are no rows. */
  fetching?: boolean;
  /** Only sold out on the chosen day. */
  unavailableProductIds?: readonly (Id | undefined)[];
  merchListName?: string;
  handleFilterPress?: () => void;
  handleDatePress?: () => void;
}

/** The cards of the products that were found, or why there are none. */
export const SearchResultsList = ({
  products = EMPTY_LIST,
  productType,
  fetching = false,
  unavailableProductIds = EMPTY_LIST,
  merchListName,
  handleFilterPress,
  handleDatePress,
}: SearchResultsListProps) => {
  const dispatch = useDispatch();
  const keys = keysOf(products);
  const list = useRef<FlatList<SearchResultItem>>(null);
  const sortId = useSelector((state) => getSortId(state)());
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [sortId]);
  const { bottom } = useInsets();
  return (
    <I13nVirtualizedList
      ref={list}
      merchList={merchListName}
      data={fetching ? EMPTY_LIST : products}
      keyExtractor={(_, index) => keys[index] ?? ''}
      getItemLayout={(_, index) => ({ length: PITCH, offset: SPACE.md + PITCH * index, index })}
      renderItem={({ item, index }) => (
        <ResultRow
          item={item}
          productType={productType}
          listingNumber={index}
          unavailable={unavailableProductIds.includes(item.ProductId)}
          merchListName={merchListName}
        />
      )}
      ListEmptyComponent={
        fetching ? null : <EmptySearchResults handleFilterPress={handleFilterPress} handleDatePress={handleDatePress} />
      }
      refreshing={fetching}
      onRefresh={() => void dispatch(toggle(toggleNativeRefreshSel))}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + SPACE.md }]}
    />
  );
};

interface ResultRowProps {
  item: SearchResultItem;
  productType: ProductType;
  listingNumber: number;
  unavailable: boolean;
  merchListName?: string;
}

const ResultRow = memo(function ResultRow({ item, productType, ...place }: ResultRowProps) {
  const { navigate } = useNavigator();
  const record = cardRecordOf(item, { productType, ...place });
  const open = () => {
    const { productId } = record;
    if (hasPages(productType) && productId !== undefined)
      navigate(`${productType}_Details`, { ...record, productId, productType });
  };
  return (
    <View style={styles.row}>
      <SearchResultsSlimSlice {...record} onPress={open} />
    </View>
  );
});

/** A hotel can stand in the list twice. Only its second row gets another key, or a new order would render all rows anew. */
const keysOf = memoizeEach((products: readonly SearchResultItem[]) => {
  const counts = new Map<string, number>();
  return products.map((item) => {
    const key = rowKey(item);
    const before = counts.get(key) ?? 0;
    counts.set(key, before + 1);
    return before > 0 ? `${key}-${before}` : key;
  });
});

const PITCH = CARD_HEIGHT + SPACE.sm;

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: SPACE.md },
  row: { ...COLUMN, height: PITCH, paddingHorizontal: SPACE.md, paddingBottom: SPACE.sm },
});
