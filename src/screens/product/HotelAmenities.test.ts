import { amenityToIconList } from './HotelAmenities';

test('a hotel shows the icons of what it has', () => {
  const details = { Pool: 'Heated', Spa: 'N/A', 'Free Parking': 'No. Valet parking only', Lobby: 'Yes' };
  const icons = amenityToIconList(Object.entries(details).map(([Name, Value]) => ({ Name, Value })));
  expect(icons.map(({ icon }) => icon)).toEqual(['pool']);
});
