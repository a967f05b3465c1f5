import { concatArray, type Fields, textIfGiven } from '@/analytics/fields';
import { diffDays, OrbelDate } from '@/core/dates';
import type { I13nModel } from '@/core/instrumentation';
import { uppercaseFirst } from '@/core/util/text';
import { type Callbacks, eventName, eventTypes, getDataLayer, optionsFrom, trackEvent } from '../reports/dataLayer';

export const impressionDelayMs = 1;
const resultsPerPage = 20;

interface Impression {
  readonly model: I13nModel;
  readonly callbacks: Callbacks;
}

let waiting: Impression[] = [];

/** Search results that come into view together are reported as one event. */
export const queueSearchResultImpression = (impression: Impression): void => {
  if (waiting.length === 0) setTimeout(pushProductImpressions, impressionDelayMs);
  waiting.push(impression);
};

export const clearSearchResultImpressionQueue = (): void => {
  waiting = [];
};

export const impressionEvent = (model: I13nModel): Fields => ({
  event: eventName('impression', model),
  ga_category: model.category,
  ga_label: model.label,
});

export const productImpressionEvent = (model: I13nModel): Fields => ({
  ...impressionEvent(model),
  product_id: model.productData?.product_id,
  product_name: model.productData?.product_name,
  product_position: model.productData?.product_position,
});

/** The lists of a search-result event, each with the field of the product record that fills it. */
const productLists = {
  product_area: 'productArea',
  product_brand: 'productBrand',
  product_categories: 'productCategories',
  product_city: 'productCity',
  product_id: 'productId',
  product_is_sellable: 'productIsSellable',
  product_location: 'productLocation',
  product_name: 'productName',
  product_price: 'productPrice',
  product_promo: 'productPromo',
  product_rating: 'productRating',
  product_star: 'productStar',
  product_state: 'productState',
  product_zip: 'productZip',
  product_featured_promo: 'productFeaturedPromo',
};

const entryOf = (value: unknown) => (Array.isArray(value) ? concatArray(value) : textIfGiven(value));

const pushProductImpressions = (): void => {
  const impressions = waiting;
  clearSearchResultImpressionQueue();
  const first = impressions[0]?.model;
  if (!first) return;

  const products = impressions.map(({ model }) => model.productData ?? {});
  const { productTypeCode, searchStartDate, searchEndDate } = products[0] ?? {};
  const { listPosition = 1, merchListName, searchSort } = first;

  const layer = getDataLayer();
  layer.isSearchResultsPage = 'yes';
  layer.search_product_code = productTypeCode;
  layer.merch_list_name ||= merchListName;
  if (searchSort) {
    layer.search_product_list_name = `${uppercaseFirst(productTypeCode)}s by ${uppercaseFirst(searchSort)}`;
    layer.search_sort = searchSort;
  }

  const lists = Object.entries(productLists).map(([name, field]) => [
    name,
    products.map((product) => entryOf(product[field])),
  ]);
  trackEvent(
    {
      ...impressionEvent(first),
      search_results_offset: String(listPosition - 1),
      product_array_length: impressions.length,
      search_results_per_page: String(resultsPerPage),
      ...Object.fromEntries(lists),
      ga_label: createDateLabel(products, dateOf(searchStartDate), dateOf(searchEndDate), listPosition),
    },
    optionsFrom(
      first,
      impressions.flatMap(({ callbacks }) => callbacks),
      [eventTypes.PUSH_PRODUCT_IMPRESSIONS],
    ),
  );
};

const dateOf = (value: unknown) => (value instanceof OrbelDate ? value : undefined);

/** The dates of a search, the page of its results and the products on it, as one text. */
export const createDateLabel = (
  products: readonly Fields[],
  start: OrbelDate | undefined,
  end: OrbelDate | undefined,
  position: number,
  pageSize = resultsPerPage,
): string =>
  JSON.stringify({
    date: start?.toUrl(),
    days: start && end && String(diffDays(start, end)),
    page: Math.ceil(position / pageSize),
    products: products.map(({ productName, productId }) => ({ name: productName, id: productId })),
  });
