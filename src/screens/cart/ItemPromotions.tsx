import type { OrderItem } from '@/api/types/orderItems';
import { cartItemPromotionsSelector } from '@/shop/cart/lines/cartItem.selectors';
import { COLOR, Promotion } from '@/ui';
import { useTheme } from '@/ui/theme';

export const ItemPromotions = ({ item }: { item: OrderItem }) => {
  const { colors } = useTheme();
  return cartItemPromotionsSelector(item).map(({ Name, Type }, index) => (
    <Promotion
      key={index}
      title={Name}
      type={Type}
      iconColor={COLOR.ardenza.colorArdenzaOrange}
      textStyle={{ color: colors.emberWord }}
    />
  ));
};
