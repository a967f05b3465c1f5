import type { OrderItem } from '@/api/types/orderItems';
import type { RoomCriteria } from '@/api/types/searches';
import { roomItem } from '@/shop/search/searchWidget/hotelRooms.occupancy';

/** Who stays in the rooms of a hotel's line, but for one room: what to search for when that is given up. */
export const filteredRoomInfo = ({ BookingDetails }: OrderItem, roomIndex: number): RoomCriteria[] =>
  (BookingDetails?.Rooms?.Room ?? [])
    .filter((_, index) => index !== roomIndex)
    .map(({ Guests }) =>
      roomItem(
        Guests?.AdultGuest?.length ?? 0,
        Guests?.ChildGuest?.map(({ Age }) => ({ '@Age': Number(Age) || 0 })),
      ),
    );
