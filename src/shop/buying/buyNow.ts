import type { SkuQuantity } from '@/api/types/orders';
import type { StoreApi } from '@/core/actionKit';
import type { Instrumentation } from '@/core/instrumentation';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleSkuOverlayForAddToCart } from '@/core/uiSlices/simpleToggle.selectors';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { cartIdSelector, hasCartStepFailed, unpaidItemsSelector } from '@/shop/cart/cart.selectors';
import { createCart } from '@/shop/cart/cart.write';
import { _getSkusWithQuantityEncodedInKeys } from '@/shop/cart/quantityCheck';
import {
  hasUserSelectedAssignedSeatItemsSelector,
  selectedSkuQuantitiesSelector,
} from '@/shop/tickets/productSkus/chosenSkus.selectors';
import { skuQuantitiesResponse } from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { addToCartItem, trackAddToCart } from './addToCart.tracking';
import { findShortage } from './findShortage';
import { giveBackLost } from './releaseSeats';
import { setSkuFormCartErrorDefinitions } from './skuForm.errors';

/** Has the service say under which ids it sells the tickets in these quantities. */
export const getQuantityEncodedSkus =
  (skuQuantities: readonly SkuQuantity[]) =>
  ({ getState }: StoreApi) => {
    const checked = _getSkusWithQuantityEncodedInKeys({ getState, skuQuantities });
    return skuQuantitiesResponse(
      checked.then((skus) => ({ skus })),
      skuQuantities,
    );
  };

export const getSelectedQuantityEncodedSkus =
  () =>
  ({ getState }: StoreApi) =>
    getQuantityEncodedSkus(selectedSkuQuantitiesSelector(getState()));

/** Makes a cart of what is chosen on the SKU screen, or leads to the seat map when seats are to be chosen first. */
export const getSelectedQuantityEncodedSkusAndContinue =
  ({ i13n }: { i13n?: Instrumentation } = {}) =>
  async (api: StoreApi) => {
    const { dispatch, getState } = api;
    const chosen = selectedSkuQuantitiesSelector(getState());
    const checked = await dispatch(getSelectedQuantityEncodedSkus());
    if (checked.error) {
      dispatch(updateCartStatus(checked.payload));
      return setSkuFormCartErrorDefinitions({ getState });
    }
    const shortage = await findShortage(api, chosen);
    if (shortage) return shortage;
    if (hasUserSelectedAssignedSeatItemsSelector(getState())) return toggle(toggleSkuOverlayForAddToCart);

    const { skus: skuQuantities } = checked.payload;
    trackAddToCart(i13n, {
      category: 'cart',
      addToCartData: skuQuantities.map(({ sku, qty }) =>
        addToCartItem(sku, { qty, price: sku.Availability?.[0]?.Price }),
      ),
    });
    const before = getState();
    const cartId = cartIdSelector(before);
    const created = await dispatch(createCart({ skuQuantities, cartId, updateQuantities: false }));
    if (hasCartStepFailed(getState(), created)) return setSkuFormCartErrorDefinitions({ getState });
    giveBackLost(api, unpaidItemsSelector(before));
    return { type: 'getSelectedQuantityEncodedSkusAndContinue' };
  };
