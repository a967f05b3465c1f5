import { OrbelDate, diffDays } from '@/core/dates';
import type { AddToCartItem, I13nModel } from '@/core/instrumentation';
import { createLogger } from '@/core/logger/logger';
import { memoizeEach } from '@/core/util/memoizeEach';
import { uppercaseFirst } from '@/core/util/text';
import { eventBus } from '@/platform/eventBus';

const logger = createLogger('orbel-app-adnz-native.analytics.instrumentation');

export const impressionDelayMs = 1;
export const defaultAsyncDelayMs = 30;
export const defaultPageviewDelayMs = 50;
const resultsPerPage = 20;

/** Topics of the emitter. */
export const eventTypes = Object.freeze({
  PAGEVIEW: 'pageview',
  PUSH_PRODUCT_IMPRESSIONS: 'push_product_impressions',
  DEFAULT_IMPRESSION: 'default_impression',
});

export const NodeEnv = { get: () => 'production' };

type Fields = Readonly<Record<string, unknown>>;
type Callback = (event?: Fields, errors?: unknown) => void;
type Callbacks = Callback | readonly Callback[];

/** What tag scripts read: the events so far, and fields of the page. */
export interface DataLayer extends Record<string, unknown> {
  events: Fields[];
}

type Emitter = Pick<typeof eventBus, 'on' | 'emit'>;

declare global {
  var utag_data: DataLayer | undefined;
  var analyticsEmitter: Emitter | undefined;
  var loadTealium: (() => void) | undefined;
  var loadGtm: (() => void) | undefined;
}

/** It has a global name because tag scripts listen too. */
export const getEmitter = (): Emitter => (globalThis.analyticsEmitter ??= eventBus);
getEmitter();

export const getDataLayer = (): DataLayer => (globalThis.utag_data ??= { events: [] });

export const concatArray = (list: readonly unknown[]): string => list.join('|-|');
export const concatArrayOuter = (list: readonly unknown[]): string => list.join('|--|');

interface PushOptions {
  /** Pushes in spite of errors. */
  forcePush?: boolean;
  asyncPush?: boolean;
  asyncDelayMs?: number;
  /** Told to the emitter's listeners. */
  topics?: readonly string[];
  callbacks?: Callbacks;
}

/** Puts an event into the data layer. One that lacks its name, label or category stays out. */
export const trackEvent = (
  data: Fields | undefined,
  {
    forcePush = false,
    asyncPush = true,
    asyncDelayMs = defaultAsyncDelayMs,
    topics = [],
    callbacks = [],
  }: PushOptions = {},
): void => {
  if (!data) return tell(callbacks, topics, undefined, ['Not truthy']);
  if (Object.keys(data).length === 0) return tell(callbacks, topics, data, ['Empty']);

  const { label, category, ...others } = data;
  const event: Fields = { nonInteraction: true, ...defined({ ga_label: label, ga_category: category, ...others }) };
  const errors = [
    !event.event && 'No Event',
    event.ga_label === undefined && 'No label',
    event.ga_category === undefined && 'No category',
  ].filter(Boolean);

  if (errors.length > 0 && !forcePush) {
    logger.warn('failed sending event!', { eventData: event, errors });
    return tell(callbacks, topics, event, errors);
  }

  const push = () => {
    getDataLayer().events.push(event);
    if (errors.length > 0) logger.warn('forced sending event!', { eventData: event, errors });
    else logger.debug('sent event!');
    tell(callbacks, topics, event, errors);
  };
  if (asyncPush) setTimeout(push, asyncDelayMs);
  else push();
};

const tell = (callbacks: Callbacks, topics: readonly string[], event?: Fields, errors?: unknown): void => {
  const layer = getDataLayer();
  topics.forEach((topic) => getEmitter().emit(topic, layer.pageTitle, layer, { event, errors }));
  [callbacks].flat().forEach((callback) => callback(event, errors));
};

const defined = (fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

const textOf = (value: unknown): string | undefined =>
  value === undefined || value === null ? undefined : String(value);

/** A list of one, unless there is nothing to put into it. */
const listOf = (value: unknown): unknown[] | undefined => (value === undefined || value === null ? undefined : [value]);

const optionsFrom = ({ asyncPush, asyncDelayMs }: I13nModel, callbacks: Callbacks, topics?: string[]): PushOptions => ({
  asyncPush,
  asyncDelayMs,
  topics,
  callbacks,
});

/** Pushes a click. What the model carries tells its kind: additions to the cart, seats, a removal, or anything else. */
export const trackClick = (model: I13nModel, callbacks: Callbacks = []): void => {
  if (Object.keys(model).length === 0) return tell(callbacks, []);
  trackEvent(clickEvent(model), optionsFrom(model, callbacks));
};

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
      product_id: [textOf(productId)],
      product_sku_id: [productSkuId],
      product_sku_quantity: [productSkuQuantity],
      product_prices: [textOf(productPrices)],
    };
  }
  return {
    event: eventName('click', model),
    category,
    label,
    nonInteraction,
    ...(productData && {
      product_id: [textOf(productData.productId)],
      product_name: [productData.productName],
      position: textOf(model.listPosition),
      product_price: listOf(textOf(productData.productPrice)),
      product_array_length: textOf(productData.productArrayLength),
      product_position: listOf(textOf(productData.productPosition)),
    }),
    insurance_offer_id: textOf(insuranceOfferId),
  };
};

const additionEvent = ({ label, nonInteraction }: I13nModel, items: readonly AddToCartItem[]): Fields => ({
  category: 'cart',
  event: 'add to cart',
  nonInteraction,
  label: label ?? concatArrayOuter(items.map(({ productName, skuId }) => concatArray([productName, skuId]))),
  product_id: items.map(({ productId }) => textOf(productId)),
  product_name: items.map(({ productName }) => productName),
  product_prices: items.map(({ isHotel, price, qty }) => (isHotel ? price : price * qty).toFixed(2)),
  product_promo_id: items.map(({ promoId = '' }) => String(promoId)),
  product_sku_id: items.map(({ skuId }) => textOf(skuId)),
  product_sku_quantity: items.map(({ qty }) => String(qty)),
  product_array_length: items.length,
});

const eventName = (kind: string, { action, type }: I13nModel) => action ?? `${kind}:${type}`;

interface Payload {
  readonly i13nModel?: I13nModel;
  readonly i13nNode?: { getMergedModel(): I13nModel };
  readonly changedTo?: unknown;
  readonly dataLayerValues?: Fields;
}

/** The model of the control's surroundings, overlaid with its own. */
export const getI13nModel = ({ i13nModel, i13nNode }: Payload = {}): I13nModel => ({
  ...i13nNode?.getMergedModel(),
  ...i13nModel,
});

interface Impression {
  readonly model: I13nModel;
  readonly callbacks: Callbacks;
}

/** Search results that came into view together are reported as one event. */
let waiting: Impression[] = [];

export const clearSearchResultImpressionQueue = (): void => {
  waiting = [];
};

const impressionEvent = (model: I13nModel): Fields => ({
  event: eventName('impression', model),
  ga_category: model.category,
  ga_label: model.label,
});

const productImpressionEvent = (model: I13nModel): Fields => ({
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

const entryOf = (value: unknown) => (Array.isArray(value) ? concatArray(value) : textOf(value));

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

/** Of the calls within `ms`, the first runs at once, and the last when the time is up. */
const throttle = (ms: number) => {
  let isWaiting = false;
  let last: (() => void) | undefined;

  const run = (call: () => void) => {
    if (isWaiting) {
      last = call;
      return;
    }
    isWaiting = true;
    setTimeout(() => {
      const next = last;
      isWaiting = false;
      last = undefined;
      if (next) run(next);
    }, ms);
    call();
  };
  return run;
};

const throttleOf = memoizeEach(
  ({ ms }: { group: string; ms: number }) => throttle(ms),
  ({ group }) => group,
);

const enterViewport = (payload: Payload, callbacks: Callbacks = []): void => {
  const model = getI13nModel(payload);
  const { impressionType, productData, throttle: { group, ms } = {} } = model;

  if (impressionType === 'searchResult' && productData) {
    if (waiting.length === 0) setTimeout(pushProductImpressions, impressionDelayMs);
    waiting.push({ model, callbacks });
  } else if ((impressionType === 'recentlySeen' || impressionType === 'merchList') && productData) {
    trackEvent(productImpressionEvent(model), optionsFrom(model, callbacks));
  } else if (impressionType === 'default') {
    const send = () =>
      trackEvent(impressionEvent(model), optionsFrom(model, callbacks, [eventTypes.DEFAULT_IMPRESSION]));
    if (group && ms) throttleOf({ group, ms })(send);
    else send();
  } else {
    tell(callbacks, []);
  }
};

const change = (payload: Payload, callbacks: Callbacks = []): void => {
  const model = getI13nModel(payload);
  const { changeType, category, label = payload.changedTo, nonInteraction = false } = model;
  if (!changeType) return tell(callbacks, []);
  trackEvent({ event: eventName('change', model), category, label, nonInteraction }, optionsFrom(model, callbacks));
};

const impression = (payload: Payload, callbacks: Callbacks = []): void => {
  const model = getI13nModel(payload);
  delete getDataLayer().isSearchResultsPage;
  const event = model.impressionType === 'merchList' ? productImpressionEvent(model) : impressionEvent(model);
  trackEvent(event, optionsFrom(model, callbacks));
};

let scriptsLoaded = false;

/** Tells whether the tag scripts are there. */
export const setInitialized = (loaded: boolean): void => {
  scriptsLoaded = loaded;
};

const trackPageview = (values: Fields = {}, callbacks: Callbacks = []): void => {
  const layer = Object.assign(getDataLayer(), values);
  if (scriptsLoaded) {
    layer.events = [];
    getEmitter().emit(eventTypes.PAGEVIEW, layer.pageTitle, layer);
  } else if (globalThis.loadTealium && globalThis.loadGtm) {
    globalThis.loadTealium();
    globalThis.loadGtm();
    setInitialized(true);
  } else {
    const missing = 'GTM and/or Tealium scripts not found!';
    logger.error(missing);
    return tell(callbacks, [], layer, missing);
  }
  logger.debug(`sent pageview! (${layer.pageTitle})`);
  tell(callbacks, [], layer);
};

/** For a framework that calls these as the shopper moves about; the app itself reports through its tracker. */
export const instrumentationPlugin = {
  name: 'instrumentation',
  eventHandlers: {
    click: (payload: Payload, callbacks?: Callbacks) => trackClick(getI13nModel(payload), callbacks),
    enterViewport,
    change,
    impression,
    pageview: ({ dataLayerValues }: Payload = {}, callbacks?: Callbacks) =>
      void setTimeout(() => trackPageview(dataLayerValues, callbacks), defaultPageviewDelayMs),
  },
};
