import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ACTIONS } from '@/analytics';
import type { Id } from '@/api/types/values';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { chosen } from '@/platform/chosen';
import { haptic } from '@/platform/haptics';
import { toggleFavoritedProduct } from '@/shop/catalog/favoritedProducts/favoritedProducts.actions';
import { generateProductIsFavorited } from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import { getProductInfo } from '@/shop/product/productState.selectors';
import { COLOR, IconToggle } from '@/ui';

interface FavoriteIconProps {
  /** Without it, the heart is that of the open product. */
  id?: Id;
  name?: string;
  size?: number;
  showShadow?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The heart that keeps a product. */
export const FavoriteIcon = ({ id, name, size, showShadow = false, style }: FavoriteIconProps) => {
  const dispatch = useDispatch();
  const [isFavoritedIn] = useState(generateProductIsFavorited);
  const { productId, productName, isFavorited } = useSelector((state) => {
    const held = getProductInfo(state);
    const ofHeart = id ?? held.ProductId;
    return {
      productId: ofHeart,
      productName: name ?? held.ProductName ?? '',
      isFavorited: isFavoritedIn(state, { productId: ofHeart }),
    };
  });

  return (
    <IconToggle
      name={isFavorited ? 'favorite' : 'favorite-border'}
      aria-label={`Favorite: ${productName}`}
      {...chosen(isFavorited)}
      color={isFavorited ? COLOR.red400 : COLOR.white}
      size={size}
      iconStyle={showShadow && styles.shadow}
      containerStyle={style}
      i13nModel={{
        action: ACTIONS.CLICK,
        category: 'Favorites',
        label: productId,
        value: !isFavorited,
        type: 'favorites',
      }}
      onPress={() => {
        haptic('selection');
        dispatch(toggleFavoritedProduct({ productId }));
      }}
    />
  );
};

const styles = StyleSheet.create({
  shadow: {
    textShadowColor: 'rgba(0, 0, 0, 0.8)',
    textShadowOffset: { width: 0, height: 3 },
    textShadowRadius: 4.65,
  },
});
