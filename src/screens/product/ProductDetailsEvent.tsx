import type { ProductType } from '@/core/config/productTypes';
import { ProductDetailsEventDateTime } from './ProductDetailsEventDateTime';
import { ProductDetailsSummary, type Urgency } from './ProductDetailsSummary';

/** The page of a product below its picture. */
export const ProductDetailsEvent = ({ productType, ...urgency }: Urgency & { productType: ProductType }) => (
  <>
    <ProductDetailsSummary {...urgency} productType={productType} />
    {productType !== 'HOTEL' && <ProductDetailsEventDateTime productType={productType} />}
  </>
);
