import { useSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { cartItemsSelector, cartItemTotalQuantity } from '@/shop/cart/cart.selectors';
import { isHotelItem, quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** "4 Tickets", "2 Rooms", or "2 Rooms, 4 Tickets" */
export const CartItemsQuantity = () => {
  const { colors } = useTheme();
  const rooms = useSelector(roomsInCart);
  const tickets = useSelector(cartItemTotalQuantity) - rooms;
  const quantities = [rooms > 0 && counted(rooms, 'Room'), (tickets > 0 || rooms === 0) && counted(tickets, 'Ticket')];
  // On narrow phones the line may only break between the two.
  const text = quantities
    .filter(Boolean)
    .join(', ')
    .replace(/(?<=\d) /g, '\u00a0');
  return <Text style={[TYPE.small, { color: colors.quiet }]}>{text}</Text>;
};

const roomsInCart = (state: AppState): number =>
  cartItemsSelector(state)
    .filter(isHotelItem)
    .reduce((sum, item) => sum + (quantityForCartItem(item) ?? 0), 0);
