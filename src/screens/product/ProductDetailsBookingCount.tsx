import { useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { getProductOrderList } from '@/shop/catalog/siteMetrics/siteMetrics.actions';
import { getProductOrders } from '@/shop/catalog/siteMetrics/siteMetrics.selectors';
import { getLastPurchaseTimeOfAllSkus } from '@/shop/tickets/productSkus/availableSkus.selectors';
import { COLOR, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface ProductDetailsBookingCountProps {
  productId: Id;
  productType?: ProductType;
  textStyle?: StyleProp<TextStyle>;
}

/** How often a product was bought within a day. */
export const ProductDetailsBookingCount = ({ productId, productType, textStyle }: ProductDetailsBookingCountProps) => {
  const { word } = useTheme();
  const dispatch = useDispatch();
  const count = useSelector(
    (state) =>
      getProductOrders(state).find(({ ProductId }) => String(ProductId) === String(productId))?.OrderCount ?? 0,
  );
  const lastPurchase = useSelector(getLastPurchaseTimeOfAllSkus);
  useEffect(() => {
    void dispatch(getProductOrderList({ productId, productType }));
  }, [dispatch, productId, productType]);

  if (!lastPurchase || count < 1) return null;
  return (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[styles.line, { color: word(COLOR.ardenza.colorLobsterBuffet) }, textStyle]}
    >
      {`This ${productType?.toLowerCase() ?? 'product'} is in high demand - booked ${counted(count, 'time')} today!`}
    </Text>
  );
};

const styles = StyleSheet.create({
  line: { ...TYPE.small, marginTop: SPACE.sm, marginHorizontal: SPACE.md, textAlign: 'center' },
});
