import { ACTIONS, AnalyticsTracker } from '@/analytics';
import { useSelector } from '@/core/store/hooks';
import { areTicketTypesLoading } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { MainButton } from '@/ui';
import { type Purchase, usePurchase } from './purchase';

interface AddToCartButtonProps extends Pick<Purchase, 'flow'> {
  disabled?: boolean;
}

/** Opens the cart at once; the tickets come in while the shopper looks at it. */
export const AddToCartButton = ({ disabled = false, flow }: AddToCartButtonProps) => {
  const buy = usePurchase();
  const isLoading = useSelector(areTicketTypesLoading);
  return (
    <MainButton
      dark
      title="Add to Cart"
      capitals={false}
      disabled={disabled || isLoading}
      onPress={() => buy({ flow, opensCart: true, report: () => reportPress('AddToCartActivity') })}
    />
  );
};

export const reportPress = (label: 'AddToCartActivity' | 'BuyNowActivity') =>
  AnalyticsTracker.trackEvent({ action: ACTIONS.CLICK, type: 'add to cart', category: 'cart', label });
