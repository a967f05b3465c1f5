import { Fragment } from 'react';
import { View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { quantityForCartItem, singlePriceForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { ticketName } from '../lines/ticketName';
import { ORDER_ITEM_TYPE } from '../orderItemTypes';
import { AmountRow } from './AmountRow';
import { CartTotalSummary } from './CartTotalSummary';
import { DetailedHotelTotals } from './DetailedHotelTotals';
import { TotalsTitle } from './TotalsTitle';

interface DetailedCartTotalsProps {
  cartItems: readonly OrderItem[];
  /** One of `ORDER_ITEM_TYPE`; any other text means tickets. */
  itemType?: string;
}

/** How the total comes about: the items one by one, then all together. */
export const DetailedCartTotals = ({ cartItems, itemType = '' }: DetailedCartTotalsProps) => (
  <View>
    {cartItems.map((item, index) => (
      <Fragment key={index}>
        <TotalsTitle>{titles[itemType] ?? 'Ticket Subtotal'}</TotalsTitle>
        {itemType === ORDER_ITEM_TYPE.HOTEL ? (
          <DetailedHotelTotals cartItem={item} hideStayDetails />
        ) : (
          <>
            <AmountRow
              label={`${quantityForCartItem(item)} ${ticketName(item)}`}
              amount={singlePriceForCartItem(item) ?? 0}
            />
            <AmountRow label="Total" amount={item.Price ?? 0} weight="sum" />
          </>
        )}
      </Fragment>
    ))}
    <TotalsTitle>Total Charges</TotalsTitle>
    <CartTotalSummary cartItems={cartItems} />
  </View>
);

const titles: Readonly<Record<string, string | undefined>> = {
  [ORDER_ITEM_TYPE.RESTAURANT]: 'Reservation Subtotal',
  [ORDER_ITEM_TYPE.HOTEL]: 'Room Charges',
};
