import { concatArray, type Fields, textIfGiven } from '@/analytics/fields';
import type { AddToCartItem, I13nModel } from '@/core/instrumentation';
import { type Callbacks, concatArrayOuter, eventName, optionsFrom, tell, trackEvent } from '../reports/dataLayer';

/** Pushes a click. What the model carries tells its kind: additions to the cart, seats, a removal, or anything else. */
export const trackClick = (model: I13nModel, callbacks: Callbacks = []): void => {
  if (Object.keys(model).length === 0) return tell(callbacks, []);
  trackEvent(clickEvent(model), optionsFrom(model, callbacks));
};

/** A list of one, unless there is nothing to put into it. */
const listOf = (value: unknown): unknown[] | undefined => (value === undefined || value === null ? undefined : [value]);

const clickEvent = (model: I13nModel): Fields => {
  const { category, event, label, nonInteraction, productData, insuranceOfferId } = model;
  if (model.addToCartData) return additionEvent(model, model.addToCartData);
  if (model.seatAssignmentData) return { nonInteraction, category, event, label, ...model.seatAssignmentData };
  if (model.removeCartData) {
    const { productName, productId, productSkuId, productSkuQuantity, productPrices } = model.removeCartData;
    return {
      nonInteraction,
      category,
      event,
      label,
      product_name: [productName],
      product_id: [textIfGiven(productId)],
      product_sku_id: [productSkuId],
      product_sku_quantity: [productSkuQuantity],
      product_prices: [textIfGiven(productPrices)],
    };
  }
  return {
    event: eventName('click', model),
    category,
    label,
    nonInteraction,
    ...(productData && {
      product_id: [textIfGiven(productData.productId)],
      product_name: [productData.productName],
      position: textIfGiven(model.listPosition),
      product_price: listOf(textIfGiven(productData.productPrice)),
      product_array_length: textIfGiven(productData.productArrayLength),
      product_position: listOf(textIfGiven(productData.productPosition)),
    }),
    insurance_offer_id: textIfGiven(insuranceOfferId),
  };
};

const additionEvent = ({ label, nonInteraction }: I13nModel, items: readonly AddToCartItem[]): Fields => ({
  category: 'cart',
  event: 'add to cart',
  nonInteraction,
  label: label ?? concatArrayOuter(items.map(({ productName, skuId }) => concatArray([productName, skuId]))),
  product_id: items.map(({ productId }) => textIfGiven(productId)),
  product_name: items.map(({ productName }) => productName),
  product_prices: items.map(({ isHotel, price, qty }) => (isHotel ? price : price * qty).toFixed(2)),
  product_promo_id: items.map(({ promoId = '' }) => String(promoId)),
  product_sku_id: items.map(({ skuId }) => textIfGiven(skuId)),
  product_sku_quantity: items.map(({ qty }) => String(qty)),
  product_array_length: items.length,
});
