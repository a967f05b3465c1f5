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
