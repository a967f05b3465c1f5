import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import {
  addDays,
  dateWithinTwoYears,
  diffDays,
  getPacificOrbelDate,
  hasPast,
  isDayRangeGreaterThan,
  OrbelDate,
} from '@/core/dates';
import { sharedDate } from '@/core/dates/sharedDate';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { LruCache } from '@/core/util/lruCache';
import { getIsStaticPage } from '@/core/webPage/currentRoute.selectors';
import type { SearchWidgetState } from './searchWidget.reducer';

export interface OfType {
  productType: ProductType;
}

/** Of a route: what a link can bring. */
interface Params {
  params?: { startDate?: string; endDate?: string; roomQty?: Id; preferredProductId?: Id };
}

interface Interval {
  startDate: OrbelDate;
  endDate: OrbelDate;
}

// The last search of a product type

export const getSearchWidgetForProductType = (
  state: AppState,
  { productType }: OfType,
): NonNullable<SearchWidgetState[ProductType]> => state.ui.searchWidget[productType] ?? EMPTY_RECORD;

export const dateOf = (value?: number | null) => (value ? sharedDate(new OrbelDate(value)) : undefined);

export const getStartDate = (state: AppState, props: OfType) =>
  dateOf(getSearchWidgetForProductType(state, props).startDateValue);

export const getEndDate = (state: AppState, props: OfType) =>
  dateOf(getSearchWidgetForProductType(state, props).endDateValue);

export const getCategoryId = (state: AppState, props: OfType) => getSearchWidgetForProductType(state, props).categoryId;

export const getPreferredProductId = (state: AppState, { params, ...props }: OfType & Params): Id =>
  params?.preferredProductId || getSearchWidgetForProductType(state, props).preferredProductId || 'any';

// Dates

export const isEndBeforeStart = ({ startDate, endDate }: Interval): boolean => endDate.getTime() < startDate.getTime();

export const normalizeEndDateBeforeStartDate = (interval: Interval): Interval =>
  isEndBeforeStart(interval) ? { startDate: interval.endDate, endDate: interval.endDate } : interval;

/** Moves an interval that has begun before today to today. Its end moves along, unless it is to stay where it is. */
export const normalizeStartDateBeforeToday = (
  interval: Interval,
  { fixedEndDateWhenNotPast = false }: { fixedEndDateWhenNotPast?: boolean } = {},
): Interval => {
  const { startDate, endDate } = interval;
  const now = getPacificOrbelDate();
  if (diffDays(startDate, now) <= 0) return interval;
  return {
    startDate: getPacificOrbelDate({ atMidnight: true }),
    endDate: fixedEndDateWhenNotPast && !hasPast(endDate) ? endDate : addDays(now, diffDays(startDate, endDate)),
  };
};

export const normalizeInterval = (interval: Interval, options?: { fixedEndDateWhenNotPast?: boolean }): Interval =>
  normalizeStartDateBeforeToday(normalizeEndDateBeforeStartDate(interval), options);

export const savedSearchWidgetInterval = (state: AppState, props: OfType): Partial<Interval> => {
  if (!props.productType) throw new Error('productType required in props.');
  const startDate = getStartDate(state, props);
  const endDate = getEndDate(state, props);
  return startDate && endDate ? normalizeInterval({ startDate, endDate }) : { startDate, endDate };
};

const UNREADABLE = "Couldn't find selected date";

export const urlInterval = (_: AppState, { params }: Params): Partial<Interval> & { error?: string } => {
  if (!params?.startDate || !params.endDate) return EMPTY_RECORD;
  try {
    return { startDate: OrbelDate.fromUrl(params.startDate), endDate: OrbelDate.fromUrl(params.endDate) };
  } catch {
    return { error: UNREADABLE };
  }
};

/** Takes the dates of a link only when both lie within two years. */
export const validateUrlDates = (
  startDate?: OrbelDate,
  endDate?: OrbelDate,
): Partial<Interval> & { error?: { urlStartDate: OrbelDate; urlEndDate: OrbelDate } } => {
  if (!startDate || !endDate) return EMPTY_RECORD;
  return dateWithinTwoYears(startDate) && dateWithinTwoYears(endDate)
    ? { startDate, endDate }
    : { error: { urlStartDate: startDate, urlEndDate: endDate } };
};

/** The codes of what is wrong with an interval. */
const errorsOf = (interval: Interval, maxDays = Infinity): number[] => {
  const { startDate, endDate } = interval;
  const isOver = (date: OrbelDate) => hasPast(addDays(date, 1));
  return [
    isDayRangeGreaterThan(startDate, endDate, maxDays) ? 2 : 0,
    isEndBeforeStart(interval) ? 3 : 0,
    isOver(startDate) || isOver(endDate) ? 1 : 0,
  ].filter(Boolean);
};

/** The dates that a link names, if they can be searched for. */
export const searchableLinkDates = (
  state: AppState,
  props: OfType & Params,
  maxDays?: number,
): Interval | undefined => {
  const named = urlInterval(state, props);
  const { startDate, endDate } = validateUrlDates(named.startDate, named.endDate);
  if (!startDate || !endDate || errorsOf({ startDate, endDate }, maxDays).length > 0) return undefined;
  return props.productType === 'HOTEL' && startDate.isSameDate(endDate) ? undefined : { startDate, endDate };
};

// Rooms

export const getSavedRoomQty = (state: AppState, props: OfType): number =>
  Number.parseInt(String(getSearchWidgetForProductType(state, props).roomQty), 10);

export const getUrlRoomQty = (_: AppState, { params, productType }: OfType & Params): number | undefined =>
  (productType === 'HOTEL' && Number.parseInt(String(params?.roomQty), 10)) || undefined;

export const getHotelSearchWidgetRoomCount = (
  state: AppState,
  { defaultRoomQty, ...props }: OfType & Params & { defaultRoomQty?: number },
): number | undefined =>
  getIsStaticPage(state)
    ? defaultRoomQty
    : getSavedRoomQty(state, props) || defaultRoomQty || getUrlRoomQty(state, props);

// All that a search starts from

/** One category, or several. */
type Categories = Id | readonly Id[];

interface Settings {
  interval: Interval;
  categoryId?: Categories;
  roomQty?: number;
  errors: readonly never[];
  /** Why the dates of the link, or of the last search, were not taken: codes or one text. */
  correctedErrors?: readonly (number | string)[];
}

const lastSettings = new LruCache<Settings>({ max: 30 });

const today = (): Interval => {
  const startDate = getPacificOrbelDate({ atMidnight: true });
  return { startDate, endDate: startDate };
};

/**
 * Gives what a screen searches for at first: the dates of its link, else those of the last search, else the given ones.
 * It is the same record until something changes, or the day: copy its dates before you change them.
 */
export const searchWidgetSettings =
  (state: AppState, props: OfType & Params) =>
  (
    defaultDates: Interval = today(),
    maxDays?: number,
    defaultCategoryId?: Categories,
    defaultRoomQty?: number,
  ): Settings => {
    const { productType, params } = props;
    const usesDefaultDates = getIsStaticPage(state) && productType !== 'HOTEL';
    const categoryId = getCategoryId(state, props) || defaultCategoryId;
    const roomQty = getHotelSearchWidgetRoomCount(state, { ...props, defaultRoomQty });
    const { startDateValue, endDateValue } = getSearchWidgetForProductType(state, props);

    const { startDate, endDate } = defaultDates;
    const dates = [
      startDate.getTime(),
      endDate.getTime(),
      startDateValue,
      endDateValue,
      params?.startDate,
      params?.endDate,
    ];
    const key = JSON.stringify([today().startDate.getTime(), usesDefaultDates, maxDays, categoryId, roomQty, ...dates]);
    const held = lastSettings.get(key);
    if (held) return held;

    const fromUrl = urlInterval(state, props);
    const valid = validateUrlDates(fromUrl.startDate, fromUrl.endDate);
    const saved = savedSearchWidgetInterval(state, props);
    const chosen = {
      startDate: valid.startDate ?? saved.startDate ?? startDate,
      endDate: valid.endDate ?? saved.endDate ?? endDate,
    };
    const interval = usesDefaultDates ? defaultDates : chosen;
    const correctedErrors = fromUrl.error ? [fromUrl.error] : errorsOf(interval, maxDays);
    const settings = {
      categoryId,
      roomQty,
      errors: EMPTY_LIST,
      ...(correctedErrors.length > 0 ? { interval: defaultDates, correctedErrors } : { interval }),
    };
    lastSettings.set(key, settings);
    return settings;
  };
