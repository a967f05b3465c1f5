import { getAirHotelComponents, isAirHotelItem } from '@/api/records/orderItem.helpers';
import { IMAGE_SIZES } from '@/api/records/product.constants';
import type { Order } from '@/api/types/orders';
import type { Id } from '@/api/types/values';
import { PRODUCT_TYPE, type ProductType } from '@/core/config/productTypes';
import type { AppState } from '@/core/store/state';
import { productSelector } from '@/shop/catalog/catalogData/catalogData.selectors';
import { primaryImageForProductBySize } from '@/shop/catalog/catalogData/pictures';

/** The catalogue's picture of a product in the size of a cart's line; empty while there is none. */
export const cataloguePicture = (state: AppState, productId: Id | undefined): string =>
  primaryImageForProductBySize(productSelector(state, { productId }), IMAGE_SIZES.CART, [
    IMAGE_SIZES.LARGE,
    IMAGE_SIZES.MEDIUM,
  ]).path;

/** The picture of a product, or one that stands for its type. Paths without a host are those of the seller's web site. */
export const cartItemImageUrlSelector = (
  state: AppState,
  { productId, productType = PRODUCT_TYPE.SHOW }: { productId?: Id; productType?: ProductType },
): string =>
  cataloguePicture(state, productId) || picturesOfTypes[productType] || `/images/products/thumb_${productType}.jpg`;

const shield =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 150 100"><path fill="#5b7083" d="M75 12 105 23v22c0 20-12 35-30 43-18-8-30-23-30-43V23z"/><path fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round" d="m62 49 10 10 18-20"/></svg>';

const picturesOfTypes: { readonly [Type in ProductType]?: string } = {
  LIMO: '/limos/images/tb_sedan.jpg',
  STRIP_CLUB: '/images/products/thumb_SHOW.jpg',
  TRIP_INSURANCE: `data:image/svg+xml,${encodeURIComponent(shield)}`,
};

/** The products of an order whose pictures are still to be loaded. */
export const missingStaticProductDataForCartSelector = ({ state, cart }: { state: AppState; cart: Order }): Id[] =>
  (cart.OrderItems?.OrderItem ?? [])
    .flatMap((item) => (isAirHotelItem(item) ? Object.values(getAirHotelComponents(item)) : item))
    .flatMap(({ '@ProductId': productId }) => (productId && !cataloguePicture(state, productId) ? productId : []));
