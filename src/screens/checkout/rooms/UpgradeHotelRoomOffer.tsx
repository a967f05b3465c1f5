import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { orbelDateFromServerString } from '@/core/dates';
import { createLogger } from '@/core/logger/logger';
import { useDispatch } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd, subtract } from '@/core/util/money';
import { showCartError } from '@/screens/shared/cart/showCartError';
import { upgradeRoom } from '@/shop/cart/cart.write';
import { itemHasOpaqueRateCharacteristic, quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { hasMemberPrice, roomInfoOf } from '@/shop/cart/lines/hotelItem.selectors';
import { runAlone } from '@/shop/cart/oneAtATime';
import { getProductDetails } from '@/shop/product/productDetails.actions';
import { makePDPQuery } from '@/shop/search/query.builders';
import { MainButton, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface UpgradeHotelRoomOfferProps {
  cartItem: OrderItem;
  merchList?: string;
}

const logger = createLogger('orbel-app-adnz-native.upgradeHotelRoomOffer');

/** Offers the next better room of the same hotel, for the same stay. Another stay in its place begins anew. */
export const UpgradeHotelRoomOffer = (props: UpgradeHotelRoomOfferProps) => (
  <Offer key={JSON.stringify(queryOf(props.cartItem))} {...props} />
);

const Offer = ({ cartItem, merchList = 'Control Hotel Search' }: UpgradeHotelRoomOfferProps) => {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  // Its own response alone: what others have found for this hotel may be the prices for other guests.
  const [offers, setOffers] = useState<readonly OrderItem[]>();
  const room = nextBetterRoom(cartItem, offers);

  const load = useEffectEvent(() => dispatch(getProductDetails(queryOf(cartItem), 'HOTEL')));
  useEffect(() => {
    void load().then(({ error, payload }) => setOffers(error ? undefined : payload?.orderItems));
  }, []);

  if (!room) return null;
  const cost = formatUsd(subtract(room.Price, cartItem.Price));
  const upgrade = () =>
    runAlone(async () => {
      try {
        await dispatch(upgradeRoom({ cartItemId: cartItem['@ItemId'], upgradeToItem: room, merchList }));
      } catch (reason) {
        logger.error('The room could not be searched for', reason);
        showCartError();
      }
    });
  return (
    <View style={[styles.band, { backgroundColor: colors.sand }]}>
      <Text style={styles.words}>
        <Text style={styles.strong}>{room['@SkuName']}</Text>
        {'\nis only '}
        <Text style={styles.strong}>{cost}</Text>
        {' more!'}
      </Text>
      <MainButton dark inList title="Upgrade" onPress={upgrade} />
    </View>
  );
};

/** The rooms of the hotel for the very stay that is in the cart. */
const queryOf = (item: OrderItem) =>
  makePDPQuery({
    productId: item['@ProductId'] ?? '',
    productType: 'HOTEL',
    startDate: orbelDateFromServerString(item.StartDate),
    endDate: orbelDateFromServerString(item.EndDate),
    memberDeal: hasMemberPrice(item),
    roomInfo: roomInfoOf(item),
  });

/** The cheapest of the dearer ones. Prices are those of a whole stay, so others than this one say nothing. */
const nextBetterRoom = (item: OrderItem, offers: readonly OrderItem[] = []): OrderItem | undefined => {
  if (itemHasOpaqueRateCharacteristic(item)) return undefined;
  const costOf = (offer: OrderItem) => subtract(offer.Price, item.Price);
  const isSameStay = (offer: OrderItem) =>
    offer.StartDate === item.StartDate &&
    offer.EndDate === item.EndDate &&
    quantityForCartItem(offer) === quantityForCartItem(item);
  return offers
    .filter((offer) => offer['@SkuName'] && isSameStay(offer) && costOf(offer) > 0)
    .reduce<OrderItem | undefined>((best, offer) => (best && costOf(best) < costOf(offer) ? best : offer), undefined);
};

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: SPACE.md,
    padding: SPACE.md,
    marginVertical: SPACE.sm,
    borderRadius: RADIUS.card,
  },
  words: { ...TYPE.body, flex: 1 },
  strong: { fontWeight: '700', textDecorationLine: 'underline' },
});
