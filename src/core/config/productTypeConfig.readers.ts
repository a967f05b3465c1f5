import { type OrbelDate } from '@/core/dates';
import { getConfig } from './app.config';
import type { ProductType } from './productTypes';

/*
 * What the configuration says of a product type. All of these give nothing for a type of which it says nothing.
 */

export const searchWidgetConfigForProductType = (productType: ProductType) => getConfig([productType, 'searchWidget']);

export const searchWidgetConfigForProductTypeParam = (productType: ProductType) =>
  searchWidgetConfigForProductType(productType)?.param;

export const searchWidgetDefaults = (productType: ProductType) =>
  searchWidgetConfigForProductType(productType)?.default;

const datesByType = new Map<ProductType, { startDate: OrbelDate; endDate: OrbelDate }>();

/** Always the same record for a type. Its dates can't be changed: copy them. */
export const defaultSearchDates = (productType: ProductType) => {
  const defaults = searchWidgetDefaults(productType);
  const held = datesByType.get(productType);
  if (held || !defaults) return held;
  const dates = { startDate: defaults.startDate, endDate: defaults.endDate };
  datesByType.set(productType, dates);
  return dates;
};

/** The longest stretch of days that a search may cover. */
export const maxSearchWindow = (productType: ProductType) =>
  searchWidgetConfigForProductTypeParam(productType)?.MaxSearchWindow;

export const defaultCategoryId = (productType: ProductType) => searchWidgetDefaults(productType)?.category.value;

/** The names of the date fields in the type's forms, and of its room picker when it has one. */
export const productSpecificKeys = (productType: ProductType) => searchWidgetDefaults(productType)?.keys;

/** The categories to search: those of the given ones that the type can be searched by, or else its default one. */
export const categoryIdSelector = (productType: ProductType, categoryIds: readonly (number | string)[] = []) => {
  const defaultId = defaultCategoryId(productType);
  if (defaultId === undefined) return undefined;
  const searchable = getConfig([productType, 'searchCategories']);
  const isDefault = categoryIds.length === 1 && categoryIds[0] === defaultId;
  if (!searchable || categoryIds.length === 0 || isDefault) return [defaultId];
  return categoryIds
    .map((id) => Number.parseInt(String(id), 10))
    .filter((id) => searchable.some(({ value }) => value === id));
};
