import { termsWithTypeCodes } from '@/api/records/orderItem.helpers';
import { PROMOTION_TYPE } from '@/api/records/product.constants';
import type { OrderItem } from '@/api/types/orderItems';
import { PRODUCT_TYPE } from '@/core/config/productTypes';

/*
 * The seller names promotions for itself, such as "Summer NonRefundable + free breakfast". Shoppers read the part that
 * concerns them.
 */

const { INSIDER, SALE, DISCOUNT } = PROMOTION_TYPE;

const promotionOf = (item: OrderItem) => item.Promotions?.Promotion?.find(({ Name }) => Name);

/** What a rate that is not paid back is called; nothing for any other. */
export const nonRefundableRateName = (promotion: string, type?: string): string | undefined => {
  if (!/nonrefundable/i.test(promotion)) return undefined;
  if (type === INSIDER) return 'Insider Pricing (non-refundable)';
  return type === SALE || type === DISCOUNT ? 'Special Non-Refundable Rate' : undefined;
};

/** What comes on top: the rest of the line after "+" or "plus". */
export const promotionExtra = (promotion: string): string => /(?:\+|plus)(.*)/i.exec(promotion)?.[1]?.trim() ?? '';

export const promoName = (item: OrderItem): string => {
  const { Name: name = '', Type: type } = promotionOf(item) ?? {};
  if (item['@ProductTypeCode'] !== PRODUCT_TYPE.HOTEL || !item.CrossOutPricing?.Price) return name;
  const rateName = nonRefundableRateName(name, type);
  if (rateName || type === INSIDER) return rateName ?? name;
  return promotionExtra(name) || (type === SALE || type === DISCOUNT ? 'Sale' : name);
};

/** The terms of a promotion without its name. */
export const promoItemTerms = (item: OrderItem, typeCodes: readonly string[] = []): string[] => {
  const { Name: name } = promotionOf(item) ?? {};
  const terms = termsWithTypeCodes(item, typeCodes);
  return name ? terms.map((term) => term.replace(`${name} `, '')) : terms;
};
