import { getAirHotelComponents, isAirHotelItem } from '@/api/records/orderItem.helpers';
import { IMAGE_SIZES } from '@/api/records/product.constants';
import type { Order } from '@/api/types/orders';
import type { Id } from '@/api/types/values';
import type { AppState } from '@/core/store/state';
import { productSelector } from '@/shop/catalog/catalogData/catalogData.selectors';
import { primaryImageForProductBySize } from '@/shop/search/requestSearchResults/searchProducts.selectors';

/** The catalogue's picture of a product in the size of a cart's line; empty while there is none. */
export const cataloguePicture = (state: AppState, productId: Id | undefined): string =>
  primaryImageForProductBySize(productSelector(state, { productId }), IMAGE_SIZES.CART, [
    IMAGE_SIZES.LARGE,
    IMAGE_SIZES.MEDIUM,
  ]).path;

/** The products of an order whose pictures are still to be loaded. */
export const missingStaticProductDataForCartSelector = ({ state, cart }: { state: AppState; cart: Order }): Id[] =>
  (cart.OrderItems?.OrderItem ?? [])
    .flatMap((item) => (isAirHotelItem(item) ? Object.values(getAirHotelComponents(item)) : item))
    .flatMap(({ '@ProductId': productId }) => (productId && !cataloguePicture(state, productId) ? productId : []));
