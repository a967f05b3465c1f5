import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { cartItemTotalQuantity } from '@/shop/cart/cart.selectors';
import { firstItemType } from '@/shop/cart/firstCartItem.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { ORDER_ITEM_TYPE } from '../orderItemTypes';

/** "4 Tickets" */
export const CartItemsQuantity = () => {
  const { colors } = useTheme();
  const quantity = useSelector(cartItemTotalQuantity);
  const unit = useSelector(firstItemType) === ORDER_ITEM_TYPE.HOTEL ? 'Room' : 'Ticket';
  return <Text style={[TYPE.small, { color: colors.quiet }]}>{counted(quantity, unit)}</Text>;
};
