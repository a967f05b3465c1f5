import { StyleSheet, View } from 'react-native';
import { getAveragePrice } from '@/api/records/product.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { plural } from '@/core/util/text';
import { DayBox, FactBox } from '@/screens/shared/cart/FactBox';
import { cartItemProductName, cartItemSkuName } from '@/shop/cart/cartItemName.selectors';
import { resortFeeInfoForItem } from '@/shop/cart/cartTotals.selectors';
import { cartItemHotelCrossOutPrice } from '@/shop/cart/lines/cartItem.selectors';
import { sumExtraPersonCharges } from '@/shop/cart/lines/hotelItem.selectors';
import { customerRatingById, productRatingById } from '@/shop/catalog/catalogData/catalogData.selectors';
import { getAvailabilityMetrics } from '@/shop/product/eventItems.selectors';
import { _ratingTitleDeterminer } from '@/shop/search/requestSearchResults/searchProducts.selectors';
import { Icon, Stars, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { CartItemFooter } from '../CartItemFooter';
import { CartItemHeader } from '../CartItemHeader';
import { ItemPromotions } from '../ItemPromotions';
import { PriceRows } from '../PriceRows';

/** A stay in the cart. */
export const CartItemHotel = ({ cartItem }: { cartItem: OrderItem }) => {
  const { colors } = useTheme();
  const { '@ItemId': itemId, '@ProductId': productId } = cartItem;
  const name = useSelector((state) => cartItemProductName(state, { cartItem }));
  const stars = useSelector((state) => productRatingById(state, { productId }));
  const rating = useSelector((state) => customerRatingById(state, { productId }));
  const resortFee = useSelector((state) => resortFeeInfoForItem(state, { itemId })?.fee ?? 0);
  return (
    <View style={{ backgroundColor: colors.background }}>
      <CartItemHeader item={cartItem} title={name}>
        <Stars rating={stars} />
        {rating !== undefined && (
          <View style={styles.rating}>
            <Icon name="thumb-up" size={14} color={colors.text} />
            <Text style={TYPE.small}>{`${_ratingTitleDeterminer(rating)} ${rating}/5`}</Text>
          </View>
        )}
        <Text style={[TYPE.small, { color: colors.quiet }]}>{cartItemSkuName(cartItem)}</Text>
      </CartItemHeader>
      <CartItemContentHotel item={cartItem} />
      <CartItemFooter itemId={itemId} name={name} prices={<CartItemPriceDisplayForHotel item={cartItem} />}>
        <View style={styles.fee}>
          <Text style={TYPE.small}>Excludes: </Text>
          <Text style={TYPE.small}>{`${formatUsd(resortFee)} daily resort fee`}</Text>
        </View>
      </CartItemFooter>
    </View>
  );
};

const nightsOf = (item: OrderItem) => item.Availability?.length ?? 0;
const roomsOf = (item: OrderItem) => item.BookingDetails?.Rooms?.Room?.length ?? 0;

const CartItemContentHotel = ({ item }: { item: OrderItem }) => {
  const nights = nightsOf(item);
  const rooms = roomsOf(item);
  return (
    <View style={styles.content}>
      <View style={styles.pair}>
        <DayBox caption="Check-in" date={item.StartDate} />
        <DayBox caption="Check-out" date={item.EndDate} />
      </View>
      <View style={styles.column}>
        <View style={styles.counts}>
          <FactBox value={nights} below={plural(nights, 'night')} />
          <FactBox value={rooms} below={plural(rooms, 'room')} />
        </View>
        <ItemPromotions item={item} />
      </View>
    </View>
  );
};

const CartItemPriceDisplayForHotel = ({ item }: { item: OrderItem }) => {
  const nights = nightsOf(item);
  const rooms = roomsOf(item);
  const price = getAveragePrice(item, { ...getAvailabilityMetrics(item), roundingFn: (exact) => exact });
  const amount = price * rooms * nights;
  const extraPersons = sumExtraPersonCharges(item);
  const factors = [nights, ...(rooms > 1 ? [rooms] : []), formatUsd(price)].join(' x ');
  return (
    <PriceRows
      label="Price Per Night"
      price={price}
      basePrice={cartItemHotelCrossOutPrice(item)}
      sums={[
        ...(amount ? [{ label: `${plural(rooms, 'Room')} Subtotal (${factors})`, amount }] : []),
        ...(extraPersons > 0 ? [{ label: 'Extra Persons', amount: extraPersons }] : []),
      ]}
    />
  );
};

/** Two boxes side by side. Four of them share a row where it is wide enough. */
const PAIR = 176;

const styles = StyleSheet.create({
  rating: { flexDirection: 'row', alignItems: 'center', marginLeft: -4 },
  fee: { flexShrink: 1, alignItems: 'flex-end' },
  content: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm, padding: SPACE.md, paddingBottom: 0 },
  pair: { flexGrow: 1, flexBasis: PAIR, flexDirection: 'row', columnGap: SPACE.sm },
  counts: { flexDirection: 'row', columnGap: SPACE.sm },
  column: { flexGrow: 1, flexBasis: PAIR, rowGap: SPACE.xs },
});
