import { useCallback, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { COLUMN } from '@/core/theme/design.tokens';
import { afterInteractions } from '@/platform/interactions';
import { getAvailableSkusList } from '@/shop/tickets/productSkus/availableSkus.selectors';
import { useTheme } from '@/ui/theme';
import { showInformation } from './informationSheet';
import { SkuSlice } from './SkuSlice';
import { SkuSliceForActivity } from './SkuSliceForActivity';

/** The ticket types of one time. One that is chosen comes to the top, with the room for its number. */
export const SkuList = ({ productType }: { productType: ProductType }) => {
  const { dark } = useTheme();
  const skus = useSelector(getAvailableSkusList);
  const list = useRef<FlatList<OrderItem>>(null);
  const Row = productType === 'SHOW' ? SkuSlice : SkuSliceForActivity;

  const chosen = useRef<OrderItem>(undefined);
  const choose = useCallback((sku: OrderItem) => {
    chosen.current = sku;
  }, []);
  // The row has grown by then: before, the list would end too early.
  const scrollToChosen = () =>
    afterInteractions(() => {
      const sku = chosen.current;
      chosen.current = undefined;
      if (sku === undefined) return;
      if (sku === skus.at(-1)) list.current?.scrollToEnd();
      else list.current?.scrollToItem({ item: sku });
    });

  return (
    <FlatList
      ref={list}
      data={skus}
      keyExtractor={(sku, index) => `${sku['@SkuId'] ?? ''}-${index}`}
      renderItem={({ item }) => (
        <Row sku={item} productType={productType} onInfoPress={showInformation} onSelect={choose} />
      )}
      onContentSizeChange={scrollToChosen}
      // Without it, a row that has not been measured yet would bring down the app.
      onScrollToIndexFailed={() => undefined}
      indicatorStyle={dark ? 'white' : 'black'}
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  content: COLUMN,
});
