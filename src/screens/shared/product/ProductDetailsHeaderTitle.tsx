import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import { PICTURE_SHADOW, SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { glyphs } from '@/platform/icons';
import { COLOR, Text } from '@/ui';
import type { CollapseProps } from '@/ui/layouts/ParallaxHeader';
import { TITLE_LEFT, TITLE_RIGHT, TOOLBAR } from '@/ui/toolbar/sizes';
import { RoomSelectionHeaderText } from './RoomSelectionHeaderText';

interface ProductDetailsHeaderTitleProps extends CollapseProps {
  name?: string;
  /** The venue, or the house that a product belongs to. */
  propertyName?: string;
  /** Where a hotel lies. */
  locatedWithin?: string;
  location?: string;
  productType?: ProductType;
  /** False for a product that is no longer searched for. */
  showRoomSelectionHeader?: boolean;
}

/**
 * Name and place at the foot of the picture. While the picture shrinks to a bar, the name moves into the bar, and under it
 * come the dates; of a hotel only the dates and the rooms are left there.
 */
export const ProductDetailsHeaderTitle = ({
  name,
  propertyName,
  locatedWithin,
  location,
  productType,
  showRoomSelectionHeader = true,
  scrollValue = atRest,
  inputRange = [0, 1, 2],
}: ProductDetailsHeaderTitleProps) => {
  const window = useWindowDimensions();
  const isHotel = productType === 'HOTEL';
  const place = isHotel ? locatedWithin : propertyName || location;
  const follow = (rest: number, middle: number, end: number) =>
    scrollValue.interpolate({ inputRange, outputRange: [rest, middle, end], extrapolate: 'clamp' });

  const width = Math.min(350, window.width - 2 * SPACE.lg);
  const widthInBar = Math.min(195, window.width - TITLE_LEFT - 2 * TITLE_RIGHT - SPACE.lg);
  const top = TOOLBAR - PADDING - (place ? PLACE_HEIGHT : 0) - NAME_HEIGHT;
  const aside = { translateX: follow(0, 0, TITLE_LEFT - SPACE.lg) };

  return (
    <View style={styles.block}>
      <Animated.View style={[styles.veil, { opacity: follow(1, 1, -4.5) }]} />
      <Animated.View
        style={[
          styles.name,
          {
            width: follow(width, width, widthInBar / SHRUNK),
            opacity: isHotel ? follow(1, 1, -1) : 1,
            transform: [aside, { translateY: follow(0, 0, TOP_IN_BAR - top) }, { scale: follow(1, 1, SHRUNK) }],
          },
        ]}
      >
        <Text role="heading" numberOfLines={1} style={styles.nameWords}>
          {name}
        </Text>
      </Animated.View>
      {showRoomSelectionHeader && productType && (
        <Animated.View
          style={[
            styles.dates,
            { bottom: isHotel ? SPACE.md : SPACE.sm, opacity: follow(-1, 0, 4.5), transform: [aside] },
          ]}
        >
          <RoomSelectionHeaderText productType={productType} />
        </Animated.View>
      )}
      {place ? (
        <Animated.View style={[styles.place, { opacity: follow(1, 1, -4.5) }]}>
          <Pin name="location-on" size={14} color={COLOR.white} />
          <Text numberOfLines={1} style={styles.placeWords}>
            {place}
          </Text>
        </Animated.View>
      ) : null}
    </View>
  );
};

/** For a picture that does not shrink. */
const atRest = new Animated.Value(0);

const Pin = glyphs.MATERIAL;

const PADDING = 10;
const NAME_HEIGHT = 24;
const PLACE_HEIGHT = 20;
/** Above the dates. */
const TOP_IN_BAR = 9;
/** Letters of 18 become letters of 16. */
const SHRUNK = 16 / 18;

const styles = StyleSheet.create({
  // Fingers reach the pictures under it.
  block: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingVertical: PADDING, pointerEvents: 'none' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: alpha(COLOR.grey900, 0.45) },
  name: { marginHorizontal: SPACE.lg, transformOrigin: 'left top' },
  nameWords: { ...PICTURE_SHADOW, fontSize: 18, lineHeight: NAME_HEIGHT, color: COLOR.white },
  dates: { position: 'absolute', left: SPACE.lg },
  place: { flexDirection: 'row', alignItems: 'center', columnGap: SPACE.xs, marginHorizontal: SPACE.lg },
  placeWords: { ...TYPE.small, ...PICTURE_SHADOW, flexShrink: 1, lineHeight: PLACE_HEIGHT, color: COLOR.white },
});
