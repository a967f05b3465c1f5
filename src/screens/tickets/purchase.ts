import { createContext, useContext } from 'react';
import { errorText } from '@/api/records/messages';
import type { Action, StoreApi } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import { createLogger } from '@/core/logger/logger';
import { useDispatch } from '@/core/store/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import { type Navigator, useNavigator } from '@/navigation/toolkit';
import { mayReplaceCart } from '@/screens/shared/cart/mayReplaceCart';
import { showCartError } from '@/screens/shared/cart/showCartError';
import { clearSkuFormErrors, skuFormErrorsSelector } from '@/shop/buying/skuForm.errors';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { cartStatusSelector, hasUntoldPrices } from '@/shop/cart/cart.selectors';
import { STATE_CREATED, STATE_ERROR, STATE_ERROR_SEEN } from '@/shop/cart/cart.states';
import { runAlone } from '@/shop/cart/oneAtATime';
import { getSkus } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { hasAssignedSeats } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { Snackbar } from '@/ui';

export interface Purchase {
  /** Starts what brings the chosen tickets into the cart. */
  flow: (api: StoreApi) => Promise<Action>;
  /** Billing is told of it. */
  productType?: ProductType;
  /** Cart opens at once. Without it, Billing opens as soon as the cart has been made. */
  opensCart?: boolean;
  /** Reports the press to analytics. */
  report?: (api: StoreApi) => void;
}

const logger = createLogger('orbel-app-adnz-native.purchase');

/**
 * For a panel in which tickets are confirmed. The way back from it leaves the screen where it is: what was being bought
 * there opens Billing no more.
 */
export const ConfirmationPanel = createContext<{ readonly isUp: boolean }>({ isUp: true });

/**
 * Gives what a press does that buys tickets. While one runs, others do nothing and are not reported. Whatever fails is told
 * in a message, wherever the shopper is by then.
 */
export const usePurchase = () => {
  const dispatch = useDispatch();
  const navigation = useNavigator();
  const panel = useContext(ConfirmationPanel);
  return (purchase: Purchase) => dispatch(buyTickets(purchase, navigation, panel));
};

const buyTickets =
  (
    { flow, productType = 'SHOW', opensCart = false, report }: Purchase,
    navigation: Navigator,
    panel: { isUp: boolean },
  ) =>
  (api: StoreApi) =>
    runAlone(async () => {
      const { dispatch, getState } = api;
      if (!opensCart && !(await mayReplaceCart(api, getSkus(getState())[0]))) return;
      const cartBefore = getState().cart;
      const isInFront = () => NavigationService.isInFront(navigation.routeKey);
      report?.(api);
      // Why the press before has failed is no news any more.
      Snackbar.dismiss();
      dispatch(clearSkuFormErrors());
      if (opensCart) navigation.navigate('Cart');

      let result: Action;
      try {
        result = await flow(api);
      } catch (reason) {
        logger.error('The tickets could not be bought', reason);
        showCartError();
        return;
      }

      const state = getState();
      const status = cartStatusSelector(state);
      const errors = skuFormErrorsSelector(state);
      if (errors.length > 0) {
        const isToldByCart = status === STATE_ERROR && NavigationService.getCurrentRoute()?.routeName === 'Cart';
        if (isToldByCart) return;
        showCartError(errors.map((messageDef) => errorText({ messageDef })).join('\n'));
        // Else the cart would tell it again, whenever it is opened. Other prices there are news still.
        if (status === STATE_ERROR && !hasUntoldPrices(state)) dispatch(updateCartStatus(STATE_ERROR_SEEN));
      } else if (refusedSeats.includes(result.type)) {
        // `SeatSelectionErrorHandler` tells it where the shopper looks at seats of which none are held any more.
        if (hasAssignedSeats(state) || !isInFront()) tellSeatsRefused();
      } else if (!opensCart && panel.isUp && status === STATE_CREATED && state.cart !== cartBefore && isInFront()) {
        navigation.navigate('Billing', { productType });
      }
    });

/** How the flows of seats end when the service does not hold the chosen ones. */
const refusedSeats: readonly string[] = ['seatSelectAndContinueToCart', 'seatSelectAndContinueToBilling'];

export const tellSeatsRefused = () =>
  showCartError('We could not assign selected seats at this time. You can select different seats.');
