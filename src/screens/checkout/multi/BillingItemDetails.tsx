import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { cartItemSkuName } from '@/shop/cart/cartItemName.selectors';
import { isTripInsuranceItem, quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import {
  getHasTimedInventory,
  productInfo,
  productOperatingHoursByIdAndDay,
} from '@/shop/catalog/catalogData/catalogData.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { BillingItemTimeLeft } from '../lines/BillingItemTimeLeft';
import { CartItemAssignedSeatsSummary } from '../lines/CartItemAssignedSeatsSummary';
import { formatDate } from './formatDate';
import { PromotionLabels } from './PromotionLabels';

/*
 * What stands under the name of an item.
 */

interface DetailsProps {
  cartItem: OrderItem;
}

export const BillingItemHotel = ({ cartItem }: DetailsProps) => (
  <>
    <Day label="Check-in: " text={formatDate(cartItem.StartDate)} />
    <Day label="Checkout: " text={formatDate(cartItem.EndDate)} />
    <Text
      style={TYPE.small}
    >{`${cartItem.BookingDetails?.Rooms?.Room?.length ?? 0} ${cartItemSkuName(cartItem)}`}</Text>
  </>
);

const Day = ({ label, text }: { label: string; text: string }) => (
  <Text style={TYPE.small}>
    <Text style={{ fontWeight: '700' }}>{label}</Text>
    {text}
  </Text>
);

export const BillingItemShow = ({ cartItem }: DetailsProps) => {
  const { Location, PropertyName } = useSelector((state) => productInfo(state, { productId: cartItem['@ProductId'] }));
  const place = Location || (PropertyName && `@ ${PropertyName}`);
  return (
    <>
      {place && <Text style={[TYPE.small, { fontWeight: '600' }]}>{place}</Text>}
      <Text style={TYPE.small}>{formatDate(cartItem.StartDate, { includeTime: true })}</Text>
      {cartItem['@SupportsAssignedSeats'] ? (
        <CartItemAssignedSeatsSummary cartItem={cartItem} />
      ) : (
        <Tickets cartItem={cartItem} />
      )}
      <BillingItemTimeLeft item={cartItem} />
      <PromotionLabels item={cartItem} />
    </>
  );
};

export const BillingItemActivity = ({ cartItem }: DetailsProps) => {
  const { '@ProductId': productId, StartDate: day } = cartItem;
  const isTimed = useSelector((state) => getHasTimedInventory(state, { productId }));
  const hours = useSelector((state) => productOperatingHoursByIdAndDay(state, { productId, day }));
  return (
    <>
      <Text style={[TYPE.small, { fontWeight: '600' }]}>{formatDate(day, { includeTime: isTimed })}</Text>
      {!isTimed && !isTripInsuranceItem(cartItem) && (
        <Text style={TYPE.small}>{`Hours Of Operation: ${shortHours(hours)}`}</Text>
      )}
      <Tickets cartItem={cartItem} />
      <PromotionLabels item={cartItem} />
    </>
  );
};

/** How many, and of which kind. */
const Tickets = ({ cartItem }: DetailsProps) => {
  const { colors } = useTheme();
  return (
    <>
      <Text style={TYPE.small}>{counted(quantityForCartItem(cartItem) ?? 0, 'Ticket')}</Text>
      <Text style={[TYPE.small, { color: colors.quiet }]}>{cartItemSkuName(cartItem)}</Text>
    </>
  );
};

/** "10 a.m. - 6 p.m." */
const shortHours = (hours: string) => hours.replaceAll(':00', '').replaceAll('AM', 'a.m.').replaceAll('PM', 'p.m.');
