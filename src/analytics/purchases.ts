import { totalQuantity } from '@/api/records/product.helpers';
import type { OrderItem, Promotion } from '@/api/types/orderItems';
import type { Order } from '@/api/types/orders';
import { orbelDateFromServerString } from '@/core/dates';
import type { AddToCartItem } from '@/core/instrumentation';
import { add } from '@/core/util/money';
import { concatArray, type Fields, textIfGiven, withCents } from './fields';

export const DEFAULT_CHECKOUT_PARAMS = { currencyCode: 'USD' };

/** The empty text for a missing value. */
export const ts = (value: unknown): string => textIfGiven(value) ?? '';

/** The fields of all items under keys of their own: "pr#id" is "pr1id" for the first. */
const numbered = <Item>(items: readonly Item[], fieldsOf: (item: Item) => Fields): Fields =>
  Object.fromEntries(
    items.flatMap((item, index) =>
      Object.entries(fieldsOf(item)).map(([name, value]) => [name.replace('#', String(index + 1)), value]),
    ),
  );

/** The product fields of what goes into the cart. */
export const processCheckout = ({ addToCartData }: { addToCartData?: readonly AddToCartItem[] } = {}) => ({
  enhanceProductData: numbered(addToCartData ?? [], ({ isHotel, price, qty, ...item }) => ({
    'pr#id': ts(item.productId),
    'pr#nm': item.productName,
    'pr#va': concatArray([item.skuName, item.skuId]),
    'pr#ca': item.productType,
    'pr#qt': ts(qty),
    'pr#pr': withCents(isHotel ? price : price * qty),
  })),
});

export interface BookedOrder {
  readonly orderItems?: Order['OrderItems'];
  readonly orderTotal?: number;
  readonly orderFees?: Order['Fees'];
}

/** The product fields of a booked order, with its taxes and fees as one sum. */
export const processTransaction = ({ orderItems, orderTotal, orderFees }: BookedOrder) => {
  const items = orderItems?.OrderItem ?? [];
  if (items.length === 0 || withCents(orderTotal) === undefined) return { enhanceProductData: {} };
  const fees = (orderFees?.Fee ?? []).map(({ Amount }) => Amount);
  const taxes = items.map(({ Tax }) => Tax);
  return {
    enhanceProductData: {
      ...numbered(items, bookedItem),
      tt: withCents(add(...fees, ...taxes)),
      tr: withCents(orderTotal),
    },
  };
};

const bookedItem = (item: OrderItem): Fields => {
  const { StartDate, EndDate = StartDate, Price, Fee } = item;
  const quantity = totalQuantity(item);
  return {
    'pr#id': item['@ProductId'],
    'pr#nm': item['@ProductName'],
    'pr#va': concatArray([item['@SkuName'], item['@SkuId']]),
    'pr#ca': getProductTypeFromApiType(item['@xsi.type']),
    'pr#qt': quantity || '',
    'pr#pr': withCents(add(Price, Fee) / (quantity || 1)),
    'promo#id': ts(getPromos(item.Promotions)?.[0]?.['@Id']),
    'pr#cd27': StartDate && orbelDateFromServerString(StartDate).toUrl(),
    'pr#cd28': EndDate && orbelDateFromServerString(EndDate).toUrl(),
  };
};

/** "ShowOrderItem" is a "Show". */
export const getProductTypeFromApiType = (apiType?: string): string | undefined =>
  /^(.*)OrderItem$/.exec(apiType ?? '')?.[1];

export const getPromos = (promotions: OrderItem['Promotions']): readonly Promotion[] | undefined =>
  promotions?.Promotion?.length ? promotions.Promotion : undefined;

/** The promotions of some items, each once. */
export const getPromoData = (items: readonly OrderItem[]) => {
  const promos = new Map(
    items.flatMap(({ Promotions }) => getPromos(Promotions) ?? []).map((promo) => [ts(promo['@Id']), promo]),
  );
  const productId = items.find((item) => item['@ProductId'])?.['@ProductId'];
  return {
    promo_id: [...promos.keys()],
    promo_name: [...promos.values()].map(({ Name }) => ts(Name)),
    promo_product_id: [...promos.keys()].map(() => ts(productId)),
  };
};
