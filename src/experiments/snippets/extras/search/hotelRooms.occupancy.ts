import type { RoomCriteria } from '@/api/types/searches';
import type { FormValues } from '@/core/forms/forms.constants';
import { fieldText } from '@/core/forms/forms.selectors';
import { roomItem, type SavedOccupancy } from '@/shop/search/searchWidget/hotelRooms.occupancy';

/** Rooms and children count from 1 in the names of form fields, and have one digit. */
const MOST = 9;

interface RoomSummary {
  adultCount: number;
  /** By the child's place. A child whose age was never picked has none. */
  childAges: (number | undefined)[];
}

/** A form keeps the fields of rooms and children that are no longer wanted; they don't count. */
export const _getRoomSummaries = (values: FormValues): RoomSummary[] => {
  const numberIn = (fieldKey: string) => (fieldKey in values ? Number(fieldText(values, fieldKey)) : undefined);
  const roomCount = Math.min(numberIn('roomQty') || 0, MOST);

  return Array.from({ length: roomCount }, (_, index) => {
    const room = `room${index + 1}`;
    const childCount = Math.min(numberIn(`${room}ChildCount`) || 0, MOST);
    const childAges = Array.from({ length: childCount }, (_child, child) => numberIn(`${room}Child${child + 1}Age`));
    return {
      adultCount: numberIn(`${room}AdultCount`) ?? 2,
      childAges: childAges.slice(0, childAges.findLastIndex((age) => age !== undefined) + 1),
    };
  });
};

/** @public */
export const getRoomInfo = (values: FormValues): RoomCriteria[] =>
  _getRoomSummaries(values).map(({ adultCount, childAges }) =>
    roomItem(
      adultCount,
      childAges.map((age) => ({ '@Age': age })),
    ),
  );

export const getDelimitedRoomOccupantValues = (values: FormValues): SavedOccupancy => {
  const rooms = _getRoomSummaries(values);
  return {
    numAdults: rooms.map(({ adultCount }) => adultCount).join(),
    numChildren: rooms.map(({ childAges }) => childAges.length).join(),
    ...Object.fromEntries(rooms.map(({ childAges }, index) => [`ChildrenAgesRoom${index + 1}`, childAges.join()])),
  };
};

/** @public */
export const getRoomsFromSavedValues = ({
  roomQty = 1,
  numAdults = '',
  numChildren = '',
  ...ages
}: SavedOccupancy & { roomQty?: number | string }): RoomCriteria[] => {
  const adultCounts = numbersIn(numAdults);
  const childCounts = numbersIn(numChildren);
  return Array.from({ length: Number(roomQty) || 0 }, (_, index) => {
    const childAges = numbersIn(ages[`ChildrenAgesRoom${index + 1}`]);
    const children = Array.from({ length: childCounts[index] ?? 0 }, (_child, child) => ({
      '@Age': childAges[child] ?? 0,
    }));
    return roomItem(adultCounts[index], children);
  });
};

const numbersIn = (text = ''): number[] => (text ? text.split(',').map(Number) : []);
