import type { Id } from '@/api/types/values';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { getPricingByProductId } from '@/shop/search/requestSearchResults/searchProducts.selectors';
import { Price } from '@/ui';
import { dimensions } from '@/ui/dimensions';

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
  const orderProcessingFee = getConfig([productType, 'orderProcessingFee']);
  const { price, basePrice } = useSelector(
    (state): Pricing => productPricing ?? getPricingByProductId(state, { productId, orderProcessingFee }),
  );
  // Tables of restaurants are reserved, not bought.
  if (!price) return null;

  return (
    <Price price={price} former={basePrice ?? undefined} stacked={isNarrowPhone} formerSize={horizontal ? 11 : 15} />
  );
};

/** There the name needs the room beside the prices. */
const isNarrowPhone = dimensions.width < 360;
