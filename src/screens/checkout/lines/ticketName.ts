import type { OrderItem } from '@/api/types/orderItems';
import { quantityForCartItem } from '@/shop/cart/cartItem.selectors';
import { cartItemSkuName } from '@/shop/cart/cartItemName.selectors';

/** The service names reservations in the plural. */
export const ticketName = (item: OrderItem): string | undefined =>
  item['@SkuName'] === 'Dining Reservations' && quantityForCartItem(item) === 1
    ? 'Dining Reservation'
    : cartItemSkuName(item);
