import { concatArray, type Fields, textIfGiven, withCents } from '@/analytics/fields';
import { getProductTypeFromApiType, getPromos, ts } from '@/analytics/purchases';
import { totalQuantity } from '@/api/records/product.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import type { Order } from '@/api/types/orders';
import { getPacificOrbelDate, MILLIS_IN, orbelDateFromServerString } from '@/core/dates';
import { add } from '@/core/util/money';

/** The items of an order as tag managers read them: a list for each field, with an entry for each item. */
export const orderFields = (items: readonly OrderItem[], total: number | undefined, fees: Order['Fees']): Fields => {
  if (items.length === 0 || total === undefined) return {};
  const rows = items.map(fieldsOf);
  const names = Object.keys(rows[0] ?? {});
  const itemFees = add(...items.map(({ Fee }) => Fee));
  const orderFees = add(...(fees?.Fee ?? []).map(({ Amount }) => Amount));
  return {
    order_total: String(total),
    ...Object.fromEntries(names.map((name) => [name, rows.map((row) => row[name])])),
    item_level_fees: withCents(itemFees),
    order_level_fees: withCents(orderFees),
    order_fees: withCents(add(itemFees, orderFees)),
    order_tax: withCents(add(...items.map(({ Tax }) => Tax))),
  };
};

const fieldsOf = (item: OrderItem): Fields => {
  const { Price, Fee, Tax } = item;
  const start = orbelDateFromServerString(item.StartDate);
  const end = orbelDateFromServerString(item.EndDate ?? item.StartDate);
  const quantity = totalQuantity(item);
  const total = add(Price, Tax, Fee);
  return {
    product_id: ts(item['@ProductId']),
    product_id_and_name: concatArray([item['@ProductName'], item['@ProductId']]),
    product_name: item['@ProductName'],
    product_price: Price,
    product_promo: ts(getPromos(item.Promotions)?.[0]?.['@Id']),
    product_rating: '',
    product_sku_days_out: Math.round((start.getTime() - getPacificOrbelDate().getTime()) / MILLIS_IN.d),
    product_sku_start_date: start.toUrl(),
    product_sku_start_datetime: start.getTime(),
    product_sku_end_date: end.toUrl(),
    product_sku_end_datetime: end.getTime(),
    product_sku_id: textIfGiven(item['@SkuId']),
    product_sku_id_and_name: concatArray([item['@SkuName'], item['@SkuId']]),
    product_sku_name: item['@SkuName'],
    product_sku_quantity: quantity || '',
    product_type: getProductTypeFromApiType(item['@xsi.type']),
    product_unit_fees: Fee,
    product_unit_price: Price,
    product_unit_tax: Tax,
    product_unit_price_total: total.toFixed(3),
    product_unit_price_per_qty_total: (total / (quantity || 1)).toFixed(3),
  };
};

/** The products of a booked order, one record each, from the lists of its fields. */
export const transactionProducts = (fields: Fields): Fields[] => {
  const at = (name: string, index: number) => (Array.isArray(fields[name]) ? fields[name][index] : undefined);
  const { product_id: ids } = fields;
  return (Array.isArray(ids) ? ids : []).map((id, index) => ({
    id,
    name: at('product_id_and_name', index),
    sku: at('product_sku_id_and_name', index),
    category: at('product_type', index),
    price: at('product_unit_price_per_qty_total', index),
    quantity: at('product_sku_quantity', index),
  }));
};
