import { clearGeofenceBounds, setGeofenceBounds } from './searchByMap.actions';
import { searchByMapReducer } from './searchByMap.reducer';

test('a box on the map runs from south-west to north-east, whichever corners it was given by', () => {
  const corners = [
    { lat: 10, lng: 20 },
    { lat: 5, lng: 30 },
  ] as const;
  const limited = searchByMapReducer(undefined, setGeofenceBounds(corners));
  const bounds = [
    { lat: 5, lng: 20 },
    { lat: 10, lng: 30 },
  ];
  expect(limited.geofence).toEqual({ active: true, bounds });
  expect(searchByMapReducer(limited, clearGeofenceBounds()).geofence).toEqual({ active: false });
});
