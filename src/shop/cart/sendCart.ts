import { ERROR_CODES } from '@/api/api.constants';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import { recordsOfRefusal } from '@/api/transforms/errors';
import type { ErrorRecord } from '@/api/types/errors';
import type { Order, SkuQuantity } from '@/api/types/orders';
import type { ActionError } from '@/core/actionKit';
import { PROMO_CODE_ERRORS } from './cart.constants';
import { createOrder, loadOrder } from './cart.orderBuilder';
import { isOver, isTripInsuranceItem, performanceOf } from './lines/cartItem.selectors';

/*
 * Every change of the cart is one request that brings its whole new content, and the service refuses the whole for a single
 * thing that it sells no more. What the shopper chose earlier is then left out, and the rest sent again; what is chosen just
 * now is refused with the service's reason.
 */

interface CartContent {
  /** Without one the service begins a new cart. */
  cartId?: string | null;
  skuQuantities: readonly SkuQuantity[];
  promoCode?: string;
}

/** What the shopper wants by a change. */
interface Wish {
  bought: readonly SkuQuantity[];
  /** The equivalency keys of that, when its entries hold none. */
  keysBought: readonly (string | undefined)[];
  /** Whether it is about the promo code. */
  setsPromoCode: boolean;
  /** Whether it can leave nothing in the cart. */
  mayEmpty: boolean;
}

/** Gives the new order, and which of the entries are in it. */
export const sendCart = async (
  content: CartContent,
  wish: Wish,
): Promise<{ order: Order; sent: readonly SkuQuantity[] }> => {
  try {
    return { order: await createOrder(content), sent: content.skuQuantities };
  } catch (error) {
    const refusal = recordsOfRefusal(error as ActionError) ?? [];
    const rest = withoutEnded(content, wish, refusal, await endedKeys(content, refusal));
    if (!rest) throw error;
    return sendCart(rest, wish);
  }
};

/** What remains to be sent after a refusal: nothing when it has other reasons, or is about what the shopper wants just now. */
const withoutEnded = (
  { promoCode, ...content }: CartContent,
  { bought, keysBought, setsPromoCode, mayEmpty }: Wish,
  refusal: readonly ErrorRecord[],
  refusedKeys: readonly unknown[],
): CartContent | undefined => {
  if (promoCode && refusal.some(({ code }) => promoCodeEnded.includes(code))) {
    return setsPromoCode ? undefined : content;
  }
  const boughtKeys = [...keysBought, ...bought.map(({ sku }) => equivalencyKey(sku))];
  const isBought = ({ sku }: SkuQuantity) => boughtKeys.includes(equivalencyKey(sku));
  const isSold = ({ sku }: SkuQuantity) => !refusedKeys.includes(equivalencyKey(sku));
  const rest = sellable(content.skuQuantities.filter((entry) => isBought(entry) || isSold(entry)));
  // A child's ticket goes with the last one beside it, though it may be bought just now.
  const gone = content.skuQuantities.filter((entry) => !rest.includes(entry));
  const stands = gone.length === 0 || gone.some(isBought) || (rest.length === 0 && !mayEmpty);
  return stands ? undefined : { ...content, promoCode, skuQuantities: rest };
};

/**
 * The keys of what a refusal is about. One that names no line can mean those that the service's own cart has lost, since
 * their product has left the catalogue.
 */
const endedKeys = async (
  { cartId, skuQuantities }: CartContent,
  refusal: readonly ErrorRecord[],
): Promise<readonly unknown[]> => {
  const records = refusal.filter(({ code }) => soldOut.includes(code));
  const named = records.flatMap(({ itemKey }) => itemKey ?? []);
  if (records.length === 0 || named.length > 0 || !cartId) return named;
  // Its total has mostly changed, which comes as an error.
  const order = await loadOrder(cartId).catch(({ newCart }: ActionError & { newCart?: Order }) => newCart);
  if (!order?.['@CartId']) return [];
  const held = order.OrderItems?.OrderItem?.map(equivalencyKey);
  return skuQuantities.map(({ sku }) => equivalencyKey(sku)).filter((key) => !held?.includes(key));
};

/** The service's codes for what it sells no more. */
const promoCodeEnded: readonly unknown[] = Object.values(PROMO_CODE_ERRORS);
const soldOut: readonly unknown[] = [
  ERROR_CODES.ITEM_NOT_AVAIL,
  ERROR_CODES.ITEM_VALIDATON,
  // Also for more than there are left.
  ERROR_CODES.INVALID_DATA,
];

/** What the service takes of the entries of a cart, as far as the phone can know it. */
export const sellable = (entries: readonly SkuQuantity[]): readonly SkuQuantity[] => {
  const taken = withoutLoneChildren(entries).filter(({ sku }) => !isOver(sku));
  // An insurance covers the other entries. The service takes it without them, but never books it.
  return taken.every(({ sku }) => isTripInsuranceItem(sku)) ? [] : taken;
};

/** A child's ticket is only sold beside another one for the same start. */
const withoutLoneChildren = (entries: readonly SkuQuantity[]): readonly SkuQuantity[] => {
  const adults = entries.filter(({ sku }) => !sku['@IsChildRate']);
  const withAdults = new Set(adults.map(({ sku }) => performanceOf(sku)));
  return entries.filter(({ sku }) => withAdults.has(performanceOf(sku)));
};
