import { AnalyticsTracker } from '@/analytics';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { useNavigator } from '@/navigation/toolkit';
import { areTicketTypesLoading } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { MainButton } from '@/ui';
import { purchase, type Purchase } from './purchase';

interface AddToCartButtonProps extends Pick<Purchase, 'flow'> {
  disabled?: boolean;
}

/** Opens the cart at once; the tickets come in while the shopper looks at it. */
export const AddToCartButton = ({ disabled = false, flow }: AddToCartButtonProps) => {
  const dispatch = useDispatch();
  const navigation = useNavigator();
  const isLoading = useSelector(areTicketTypesLoading);
  return (
    <MainButton
      dark
      title="Add to Cart"
      capitals={false}
      disabled={disabled || isLoading}
      onPress={() =>
        dispatch(
          purchase({
            flow,
            navigation,
            opensCart: true,
            report: () => reportPress('AddToCartActivity'),
          }),
        )
      }
    />
  );
};

export const reportPress = (label: 'AddToCartActivity' | 'BuyNowActivity') =>
  AnalyticsTracker.trackEvent({ action: 'click', type: 'add to cart', category: 'cart', label });
