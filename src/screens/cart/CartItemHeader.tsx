import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { productTypeForCartItem } from '@/shop/cart/cartItem.selectors';
import { cartItemImageUrlSelector } from '@/shop/cart/cartPicture.selectors';
import { Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import { useTheme } from '@/ui/theme';

interface CartItemHeaderProps {
  item: OrderItem;
  title?: string;
  /** Stands under the title. */
  children?: ReactNode;
}

/** What a line of the cart is: its picture, its name, and what tells it from others of that name. */
export const CartItemHeader = ({ item, title, children }: CartItemHeaderProps) => {
  const { colors } = useTheme();
  const uri = useSelector((state) =>
    cartItemImageUrlSelector(state, { productId: item['@ProductId'], productType: productTypeForCartItem(item) }),
  );
  return (
    <View style={[styles.panel, { backgroundColor: colors.sand }]}>
      <AsyncImage source={{ uri }} style={styles.picture} />
      <View style={styles.about}>
        <Text role="heading" style={TYPE.name}>
          {title}
        </Text>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', columnGap: SPACE.md, padding: SPACE.md },
  picture: { width: '31%', maxWidth: 160, aspectRatio: 7 / 6, alignSelf: 'flex-start', borderRadius: RADIUS.control },
  about: { flex: 1, rowGap: 2 },
});
