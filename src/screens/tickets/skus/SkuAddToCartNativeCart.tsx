import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { AddToCartButton } from '@/screens/tickets/AddToCartButton';
import { addToMobileCartFromSkuSelection } from '@/shop/buying/seatsToCart';
import { StickyBar, Text } from '@/ui';
import { SkuNextButton, skuObstacleSelector, SkuTotalPrice, useTicketCount } from './SkuAddToCart';

/** What the chosen tickets cost, with a way to the cart and one to the payment. */
export const SkuAddToCartNativeCart = ({ productType }: { productType: ProductType }) => {
  const hasObstacle = useSelector(skuObstacleSelector) !== undefined;
  return (
    <StickyBar
      summary={
        <>
          <Text style={TYPE.row}>{useTicketCount()}</Text>
          <SkuTotalPrice />
        </>
      }
    >
      <AddToCartButton
        disabled={hasObstacle}
        flow={({ dispatch }) => dispatch(addToMobileCartFromSkuSelection({ cartRouteName: true }))}
      />
      <SkuNextButton title="Buy Now" capitals={false} productType={productType} />
    </StickyBar>
  );
};
