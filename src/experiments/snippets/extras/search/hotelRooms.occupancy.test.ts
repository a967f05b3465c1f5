import { getBasicRoomFromQty, roomItem } from '@/shop/search/searchWidget/hotelRooms.occupancy';
import { getDelimitedRoomOccupantValues, getRoomInfo, getRoomsFromSavedValues } from './hotelRooms.occupancy';

const family = {
  room3AdultCount: '4',
  roomQty: '2',
  room1ChildCount: 2,
  room1Child1Age: '5',
  room1Child3Age: '9',
  room2AdultCount: '1',
  room2ChildCount: 2,
  room2Child2Age: 11,
};

test('a form becomes rooms and texts without the rooms and children that are no longer wanted', () => {
  expect(getRoomInfo(family)).toEqual([roomItem(2, [{ '@Age': 5 }]), roomItem(1, [{}, { '@Age': 11 }])]);
  const saved = getDelimitedRoomOccupantValues(family);
  expect(saved).toEqual({ numAdults: '2,1', numChildren: '1,2', ChildrenAgesRoom1: '5', ChildrenAgesRoom2: ',11' });
  expect(getRoomsFromSavedValues({ roomQty: 2, ...saved })).toEqual([
    roomItem(2, [{ '@Age': 5 }]),
    roomItem(1, [{ '@Age': 0 }, { '@Age': 11 }]),
  ]);
});

test('rooms of which nothing is known are for two adults', () => {
  const room = { GuestCriteria: { AdultType: { '@Quantity': 2 } } };
  expect(getRoomsFromSavedValues({ roomQty: '2' })).toEqual([room, room]);
  expect([2, 0, -1, 1.5, '2', undefined].map(getBasicRoomFromQty)).toEqual([[room, room], ...Array(5).fill(undefined)]);
});
