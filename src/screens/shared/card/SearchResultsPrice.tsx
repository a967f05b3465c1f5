import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/types/values';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { getPricingByProductId } from '@/shop/search/requestSearchResults/searchProducts.selectors';
import { Text } from '@/ui';
import { dimensions } from '@/ui/dimensions';
import { useTheme } from '@/ui/theme';

/** Whole dollars, as they are to be shown. */
interface Pricing {
  price?: number | null;
  basePrice?: number | null;
}

interface SearchResultsPriceProps {
  /** Without it, the prices are those of the product among the results. */
  productPricing?: Pricing;
  productId?: Id;
  productType?: ProductType;
  /** For a narrow row. */
  horizontal?: boolean;
}

export const SearchResultsPrice = ({
  productPricing,
  productId,
  productType = 'SHOW',
  horizontal = false,
}: SearchResultsPriceProps) => {
  const { colors } = useTheme();
  const orderProcessingFee = getConfig([productType, 'orderProcessingFee']);
  const { price, basePrice } = useSelector(
    (state): Pricing => productPricing ?? getPricingByProductId(state, { productId, orderProcessingFee }),
  );
  // Tables of restaurants are reserved, not bought.
  if (!price) return null;

  const former = basePrice ?? 0;
  return (
    <View style={styles.prices}>
      {former > price && (
        <Text style={[styles.former, horizontal && styles.small, { color: colors.quiet }]}>{formatUsd(former, 0)}</Text>
      )}
      <Text style={TYPE.price}>{formatUsd(price, 0)}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  prices:
    // On a narrow phone the name needs the room beside them.
    dimensions.width < 360
      ? { alignItems: 'flex-end' }
      : { flexDirection: 'row', alignItems: 'baseline', columnGap: 6 },
  former: { ...TYPE.formerPrice, fontSize: 15 },
  small: { fontSize: 11 },
});
