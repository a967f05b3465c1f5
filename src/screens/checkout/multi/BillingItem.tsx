import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { CartItemPicture } from '@/screens/shared/cart/CartItemPicture';
import { cartItemProductName } from '@/shop/cart/cartItemName.selectors';
import {
  isTripInsuranceItem,
  itemGuestsSelector,
  productTypeForCartItem,
  quantityForCartItem,
} from '@/shop/cart/lines/cartItem.selectors';
import { Text } from '@/ui';
import { removeHTMLEntities } from '@/ui/htmlText';
import { BillingItemTotalDue } from '../totals/BillingItemTotalDue';
import { BillingItemTotalHotel } from '../totals/BillingItemTotalHotel';
import { GuestInfo } from '../travelers/GuestInfo';
import { BillingItemActivity, BillingItemHotel, BillingItemShow } from './BillingItemDetails';

interface BillingItemProps {
  cartItem: OrderItem;
  /** Its place in the cart, by which the form names its travelers. */
  cartItemIdx: number;
}

/** One of several items: what it is, what it costs, and who it is for. */
export const BillingItem = memo(function BillingItem({ cartItem, cartItemIdx }: BillingItemProps) {
  const productType = productTypeForCartItem(cartItem);
  const name = useSelector((state) => cartItemProductName(state, { cartItem }));
  const isHotel = productType === 'HOTEL';
  const Details = isHotel ? BillingItemHotel : productType === 'SHOW' ? BillingItemShow : BillingItemActivity;
  const Total = isHotel ? BillingItemTotalHotel : BillingItemTotalDue;
  return (
    // Each item asks for the names of its guests by the same fields.
    <View role="group" aria-label={removeHTMLEntities(name)} style={styles.item}>
      <View style={styles.row}>
        <CartItemPicture item={cartItem} style={styles.picture} />
        <View style={styles.details}>
          <Text role="heading" style={styles.strong}>
            {name}
          </Text>
          <Details cartItem={cartItem} />
        </View>
      </View>
      <Total cartItem={cartItem} />
      {/* An insurance is for the travelers of what it covers. */}
      {!isTripInsuranceItem(cartItem) && (
        <>
          {asksWho(cartItem) && <Text style={styles.strong}>{questionAbout(cartItem)}</Text>}
          <GuestInfo cartItem={cartItem} cartItemIdx={cartItemIdx} />
        </>
      )}
    </View>
  );
});

/** Some tours only ask where to pick the travelers up. */
const asksWho = (item: OrderItem): boolean =>
  itemGuestsSelector(item).some(({ adultGuests = [] }) => adultGuests.some((guest) => Object.keys(guest).length > 0));

const questionAbout = (item: OrderItem): string => {
  const productType = productTypeForCartItem(item);
  if (productType === 'HOTEL') return 'Who is checking in at the hotel?';
  if (productType === 'TOUR') return 'Who is going on this tour?';
  return `Who is picking up ${quantityForCartItem(item) === 1 ? 'this ticket' : 'these tickets'}?`;
};

const styles = StyleSheet.create({
  item: { rowGap: SPACE.xs, paddingVertical: SPACE.sm },
  row: { flexDirection: 'row', columnGap: SPACE.md },
  picture: { width: '36%', maxWidth: 130, aspectRatio: 1.5, alignSelf: 'flex-start', borderRadius: RADIUS.control },
  details: { flex: 1, rowGap: 2 },
  strong: { ...TYPE.row, fontWeight: '700' },
});
