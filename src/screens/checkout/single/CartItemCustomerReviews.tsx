import { StyleSheet, View } from 'react-native';
import { getConfig } from '@/core/config/app.config';
import { useSelector } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { unreachable } from '@/platform/unreachable';
import { useReviewsRequest } from '@/screens/shared/product/useReviewsRequest';
import { firstCartItemProductId, firstCartItemProductType } from '@/shop/cart/firstCartItem.selectors';
import {
  getAvgRatingByProductId,
  getReviewStatisticsByProductIdFactory,
} from '@/shop/catalog/productReviews/productReviews.selectors';
import { Divider, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** How guests rate the order's product: on the whole, and for what counts with its kind. */
export const CartItemCustomerReviews = () => {
  const { colors } = useTheme();
  const productId = useSelector(firstCartItemProductId);
  const productType = useSelector(firstCartItemProductType);
  const rating = useSelector((state) => getAvgRatingByProductId(state, { productId }));
  const { SecondaryRatingsAverages: averages = EMPTY_RECORD } = useSelector((state) =>
    getReviewStatisticsByProductIdFactory(state)(productId),
  );

  // A rating from earlier shows at once.
  const isAwaited = useReviewsRequest({ productId }) && rating === undefined;
  if (!isAwaited && !(Number(rating) > 0)) return null;
  const featured = (productType && getConfig([productType, 'featuredRatings'])) || EMPTY_LIST;
  const rated = featured.filter(({ rating: name }) => isAwaited || Number(averages[name]) > 0);
  return (
    <View style={[styles.block, isAwaited && styles.awaited]} {...(isAwaited && unreachable)}>
      <Divider />
      <View style={styles.row}>
        <View style={[styles.badge, { backgroundColor: colors.sand }]}>
          <Text style={TYPE.price}>
            {rating ?? '0.0'}
            <Text style={styles.scale}> / 5</Text>
          </Text>
        </View>
        {/* Two columns, each as wide as its words. */}
        {[0, 1].map((column) => (
          <View key={column} style={styles.column}>
            {rated
              .filter((_, index) => index % 2 === column)
              .map(({ rating: name, text }) => (
                <Text key={name} style={TYPE.small}>
                  <Text style={styles.average}>{averages[name] ?? '0.0'}</Text>
                  {`  ${text}`}
                </Text>
              ))}
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { paddingHorizontal: SPACE.lg },
  awaited: { opacity: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  badge: { paddingHorizontal: 10, paddingVertical: SPACE.sm, borderRadius: RADIUS.card },
  scale: { fontSize: 10, fontWeight: '400' },
  column: { flexShrink: 1, alignSelf: 'flex-start' },
  average: { fontWeight: '700' },
});
