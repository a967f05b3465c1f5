import { createLogger } from '@/core/logger/logger';
import { webDomain } from '@/core/settings';
import { storeHolder } from '@/core/store/storeHolder';
import { uppercaseFirst } from '@/core/util/text';
import { NavigationService } from '@/navigation/NavigationService';
import { hasPages } from '@/navigation/routePaths';
import { device } from '@/platform/device';
import { os } from '@/platform/os';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { accountStatus } from '@/shop/account/myAccount.selectors';
import { ACTIONS, TYPES } from './constants';
import { type Fields, numberOf, withCents } from './fields';
import { searchOf } from './searchInFront';

export const logger = createLogger('orbel-app-adnz-native.analytics.utilites');

type Send = (fields: Fields) => void;

const { width, height } = device.window();

/** What goes with every event. */
export const DEFAULT_EVENT_PARAMS = {
  screenResolution: `${width}x${height}`,
  documentHostName: `${os}.${webDomain}`,
};

/** What a hit is made from: its fields, and what others are read from, which is never sent itself. */
export interface HitRecord extends Fields {
  readonly action?: string;
  readonly type?: string;
  readonly productData?: Fields;
  readonly screenName?: string;
  /** What the route of the screen was opened with. */
  readonly screenParams?: Fields;
}

// Screens

const screenCategories: Readonly<Record<string, string>> = {
  Details: 'productDetails',
  SearchResults: 'searchResults',
};

export const handleScreenView = (view: HitRecord, send: Send): void => {
  const { screenName, screenParams: { merchList, name, price, productId } = {}, ...others } = view;
  const fields = {
    ...others,
    ...productFields({ merchList, price, productId }, name, screenCategories[screenName ?? '']),
    ...customDimensions(view),
    screenName,
  };
  logger.log('Registering screen view', fields);
  send(fields);
};

const productFields = ({ merchList, price, productId }: Fields, name: unknown, category: unknown) => ({
  pal: merchList,
  pr1nm: name,
  pr1pr: withCents(price),
  pr1id: productId,
  pr1ca: category,
});

// Events

export const handleEvent = (event: HitRecord, send: Send): void => {
  const { productData = {}, action, type, ...others } = event;
  const isPickedResult = action === ACTIONS.CLICK && type === TYPES.SEARCH_RESULTS;
  if (isPickedResult) logger.log('User clicked on search results');
  send({
    ...others,
    ...(isPickedResult && { pa: 'click', ...productFields(productData, event.eventLabel, event.eventCategory) }),
    ...customDimensions(event),
  });
};

/** A hit names its place in a list by a key such as "pr1ps". */
const positionOf = (hit: HitRecord): unknown => Object.entries(hit).find(([key]) => /pr\d{1,3}ps/.test(key))?.[1];

/** What is known of the shopper, of the search and of the product, under the numbers that the reports give them. */
const customDimensions = (hit: HitRecord): Fields => {
  const { eventLabel, productData = {} } = hit;
  const state = storeHolder.store?.getState();
  const params = NavigationService.getCurrentRoute()?.params ?? {};
  const productType = params.productType ? String(params.productType) : undefined;
  const search = state && searchOf(state, params);
  logger.log('Adding custom dimensions to i13nModel', hit);
  return {
    pr1cd2: state && accountStatus(state) === MY_ACCOUNT_STATUS.LOGGED_IN,
    pr1cd7: hasPages(productType) ? productType.toLowerCase() : undefined,
    pr1cd14: productData.productId,
    pr1cd16: positionOf(hit),
    pr1cd17: productData.discountAmount,
    pr1cd22: search?.daysOut,
    pr1cd24: search?.days,
    pr1cd25: search?.roomQty,
    pr1cd27: search?.startDate,
    pr1cd28: search?.endDate,
    pr1cd34: search?.weekday,
    pr1cd49: productType,
    pr1cd52: eventLabel,
    pr1cd53: productType && `${uppercaseFirst(productType)}s`,
    pr1cd56: productData.merchList,
    cm11: numberOf(productData.price),
  };
};

// Impressions

export const impressionDelayMs = 500;

let impressions: HitRecord[] = [];

/** Those of half a second are sent as one hit, which stands under the fields of the first. */
export const pushImpression = (impression: HitRecord, send: Send): void => {
  if (impressions.length === 0)
    setTimeout(() => {
      const seen = impressions;
      impressions = [];
      const fields = Object.assign({}, ...seen.map(impressionFields));
      logger.log('Handling product impressions', fields, impression);
      send(fields);
    }, impressionDelayMs);
  impressions.push(impression);
};

const impressionFields = (impression: HitRecord, index: number): Fields => {
  const { productData = {}, eventLabel, eventCategory } = impression;
  const list = `il${index + 1}`;
  const product = `${list}pi${index + 1}`;
  return {
    [`${list}nm`]: productData.merchList,
    [`${product}nm`]: eventLabel,
    [`${product}pr`]: numberOf(productData.price),
    [`${product}id`]: productData.productId,
    [`${product}ps`]: positionOf(impression),
    [`${product}ca`]: eventCategory,
  };
};
