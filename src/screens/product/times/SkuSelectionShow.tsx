import { StyleSheet, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { getHasTimedInventory } from '@/shop/product/productState.selectors';
import { Icon, Price, Ripple, Text } from '@/ui';
import { dimensions } from '@/ui/dimensions';
import type { RippleProps } from '@/ui/pressables/Ripple';
import { useTheme } from '@/ui/theme';
import type { SkuDetails } from './generateDetails';

export interface SkuProps extends SkuDetails, Pick<RippleProps, 'i13nModel' | 'onPress'> {
  /** Day and price, which a screen reader says after the time. */
  about: string;
}

/** One time, as a row of its day. */
export const SkuSelectionShow = ({
  productType,
  time,
  discount,
  price,
  former,
  about,
  ...press
}: SkuProps & { productType: ProductType }) => {
  const { colors } = useTheme();
  const isTimed = useSelector(getHasTimedInventory);
  const label = productType === 'HOTEL' || productType === 'CLUB' ? 'SELECT' : isTimed ? time : 'BOOK NOW';
  return (
    <Ripple
      {...press}
      aria-label={`${label}, ${about}`}
      rippleColor={COLOR.black}
      shadeColor={COLOR.black}
      style={styles.row}
    >
      <View style={styles.words}>
        <Text style={styles.time}>{label}</Text>
        <Discount percent={discount} />
      </View>
      {price !== undefined && <Price stacked price={price} former={former} formerSize={15} />}
      <Icon name="chevron-right" size={28} color={colors.text} style={styles.sign} />
    </Ripple>
  );
};

export const Discount = ({ percent }: { percent: number }) => {
  const { colors } = useTheme();
  return percent > 0 && <Text style={[TYPE.body, { color: colors.errorWord }]}>{`-${percent}% Today!`}</Text>;
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 62, paddingVertical: SPACE.xs, paddingLeft: SPACE.lg },
  words: { flex: 1, alignItems: 'flex-start', marginRight: SPACE.sm },
  time: {
    // On a narrow phone "10:00 PM" just fits beside a price of four figures.
    fontSize: dimensions.width < 360 ? 17 : 20,
    lineHeight: 26,
    fontWeight: '500',
    textDecorationLine: 'underline',
  },
  sign: { marginHorizontal: -SPACE.xs },
});
