import { NO_LOCATION } from '@/api/records/product.helpers';
import type { ProductSummary } from '@/api/types/productSummaries';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import { cityCentre } from '@/core/settings';
import { EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';

type PlacedProduct = Pick<
  ProductSummary,
  'ProductTypeCode' | 'PropertyName' | 'Location' | 'Locations' | 'Latitude' | 'Longitude'
>;

const placeOf = (text: string | undefined): readonly string[] => (text && text !== NO_LOCATION ? [text] : []);

/** Where a product takes place: the house of a show, one or more places of everything else. */
export const getProductLocations = (product: PlacedProduct = EMPTY_RECORD) => locationsOf(product);

const locationsOf = memoizeEach((product: PlacedProduct): readonly string[] => {
  const { ProductTypeCode, PropertyName, Location, Locations } = product;
  if (ProductTypeCode === PRODUCT_TYPE.SHOW) return placeOf(PropertyName || Location);
  const places = typeof Locations === 'string' ? placeOf(Locations).flatMap((text) => text.split(', ')) : Locations;
  return places?.length ? places : placeOf(Location);
});

/** "1.25 miles", for a product whose place on the map is known. @public */
export const getProductDistanceToCenterOfStrip = ({ Latitude, Longitude }: PlacedProduct = EMPTY_RECORD) =>
  typeof Latitude === 'number' && typeof Longitude === 'number'
    ? `${getDistanceFromLatLonInMi(cityCentre.lat, cityCentre.lng, Latitude, Longitude)} miles`
    : undefined;

const EARTH_RADIUS_KM = 6371;
const KM_PER_MILE = 1.6;

const radians = (degrees: number): number => (degrees * Math.PI) / 180;

/** Miles between two points, given in degrees, with two decimals. */
export const getDistanceFromLatLonInMi = (lat1: number, lon1: number, lat2: number, lon2: number): string => {
  const halfLat = Math.sin(radians(lat2 - lat1) / 2);
  const halfLon = Math.sin(radians(lon2 - lon1) / 2);
  const haversine = halfLat ** 2 + Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * halfLon ** 2;
  const angle = 2 * Math.atan2(Math.sqrt(haversine), Math.sqrt(1 - haversine));
  return ((EARTH_RADIUS_KM * angle) / KM_PER_MILE).toFixed(2);
};
