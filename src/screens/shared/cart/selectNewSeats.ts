import { AnalyticsTracker } from '@/analytics';
import type { OrderItem } from '@/api/types/orderItems';
import type { StoreApi } from '@/core/actionKit';
import { orbelDateFromServerString } from '@/core/dates';
import { NavigationService } from '@/navigation/NavigationService';
import { hasPages } from '@/navigation/routePaths';
import { giveUpTickets } from '@/shop/buying/releaseSeats';
import { productTypeForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { resetSkuSelection } from '@/shop/tickets/resetSkuSelection';
import { Modal } from '@/ui';

/** Leads from a line of the cart to other seats for the same time. */
export const selectNewSeats =
  (item: OrderItem) =>
  (api: StoreApi): void => {
    const { '@ProductId': productId, '@SkuId': skuId, '@ProductName': productName } = item;
    const productType = productTypeForCartItem(item);
    if (productId === undefined || !productType) return;
    const dateTime = orbelDateFromServerString(item.StartDate).toUrl(true);
    AnalyticsTracker.trackEvent({
      category: productType,
      action: `Select_New_Seats_Press_${productType}_${productId}_${skuId}`,
      label: NavigationService.getCurrentRoute()?.routeName,
      value: dateTime,
    });
    giveUpTickets(api, [item]);
    api.dispatch(resetSkuSelection());
    // It would lie over the screen that opens.
    Modal.dismiss();
    const route = hasPages(productType) ? `${productType}_SkuSelection` : 'SkuSelection';
    NavigationService.navigate(route, { skuId, productName, productId, dateTime, productType });
  };
