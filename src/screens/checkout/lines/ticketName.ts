import type { OrderItem } from '@/api/types/orderItems';
import { cartItemSkuName } from '@/shop/cart/cartItemName.selectors';
import { quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';

/** The service names reservations in the plural. */
export const ticketName = (item: OrderItem): string | undefined =>
  item['@SkuName'] === 'Dining Reservations' && quantityForCartItem(item) === 1
    ? 'Dining Reservation'
    : cartItemSkuName(item);
