import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { SkuQuantity } from '@/api/types/orders';
import type { StoreApi } from '@/core/actionKit';
import type { Instrumentation } from '@/core/instrumentation';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { toggleSkuOverlayForAddToCart } from '@/core/uiSlices/simpleToggle.selectors';
import { updateCartStatus } from '@/shop/cart/cart.load';
import { cartIdSelector, hasCartStepFailed } from '@/shop/cart/cart.selectors';
import { createCart, soldOut } from '@/shop/cart/cart.write';
import { _getSkusWithQuantityEncodedInKeys } from '@/shop/cart/quantityCheck';
import {
  hasUserSelectedAssignedSeatItemsSelector,
  selectedSkuQuantitiesSelector,
} from '@/shop/tickets/productSkus/chosenSkus.selectors';
import { skuQuantitiesResponse } from '@/shop/tickets/skuQuantities/skuQuantities.actions';
import { addToCartItem, trackAddToCart } from './addToCart.tracking';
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
  async ({ dispatch, getState }: StoreApi) => {
    const chosen = selectedSkuQuantitiesSelector(getState());
    const checked = await dispatch(getSelectedQuantityEncodedSkus());
    const left = checked.error ? [] : checked.payload.skus.map(({ sku }) => equivalencyKey(sku));
    const gone = chosen.find(({ sku }) => !left.includes(equivalencyKey(sku)));
    if (checked.error || gone || left.length === 0) {
      dispatch(updateCartStatus(checked.error ? checked.payload : soldOut(gone)));
      return setSkuFormCartErrorDefinitions({ getState });
    }
    if (hasUserSelectedAssignedSeatItemsSelector(getState())) return toggle(toggleSkuOverlayForAddToCart);

    const { skus: skuQuantities } = checked.payload;
    trackAddToCart(i13n, {
      category: 'cart',
      addToCartData: skuQuantities.map(({ sku, qty }) =>
        addToCartItem(sku, { qty, price: sku.Availability?.[0]?.Price }),
      ),
    });
    const cartId = cartIdSelector(getState());
    const created = await dispatch(createCart({ skuQuantities, cartId, updateQuantities: false }));
    if (hasCartStepFailed(getState(), created)) return setSkuFormCartErrorDefinitions({ getState });
    return { type: 'getSelectedQuantityEncodedSkusAndContinue' };
  };
