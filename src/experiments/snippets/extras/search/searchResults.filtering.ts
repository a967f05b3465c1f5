import type { Id } from '@/api/types/values';
import { AMENITIES, type Filter, filterItems } from '@/shop/search/requestSearchResults/search.filtering';
import type { FilteredItem, FilterTable } from '@/shop/search/requestSearchResults/search.filters';

/** How many items the list would hold with one more choice, which replaces the others of its category. */
export const countItems = (
  items: readonly FilteredItem[],
  filters: readonly Filter[],
  further: Filter,
  extraCategories?: FilterTable,
): number => {
  const kept = filters.filter(({ category }) => category === AMENITIES || category !== further.category);
  return filterItems(items, [...kept, further], extraCategories).length;
};

/** @public */
export const findIndexOfFilter = (filters: readonly Filter[], category: string, id: Id): number =>
  filters.findIndex((filter) => filter.id === id && filter.category === category);

/** The items of one category of the service, or all of them without one. */
export const exclusiveCategoryFilter = <Item extends FilteredItem>(items: readonly Item[], categoryId?: Id): Item[] =>
  categoryId ? items.filter((item) => item.ProductCategoryIds?.includes(categoryId)) : [...items];

/** The products within a part of the map, its edges included. */
export const geofenceProducts = <Item extends FilteredItem>(
  products: readonly Item[],
  [southWest, northEast]: readonly [MapCorner, MapCorner],
): Item[] =>
  products.filter(({ Content }) => {
    const { Latitude, Longitude } = Content?.Address ?? {};
    if (!Latitude || !Longitude) return false;
    return (
      Latitude >= southWest.lat && Latitude <= northEast.lat && Longitude >= southWest.lng && Longitude <= northEast.lng
    );
  });

export interface MapCorner {
  lat: number;
  lng: number;
}
