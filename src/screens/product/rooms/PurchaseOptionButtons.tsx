import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { COLOR, MainButton } from '@/ui';

interface PurchaseOptionButtonsProps {
  isAvailable: boolean;
  onAddToCartPress: () => unknown;
  onBuyNowPress: () => unknown;
}

/** Into the cart, or straight to the payment. */
export const PurchaseOptionButtons = ({ isAvailable, onAddToCartPress, onBuyNowPress }: PurchaseOptionButtonsProps) => {
  if (!isAvailable) return <MainButton inList disabled title="Sold Out" disabledColor={COLOR.red500} />;
  return (
    <View style={styles.row}>
      <MainButton inList dark capitals={false} title="Add To Cart" onPress={onAddToCartPress} style={styles.button} />
      <MainButton inList capitals={false} title="Buy Now" onPress={onBuyNowPress} style={styles.button} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: SPACE.sm, width: '72%' },
  button: { flexGrow: 1, paddingHorizontal: SPACE.xs },
});
