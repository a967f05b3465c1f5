import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { printServerDateTime } from '@/core/dates';
import { networkUrl } from '@/core/fetch';
import { useSelector } from '@/core/store/hooks';
import { PICTURE_SHADOW, RADIUS, SPACE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { useNavigator } from '@/navigation/toolkit';
import { CachedImage } from '@/platform/views/CachedImage';
import { ProductTypeBadge } from '@/screens/shared/card/ProductTypeBadge';
import { isStay, type ItemOrder } from '@/shop/account/myAccount.selectors';
import { getProductImageBySizeWithGlobalFallback } from '@/shop/catalog/catalogData/catalogData.selectors';
import { Card, COLOR, Ripple, Text } from '@/ui';
import { urlWithDomain } from '@/ui/htmlText';
import { useTheme } from '@/ui/theme';
import { OrderItemContent } from './OrderItemContent';
import { isCancelled, productOf } from './orders.selectors';

/** Equal for all cards of a kind, so that the list knows where each one lies. */
export const cardHeight = (order: ItemOrder): number => {
  if (isCancelled(order)) return 264;
  return isStay(order.OrderItems?.OrderItem?.ProductInfo?.['@ProductType']) ? 377 : 361;
};

/** One thing that was bought. A press opens its tickets. */
export const OrderHistorySlice = memo(function OrderHistorySlice({ order }: { order: ItemOrder }) {
  const { colors } = useTheme();
  const { navigate } = useNavigator();
  const item = order.OrderItems?.OrderItem;
  const key = { orderId: order['@Id'], orderItemId: item?.['@Id'] };
  const { productId, productType, productName, eventDate, eventEndDate } = productOf(item);
  const day = printServerDateTime(eventDate, { excludeTime: isStay(productType) || eventDate === eventEndDate });
  const image = useSelector((state) => getProductImageBySizeWithGlobalFallback(state, { productId }));

  return (
    <Card style={{ height: cardHeight(order) }}>
      <Ripple
        aria-label={[
          productName,
          day,
          `Order # ${order['@ConfirmationNumber'] ?? ''}`,
          isCancelled(order) && 'Cancelled',
        ]
          .filter(Boolean)
          .join(', ')}
        i13nModel={{
          type: TYPES.ORDER_HISTORY,
          category: 'MyAccount',
          action: ACTIONS.CLICK,
          label: [productName, key.orderId, key.orderItemId].join('-'),
        }}
        onPress={() => navigate('OrderDetails', { params: key })}
        style={styles.card}
      >
        <View style={[styles.picture, { backgroundColor: colors.sand }]}>
          {typeof image === 'string' && (
            <CachedImage source={{ uri: networkUrl(urlWithDomain(image)) }} style={StyleSheet.absoluteFill} />
          )}
          <View style={styles.veil} />
          {productType && <ProductTypeBadge productType={productType} style={styles.badge} />}
          <Text numberOfLines={2} style={styles.name}>
            {productName}
          </Text>
        </View>
        <OrderItemContent {...key} />
      </Ripple>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: RADIUS.card },
  picture: { height: 150, justifyContent: 'flex-end' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: alpha(COLOR.black, 0.35) },
  badge: { position: 'absolute', top: 10, left: 10 },
  // A browser would show a piece of a third line in a padding.
  name: { ...PICTURE_SHADOW, margin: SPACE.md, color: COLOR.white, fontSize: 16, fontWeight: '500' },
});
