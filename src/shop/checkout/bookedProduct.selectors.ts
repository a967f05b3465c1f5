import { IMAGE_SIZES } from '@/api/records/product.constants';
import { findImageBySize } from '@/api/records/product.helpers';
import { transformHours } from '@/api/transforms/search/products';
import type { OrderItem } from '@/api/types/orderItems';
import { printServerDateTime } from '@/core/dates';
import { EMPTY_RECORD } from '@/core/util/empty';
import { queryParams } from '@/core/util/queryParams';
import type { CatalogProduct, CatalogState } from '@/shop/catalog/catalogData/catalogData.reducer';

/*
 * What the catalogue tells of a booked item: its picture, its place and when it is open.
 */

export const catalogProduct = (products: CatalogState['products'], item: OrderItem): CatalogProduct =>
  products[item['@ProductId'] ?? ''] ?? EMPTY_RECORD;

/** With the item, the hours are those of its day. */
export const catalogDetails = (product: CatalogProduct, item?: OrderItem) => {
  const { '@HasTimedInventory': hasTimedInventory, Content } = product;
  const imageOf = findImageBySize(Content?.Images?.Image);
  const medium = imageOf({ size: IMAGE_SIZES.MEDIUM, width: 250 });
  const image = medium.path ? medium : imageOf({ size: IMAGE_SIZES.LARGE, width: 250 });
  const weekday = item?.StartDate && printServerDateTime(item.StartDate, { onlyDay: true });
  return {
    hasTimedInventory,
    hoursOfOperation: getHoursOfOperation(product, weekday),
    productHref: Content?.URL,
    imageSrc: image.path,
    imageAlt: image.alt,
    mapHref: mapHref(product),
  };
};

export const getHoursOfOperation = (product: CatalogProduct, weekday?: string): string | undefined => {
  const [hours] = product.DefaultHours ? transformHours(product) : (product.OperatingHours ?? []);
  if (!hours?.operatingHours.length) return 'Please call business';
  return hours.operatingHours.find(({ dayOfWeek }) => dayOfWeek === weekday)?.hours;
};

/** A page of the seller's web site. */
export const mapHref = ({ Name, Content }: CatalogProduct): string | undefined => {
  const { City: city, Latitude: lat, Longitude: lng } = Content?.Address ?? {};
  if (!lat || !lng) return undefined;
  const place = { lat, lng, poi1lat: lat, poi1lng: lng, poi1name: Name };
  const query = { screen: 'find', link: 'map', city, country: '', icontitles: 'yes', ...place, si: 2, so: 1, ss: 1 };
  return `/mq/html/googlemap.html?${queryParams(query)}`;
};

type VenueKey = 'venueName' | 'propertyName' | 'firstLineOfStreetAddress' | 'secondLineOfStreetAddress';

export const venueInfo = (product: CatalogProduct, keys: readonly VenueKey[]): (string | undefined)[] => {
  const { Details, Address: { Address1, City, State, PostalCode } = {} } = product.Content ?? {};
  const detail = (name: string) => Details?.Detail?.find(({ Name }) => Name === name)?.Value;
  const venue: Record<VenueKey, string | undefined> = {
    venueName: detail('Venue Name'),
    propertyName: product['@PropertyName'] || detail('Property Name'),
    firstLineOfStreetAddress: Address1,
    secondLineOfStreetAddress: City && State && PostalCode && `${City}, ${State} ${PostalCode.slice(0, 5)}`,
  };
  return keys.map((key) => venue[key]);
};

export const providerName = ({ Provider }: CatalogProduct): string => Provider?.Name ?? '';
