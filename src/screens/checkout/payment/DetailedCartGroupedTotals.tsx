import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { add } from '@/core/util/money';
import { counted, plural } from '@/core/util/text';
import { cartItemProductName } from '@/shop/cart/cartItemName.selectors';
import {
  getTotalWithoutAdditionalCharges,
  isHotelItem,
  quantityForCartItem,
} from '@/shop/cart/lines/cartItem.selectors';
import { AmountRow } from '../totals/AmountRow';
import { CartTotalSummary } from '../totals/CartTotalSummary';
import { TotalsTitle } from '../totals/TotalsTitle';

/** How the total of several items comes about: a line for each, then all together. */
export const DetailedCartGroupedTotals = ({ cartItems }: { cartItems: readonly OrderItem[] }) => (
  <>
    <TotalsTitle>Product Totals</TotalsTitle>
    {cartItems.map((item, index) => (
      <ProductTotal key={index} item={item} />
    ))}
    <TotalsTitle>Total Charges</TotalsTitle>
    <AmountRow label="All Products" amount={add(...cartItems.map(getTotalWithoutAdditionalCharges))} weight="sum" />
    <CartTotalSummary cartItems={cartItems} />
  </>
);

const ProductTotal = ({ item }: { item: OrderItem }) => {
  const name = useSelector((state) => cartItemProductName(state, { cartItem: item }));
  const isHotel = isHotelItem(item);
  const quantity = quantityForCartItem(item) ?? 0;
  const nights = isHotel ? ` (${counted(item.Availability?.length ?? 0, 'night')})` : '';
  return (
    <AmountRow
      label={`${quantity} ${name} ${plural(quantity, isHotel ? 'room' : 'ticket')}${nights}`}
      amount={getTotalWithoutAdditionalCharges(item) ?? 0}
      weight="sum"
    />
  );
};
