import { concatArray, type Fields, numberOf, textIfGiven, withCents } from '@/analytics/fields';
import { getPromoData } from '@/analytics/purchases';
import type { OrderItem } from '@/api/types/orderItems';
import type { BillingInfo, Order, PromoCodes } from '@/api/types/orders';
import type { ProductInfo } from '@/api/types/productSummaries';
import type { Id } from '@/api/types/values';
import { diffDays, getPacificOrbelDate, type OrbelDate, SHORT_DAY_NAMES } from '@/core/dates';
import { getNativeEnvInfo } from '@/core/environment/envInfo';
import { createLogger } from '@/core/logger/logger';
import { add } from '@/core/util/money';
import { uppercaseFirst } from '@/core/util/text';
import { getProductLocations } from '../product/productPlaces';
import { getDataLayer, trackEvent } from '../reports/dataLayer';
import { orderFields, transactionProducts } from './webOrder';
import { getPageData, productPageRoute } from './webPages';
import { refreshGaInfo } from './webVisitor';

export { NodeCreator, trackChange } from '../reports/productData';
export { getPageData } from './webPages';
export { getCookie, getFedWidgetData, refreshGaInfo } from './webVisitor';

/*
 * What the seller's web pages tell their tag managers. Nothing in the app calls it.
 */

const logger = createLogger('orbel-app-mobile.analyticsUtils');

/** The page that reports, as the web site's own framework describes it. */
interface PageHandle {
  readonly node?: { readonly routes?: readonly { readonly name?: string }[] };
  executeEvent(name: 'pageview', payload: { dataLayerValues: Fields }, callback: () => void): void;
}

interface PageOptions {
  readonly productName?: string;
  readonly queryText?: string;
  readonly productInfo?: ProductInfo;
  readonly startDate?: OrbelDate;
  readonly endDate?: OrbelDate;
  readonly billingInfo?: BillingInfo;
  readonly showTime?: string;
  readonly showId?: Id;
  readonly promoCodes?: PromoCodes;
  readonly eventItems?: readonly OrderItem[];
  readonly skus?: readonly OrderItem[];
  readonly searchProductType?: string;
  readonly searchCategory?: string;
  readonly searchTotalResults?: number;
  readonly searchSort?: string;
  readonly merchListName?: string;
  readonly orderItems?: Order['OrderItems'];
  readonly orderTotal?: number;
  readonly orderFees?: Order['Fees'];
  readonly dataLayerOverrides?: Fields;
  readonly confirmationNumber?: string;
  readonly isGaInfoRefreshRequired?: boolean;
  readonly callbacks?: readonly (() => void)[];
}

/** Describes a page in the data layer; that of a booked order also reports the purchase. */
export const handlePageview = async (page: PageHandle, options: PageOptions): Promise<void> => {
  const { confirmationNumber, callbacks = [] } = options;
  const described = { ...pageFields(page, options), ...options.dataLayerOverrides };
  const dataLayerValues = confirmationNumber
    ? { ...described, ...bookedFields(confirmationNumber) }
    : {
        ...described,
        ...without('product_unit_fees', 'product_unit_price', 'product_unit_tax', 'product_unit_price_total'),
      };

  if (options.isGaInfoRefreshRequired || !getDataLayer().visitor_logged_in)
    await refreshGaInfo().catch((reason: unknown) => logger.error('Nothing is known of the visitor', reason));
  page.executeEvent('pageview', { dataLayerValues }, () => {
    // It has neither a label nor a category.
    if (confirmationNumber) trackEvent(transactionEvent(dataLayerValues), { forcePush: true });
    callbacks.forEach((callback) => callback());
  });
};

export const handlePageViewCartItemsToOrderItems = (
  page: PageHandle,
  { cartItems, ...options }: Omit<PageOptions, 'orderItems'> & { cartItems?: Order['OrderItems'] },
): Promise<void> => handlePageview(page, { ...options, orderItems: cartItems });

const without = (...names: string[]): Fields => Object.fromEntries(names.map((name) => [name, undefined]));

/** Every field that a page can have, without a value, so that none of the page before stays. */
export const getEmptyDataLayer = (): Fields => ({
  ...without(
    ...['pageTitle', 'page_type', 'page_url', 'category', 'cartCreated', 'customer_id', 'isBuyer'],
    ...['isSearchResultsPage', 'item_level_fees', 'order_city', 'order_country_code', 'order_date', 'order_discount'],
    ...['order_fees', 'order_id', 'order_level_fees', 'order_promo', 'order_state_code', 'order_tax', 'order_total'],
    ...['order_zip', 'product_area', 'product_brand', 'product_categories', 'product_id', 'product_id_and_name'],
    ...['product_is_sellable', 'product_location', 'product_name', 'product_price', 'product_promo', 'product_rating'],
    ...['product_sku_days_out', 'product_sku_end_date', 'product_sku_end_datetime', 'product_sku_id'],
    ...['product_sku_id_and_name', 'product_sku_name', 'product_sku_quantity', 'product_sku_start_date'],
    ...['product_sku_start_datetime', 'product_type', 'product_unit_fees', 'product_unit_price', 'product_unit_tax'],
    ...['product_unit_price_total', 'product_unit_price_per_qty_total', 'promo_name', 'promo_id', 'promo_product_id'],
    ...['search_days_out', 'search_end_date', 'search_num_of_days', 'search_product_code', 'search_product_id'],
    ...['search_product_list_name', 'search_product_name', 'search_results_page', 'search_sort', 'search_start_date'],
    ...['search_start_time', 'search_total_results_returned'],
  ),
  is_react_page: true,
  bundle_version: getNativeEnvInfo('APP_VERSION'),
});

const pageFields = (page: PageHandle, options: PageOptions): Fields => {
  const { productInfo, productName = productInfo?.ProductName, queryText, orderItems, orderTotal, orderFees } = options;
  const routeName = page.node?.routes?.at(-1)?.name;
  logger.debug('ANALYTICS ROUTE:', routeName);
  const { title, url, type, category } = getPageData(productName, routeName, { queryText });
  const order = orderFields(orderItems?.OrderItem ?? [], orderTotal, orderFees);
  const products = order.product_id ?? productInfo?.ProductId;
  return {
    ...getEmptyDataLayer(),
    pageTitle: title,
    page_url: url,
    page_type: type,
    category,
    ...datesSearched(options),
    ...buyerFields(options),
    ...searchFields(options),
    ...(productInfo && productFields(productInfo, routeName === productPageRoute)),
    ...(productInfo && getPromoData(options.eventItems ?? options.skus ?? [])),
    ...order,
    cartCreated: type === 'cart' && products ? 'yes' : undefined,
  };
};

const datesSearched = ({ startDate, endDate }: PageOptions): Fields =>
  startDate && endDate
    ? {
        search_start_date: startDate.toUrl(),
        search_end_date: endDate.toUrl(),
        search_num_of_days: String(diffDays(startDate, endDate)),
        search_days_out: String(diffDays(getPacificOrbelDate(), startDate)),
      }
    : {};

const buyerFields = ({ billingInfo, promoCodes }: PageOptions): Fields => ({
  ...(billingInfo && {
    customer_id: textIfGiven(billingInfo.CustomerId),
    visitor_email_id: textIfGiven(billingInfo.CustomerId),
    order_zip: billingInfo.Address?.PostalCode,
    order_country_code: billingInfo.Address?.CountryCode,
    order_city: billingInfo.Address?.City,
    order_state_code: billingInfo.Address?.State,
  }),
  ...(promoCodes && {
    order_discount: withCents(promoCodes['@Value'] ?? 0),
    order_promo: promoCodes.PromoCode?.[0]?.['@Code'],
  }),
});

const searchFields = (options: PageOptions): Fields => {
  const { showTime, showId, productName, searchProductType, searchCategory } = options;
  return {
    ...(showTime &&
      showId &&
      productName && { search_product_id: showId, search_product_name: productName, search_start_time: showTime }),
    ...(searchProductType && {
      search_product_code: searchProductType.toUpperCase(),
      search_product_list_name: searchCategory && `${uppercaseFirst(searchProductType)} - ${searchCategory}`,
    }),
    search_total_results_returned: textIfGiven(options.searchTotalResults),
    search_sort: options.searchSort,
    merch_list_name: options.merchListName,
  };
};

const productFields = (product: ProductInfo, isProductPage: boolean): Fields => ({
  product_id: [textIfGiven(product.ProductId)],
  product_brand: [product.ProviderName],
  product_type: [product.ProductTypeCode],
  product_star: [product.Rating],
  product_area: [product.Content?.LocatedWithin],
  product_categories: [concatArray(product.ProductCategories ?? [])],
  product_location: getProductLocations(product),
  product_name: [product.ProductName],
  search_product_code: product.ProductTypeCode,
  product_is_sellable: isProductPage ? [product.Sellable] : undefined,
});

const bookedFields = (confirmationNumber: string): Fields => ({
  order_id: confirmationNumber,
  isBuyer: 'yes',
  order_date: getPacificOrbelDate().toApi(true),
  ...without('product_price', 'product_promo'),
});

const transactionEvent = (page: Fields): Fields => ({
  event: 'transaction',
  visitorID: page.customer_id,
  visitorDemographicInfo: [page.order_city, page.order_state_code, page.order_country_code],
  transactionId: page.order_id,
  transactionDate: page.order_date,
  transactionTotal: page.order_total,
  transactionTax: withCents(add(numberOf(page.order_tax), numberOf(page.order_fees))),
  transactionPromoCode: page.order_promo,
  transactionProducts: transactionProducts(page),
});

export const createDateWidgetCategory = (productType: string): string =>
  `Mobile_${uppercaseFirst(productType)}_Date_Widget`;

/** "Thu - 2020-03-05 - 19:30" */
export const getProductDetailsTimeFormat = (date: OrbelDate): string =>
  [SHORT_DAY_NAMES[date.getDay()], date.toAnalytics(), `${date.getPaddedHours()}:${date.getPaddedMinutes()}`].join(
    ' - ',
  );

export const simpleTagStrip = (text: string): string => text.replace(/<[^>]*>/g, '');
