import type { OrderItem } from '@/api/types/orderItems';
import { add } from '@/core/util/money';
import { plural } from '@/core/util/text';
import { detailedHotelPricingSelector, sumExtraPersonCharges } from '@/shop/cart/lines/hotelItem.selectors';
import { BillingRoomPreferences } from '../rooms/BillingRoomPreferences';
import { UpgradeHotelRoomOffer } from '../rooms/UpgradeHotelRoomOffer';
import { AmountRow } from './AmountRow';

/** What a stay among several items costs, and what can be chosen about its rooms. */
export const BillingItemTotalHotel = ({ cartItem }: { cartItem: OrderItem }) => {
  const rooms = detailedHotelPricingSelector(cartItem);
  const nights = add(...rooms.map(({ nightlySum }) => nightlySum));
  const extraPersons = sumExtraPersonCharges(cartItem);
  const taxes = add(...rooms.map(({ taxesAndFees }) => taxesAndFees));
  return (
    <>
      <AmountRow label={`${plural(rooms.length, 'Room')} subtotal`} amount={nights} />
      {extraPersons > 0 && <AmountRow label="Extra persons" amount={extraPersons} />}
      <AmountRow label="Taxes & Fees" amount={taxes} />
      <AmountRow label="Total due now" amount={add(nights, extraPersons, taxes)} weight="sum" />
      <BillingRoomPreferences cartItem={cartItem} />
      <UpgradeHotelRoomOffer cartItem={cartItem} />
    </>
  );
};
