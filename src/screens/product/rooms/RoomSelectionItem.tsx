import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import { IMAGE_SIZES } from '@/api/records/product.constants';
import type { Id } from '@/api/types/values';
import { useSelector } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { showTextSheet } from '@/screens/product/sheets';
import { type EventItem, getSkuInfoById } from '@/shop/product/eventItems.selectors';
import { COLOR, Divider, Icon, IconToggle, MainButton, Price, Promotion, Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import { useTheme } from '@/ui/theme';
import { PurchaseOptionButtons } from './PurchaseOptionButtons';
import { useRoomPurchase } from './roomPurchase';

export interface RoomProps {
  room: EventItem;
  /** The first of the list: the service sorts rooms by price. */
  isCheapest: boolean;
}

/** A room, with the one button that leads to its payment. */
export const RoomSelectionItem = ({ room, isCheapest }: RoomProps) => {
  const buy = useRoomPurchase();
  const isAvailable = room['@IsAvailable'] ?? false;
  return (
    <RoomCard room={room} isCheapest={isCheapest}>
      <MainButton
        inList
        title={isAvailable ? 'Reserve' : 'Sold Out'}
        aria-label={isAvailable ? `Reserve, ${room['@SkuName']}` : undefined}
        disabled={!isAvailable}
        disabledColor={COLOR.red500}
        onPress={() => buy({ room })}
        style={styles.reserve}
      />
    </RoomCard>
  );
};

/** A room, for those who have a cart: with a button that leads there, and one that leads to the payment. */
export const RoomSelectionItemNativeCart = ({ room, isCheapest }: RoomProps) => {
  const buy = useRoomPurchase();
  return (
    <RoomCard room={room} isCheapest={isCheapest}>
      <PurchaseOptionButtons
        name={room['@SkuName']}
        isAvailable={room['@IsAvailable'] ?? false}
        onAddToCartPress={() => buy({ room, addsToCart: true })}
        onBuyNowPress={() => buy({ room, eventAction: 'Buy Now' })}
      />
    </RoomCard>
  );
};

const RoomCard = ({ room, isCheapest, children }: RoomProps & { children: ReactNode }) => {
  const { colors } = useTheme();
  const { skuInfo, avgPrice, highPrice, '@SkuName': name } = room;
  const picture = skuInfo?.Images?.Image?.find((image) => image['@Size'] === IMAGE_SIZES.LARGE)?.Path;
  const showDescription = () => {
    AnalyticsTracker.trackEvent({
      action: ACTIONS.CLICK,
      category: 'Hotel Details',
      label: name,
      type: TYPES.DESCRIPTION,
    });
    showTextSheet(name, skuInfo?.Description);
  };
  return (
    <View>
      <AsyncImage source={{ uri: picture }} style={styles.picture} />
      <View style={styles.row}>
        <View style={styles.words}>
          <Text numberOfLines={2} onPress={skuInfo?.Description ? showDescription : undefined} style={styles.name}>
            {name}
          </Text>
          {room.Promotions?.Promotion?.map(({ '@Id': id, Type, Name }) => (
            <Promotion key={id} type={Type} title={Name} style={styles.line} />
          ))}
          {isCheapest && (
            <Promotion
              title="Best Price Guaranteed!"
              iconSize={20}
              textStyle={{ color: colors.successWord }}
              style={styles.line}
            />
          )}
          <RoomHighDemand skuId={room['@SkuId']} />
        </View>
        {skuInfo?.Description && (
          <IconToggle
            name="info-outline"
            aria-label={`About ${name}`}
            color={COLOR.ardenza.colorArdenzaOrange}
            onPress={showDescription}
            containerStyle={styles.about}
          />
        )}
      </View>
      <View style={styles.row}>
        {children}
        {avgPrice !== undefined && (
          <Price stacked size="room" price={avgPrice} former={highPrice} formerSize={16} style={styles.price} />
        )}
      </View>
      <Divider style={styles.divider} />
    </View>
  );
};

/** The same for all offers of one type of room. */
const RoomHighDemand = ({ skuId }: { skuId?: Id }) => {
  const room = useSelector((state) => getSkuInfoById(state, { skuId }));
  const left = room.Capacity?.Quantity ?? 0;
  if (!room['@IsAvailable'] || left < 1 || left > 9) return null;
  return (
    <View style={styles.line}>
      <Icon name="whatshot" size={18} color={COLOR.ardenza.colorArdenzaOrange} />
      <Text style={TYPE.small}>{`In high demand - only ${counted(left, 'room')} left`}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  picture: { height: 115, borderRadius: RADIUS.control },
  row: { flexDirection: 'row', alignItems: 'flex-start', columnGap: SPACE.sm, marginTop: SPACE.sm },
  words: { flex: 1 },
  // As high as a finger needs it.
  name: { marginVertical: -10, paddingVertical: 10, fontSize: 18, lineHeight: 24, fontWeight: '500' },
  // The glyphs, not the boxes around them, stand at the edge.
  line: { flexDirection: 'row', alignItems: 'center', height: 24, marginLeft: -5 },
  about: { marginRight: -6 },
  reserve: { width: '30%' },
  price: { flex: 1, minHeight: 40, justifyContent: 'center' },
  divider: { marginVertical: SPACE.lg },
});
