import type { StyleProp, ViewStyle } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { productTypeForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { cartItemImageUrlSelector } from '@/shop/cart/lines/cartPicture.selectors';
import { AsyncImage } from '@/ui/AsyncImage';

export const CartItemPicture = ({ item, style }: { item: OrderItem; style: StyleProp<ViewStyle> }) => {
  const uri = useSelector((state) =>
    cartItemImageUrlSelector(state, { productId: item['@ProductId'], productType: productTypeForCartItem(item) }),
  );
  return <AsyncImage source={{ uri }} style={style} />;
};
