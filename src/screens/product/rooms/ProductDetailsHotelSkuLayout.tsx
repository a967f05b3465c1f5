import { Fragment } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { FEATURES } from '@/core/features/features';
import { featureToggle } from '@/core/features/FeatureToggle';
import { useSelector } from '@/core/store/hooks';
import { MOTION } from '@/core/theme/design.tokens';
import { getEventItems } from '@/shop/product/eventItems.selectors';
import { namedDates } from '@/shop/search/searchWidget/searchDates.actions';
import { Badge } from '@/ui';
import { useFadeIn } from '@/ui/useFadeIn';
import { ProductDetailsLowestPriceSeen } from './ProductDetailsLowestPriceSeen';
import { RoomSelectionHeader } from './RoomSelectionHeader';
import { type RoomProps, RoomSelectionItem, RoomSelectionItemNativeCart } from './RoomSelectionItem';

/** The rooms of the open hotel, under the stay for which they are. */
export const ProductDetailsHotelSkuLayout = ({ pickDates }: { pickDates: () => void }) => {
  const rooms = useSelector(getEventItems);
  const stay = useSelector((state) => namedDates(state, 'HOTEL'));
  const opacity = useFadeIn(MOTION.enter);
  return (
    <Animated.View style={[styles.rooms, { opacity }]}>
      <RoomSelectionHeader {...stay} onPress={pickDates} />
      {rooms.length === 0 && <Badge status={Badge.STATUS.ALERT} text="There are no rooms available" />}
      {rooms.map((room, index) => (
        <Fragment key={room['@ItemId']}>
          <Room room={room} isCheapest={index === 0} />
          {index === 0 && <ProductDetailsLowestPriceSeen {...stay} />}
        </Fragment>
      ))}
    </Animated.View>
  );
};

const Room = featureToggle(FEATURES.NATIVE_CART)<RoomProps>(RoomSelectionItemNativeCart, RoomSelectionItem);

const styles = StyleSheet.create({
  // Below the last room there is room for the round button.
  rooms: { width: '95%', alignSelf: 'center', paddingBottom: 75 },
});
