import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { COLOR, MainButton } from '@/ui';

interface PurchaseOptionButtonsProps {
  /** Of what is bought, for screen readers. */
  name?: string;
  isAvailable: boolean;
  onAddToCartPress: () => unknown;
  onBuyNowPress: () => unknown;
}

/** Into the cart, or straight to the payment. */
export const PurchaseOptionButtons = ({
  name = '',
  isAvailable,
  onAddToCartPress,
  onBuyNowPress,
}: PurchaseOptionButtonsProps) => {
  if (!isAvailable) return <MainButton inList disabled title="Sold Out" disabledColor={COLOR.red500} />;
  const look = { inList: true, capitals: false, style: styles.button };
  return (
    <View style={styles.row}>
      <MainButton {...look} dark title="Add To Cart" aria-label={`Add To Cart, ${name}`} onPress={onAddToCartPress} />
      <MainButton {...look} title="Buy Now" aria-label={`Buy Now, ${name}`} onPress={onBuyNowPress} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: SPACE.sm, width: '72%' },
  button: { flexGrow: 1, paddingHorizontal: SPACE.xs },
});
