import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { getProductInfo } from '@/shop/product/productState.selectors';
import { ProductDetailsBookingCount } from './ProductDetailsBookingCount';
import { ProductDetailsEventDateTime } from './ProductDetailsEventDateTime';
import { ProductDetailsSummary, type Urgency } from './ProductDetailsSummary';
import { ProductDetailsHotelSkuLayout } from './rooms/ProductDetailsHotelSkuLayout';

interface ProductDetailsEventProps extends Urgency {
  productType: ProductType;
  pickDates: () => void;
}

/** The page of the open product below its picture. */
export const ProductDetailsEvent = ({ productType, pickDates, ...urgency }: ProductDetailsEventProps) => {
  const { ProductId: productId = '', Sellable: isSellable = false } = useSelector(getProductInfo);
  return (
    <>
      <ProductDetailsSummary {...urgency} productType={productType} />
      {isSellable && <ProductDetailsBookingCount productId={productId} productType={productType} />}
      {productType === 'HOTEL' ? (
        <ProductDetailsHotelSkuLayout pickDates={pickDates} />
      ) : (
        <ProductDetailsEventDateTime productType={productType} />
      )}
    </>
  );
};
