import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatNumber } from '@/core/util/number.formatter';
import { ProductDetailsSlideshow } from '@/screens/shared/product/ProductDetailsSlideshow';
import { cartItemLocation, cartItemProductName } from '@/shop/cart/cartItemName.selectors';
import { firstCartItemSelector } from '@/shop/cart/firstCartItem.selectors';
import {
  customerRatingById,
  customerReviewCountById,
  getCatalogSlideShowImages,
} from '@/shop/catalog/catalogData/catalogData.selectors';
import { Icon, Stars, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { CartItemCustomerReviews } from './CartItemCustomerReviews';

/** What the order is for, as the catalogue shows it: that comes with the cart, whatever product was open before. */
export const BillingHeader = () => {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const cartItem = useSelector(firstCartItemSelector);
  const product = { productId: cartItem['@ProductId'] };
  const images = useSelector((state) => getCatalogSlideShowImages(state, product));
  const name = useSelector((state) => cartItemProductName(state, { cartItem }));
  const place = useSelector((state) => cartItemLocation(state, { cartItem }));
  const rating = useSelector((state) => customerRatingById(state, product));
  const reviewCount = useSelector((state) => customerReviewCountById(state, product));
  return (
    <>
      <View style={{ height: Math.min(width, SIZE.column) / 1.9, backgroundColor: colors.sand }}>
        <ProductDetailsSlideshow {...product} slideshowImages={images} />
      </View>
      <View style={styles.words}>
        <Text role="heading" style={TYPE.row}>
          {name}
        </Text>
        {place && (
          <View style={[styles.row, styles.location]}>
            <Icon name="location-on" size={14} color={colors.quiet} />
            <Text numberOfLines={2} style={[TYPE.small, styles.place, { color: colors.quiet }]}>
              {place}
            </Text>
          </View>
        )}
        <View style={styles.row}>
          <Stars rating={rating} size={20} color={colors.primary} />
          {reviewCount !== undefined && <Text style={TYPE.small}>{` (${formatNumber(reviewCount, 0)} reviews)`}</Text>}
        </View>
      </View>
      <CartItemCustomerReviews />
    </>
  );
};

const styles = StyleSheet.create({
  words: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.md },
  row: { flexDirection: 'row', alignItems: 'center' },
  // The glyph has room around it.
  location: { marginLeft: -SPACE.xs },
  place: { flexShrink: 1 },
});
