import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { COLOR, LitBox, Text } from '@/ui';

interface ProductTypeBadgeProps {
  /** The words to show, in capitals. */
  productType: string;
  sellable?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Tells by its colour, too, what kind of product something is. */
export const ProductTypeBadge = ({ productType, sellable = true, style }: ProductTypeBadgeProps) => {
  const color = colors[productType.toLowerCase().replace(' ', '_')] ?? COLOR.ardenza.colorMidnight;
  return (
    <LitBox color={sellable ? color : COLOR.grey600} edge={0} style={[styles.badge, style]}>
      <Text numberOfLines={1} style={styles.words}>
        {productType}
      </Text>
    </LitBox>
  );
};

const colors: Readonly<Record<string, string>> = {
  air: COLOR.ardenza.colorAirFreshener,
  attraction: COLOR.ardenza.colorSunburn,
  bar: COLOR.ardenza.colorLastCall,
  bathroom: COLOR.ardenza.colorNicotine,
  club: COLOR.ardenza.colorDragQueen,
  hotel: COLOR.ardenza.colorArdenzaOrange,
  pool_club: COLOR.ardenza.colorMirage,
  restaurant: COLOR.ardenza.colorEyeshadow,
  show: COLOR.ardenza.colorLobsterBuffet,
  spa: COLOR.ardenza.colorSkinnyDip,
  sports_book: COLOR.ardenza.colorAstroturf,
  strip_club: COLOR.ardenza.colorHangover,
  taxi_stand: COLOR.ardenza.colorSpraytan,
  tour: COLOR.ardenza.colorBarfly,
  other: COLOR.ardenza.colorNightDress,
};

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 40,
    height: 25,
    paddingHorizontal: SPACE.xs,
    borderRadius: RADIUS.control,
    // The dark ones also stand on black.
    borderWidth: 1,
    borderColor: alpha(COLOR.white, 0.2),
  },
  words: { ...TYPE.caption },
});
