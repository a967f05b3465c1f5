import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { getProductDetailsSearchEndDate, getProductDetailsSearchStartDate } from '@/shop/product/eventDays.selectors';
import { getProductType } from '@/shop/product/productState.selectors';
import { ProductDetailsSkuSelection } from './times/ProductDetailsSkuSelection';

/** The times of the open product, on the days that were searched. */
export const ProductDetailsEventDateTime = ({ productType }: { productType: ProductType }) => {
  const heldType = useSelector(getProductType);
  const startDate = useSelector(getProductDetailsSearchStartDate);
  const endDate = useSelector(getProductDetailsSearchEndDate);
  return <ProductDetailsSkuSelection startDate={startDate} endDate={endDate} productType={heldType ?? productType} />;
};
