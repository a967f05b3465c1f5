import type { ProductType } from '@/core/config/productTypes';
import { ProductDetailsEventDateTime } from './ProductDetailsEventDateTime';
import { ProductDetailsHotelSkuLayout } from './ProductDetailsHotelSkuLayout';
import { ProductDetailsSummary, type Urgency } from './ProductDetailsSummary';

interface ProductDetailsEventProps extends Urgency {
  productType: ProductType;
  pickDates: () => void;
}

/** The page of a product below its picture. */
export const ProductDetailsEvent = ({ productType, pickDates, ...urgency }: ProductDetailsEventProps) => (
  <>
    <ProductDetailsSummary {...urgency} productType={productType} />
    {productType === 'HOTEL' ? (
      <ProductDetailsHotelSkuLayout pickDates={pickDates} />
    ) : (
      <ProductDetailsEventDateTime productType={productType} />
    )}
  </>
);
