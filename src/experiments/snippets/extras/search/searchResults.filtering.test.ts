import { geofenceProducts } from './searchResults.filtering';

test('a part of the map holds what lies on its edge, and nothing without a place', () => {
  const at = (Latitude?: number, Longitude?: number) => ({ Content: { Address: { Latitude, Longitude } } });
  const inside = at(36, -115);
  const corners = [
    { lat: 36, lng: -116 },
    { lat: 37, lng: -115 },
  ] as const;
  expect(geofenceProducts([inside, at(35, -115), at(0, -115), at()], corners)).toEqual([inside]);
});
