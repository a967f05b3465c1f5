import { useEffect, useEffectEvent } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ProductInfo } from '@/api/api.constants';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { COLUMN, SPACE } from '@/core/theme/design.tokens';
import { memoizeEach } from '@/core/util/memoizeEach';
import { useInsets } from '@/platform/safeArea';
import { PullToRefresh } from '@/platform/views/PullToRefresh';
import { getFilteredOrders, type ItemOrder } from '@/shop/account/myAccount.selectors';
import { getProductCatalogData } from '@/shop/catalog/catalogData/catalogData.actions';
import { EmptyPage, FailedPage } from '@/ui';
import { cardHeight, OrderHistorySlice } from './OrderHistorySlice';

const { Images, PropertyName, Details } = ProductInfo.Flags;

interface OrderHistoryListProps {
  showPastOrders: boolean;
  /** Until then, nothing is said about a list without orders. */
  isLoaded: boolean;
  /** Given when they did not load. */
  onRetry?: () => void;
  isRefreshing: boolean;
  onRefresh: () => void;
}

/** One card for each thing that was bought. */
export const OrderHistoryList = ({
  showPastOrders,
  isLoaded,
  onRetry,
  isRefreshing,
  onRefresh,
}: OrderHistoryListProps) => {
  const dispatch = useDispatch();
  const orders = useSelector((state) => getFilteredOrders(state, { showPastOrders }));
  const layouts = layoutsOf(orders);
  const { bottom } = useInsets();

  const loadProducts = useEffectEvent(() => {
    const productId = [...new Set(orders.flatMap((order) => itemOf(order)?.ProductInfo?.['@ProductId'] || []))];
    if (productId.length > 0)
      void dispatch(getProductCatalogData({ productId, productInfoFlags: Images | PropertyName | Details }));
  });
  useEffect(() => loadProducts(), [orders.length]);

  return (
    <FlatList
      data={orders}
      keyExtractor={(order) => `${order['@ConfirmationNumber']}-${itemOf(order)?.['@Id']}`}
      getItemLayout={(_, index) => layouts[index] ?? { length: 0, offset: 0, index }}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <OrderHistorySlice order={item} />
        </View>
      )}
      initialNumToRender={3}
      showsVerticalScrollIndicator={false}
      ListEmptyComponent={
        isLoaded ? (
          <EmptyPage icon="receipt" title="NO ORDERS TO SHOW" />
        ) : onRetry ? (
          <FailedPage text="Your orders did not load." onRetry={onRetry} />
        ) : null
      }
      refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={onRefresh} />}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + SPACE.md }]}
    />
  );
};

const layoutsOf = memoizeEach((orders: readonly ItemOrder[]) => {
  let offset: number = SPACE.md;
  return orders.map((order, index) => {
    const layout = { length: cardHeight(order) + SPACE.sm, offset, index };
    offset += layout.length;
    return layout;
  });
});

const itemOf = ({ OrderItems }: ItemOrder) => OrderItems?.OrderItem;

const styles = StyleSheet.create({
  list: { ...COLUMN, flexGrow: 1, padding: SPACE.md },
  row: { paddingBottom: SPACE.sm },
});
