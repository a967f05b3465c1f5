import type { RoomCriteria } from '@/api/types/searches';

/*
 * Who stays in which room is written in three ways: the fields of a search form ("room1Child2Age"), the texts that are
 * kept of a search ("2,1"), and the rooms of a request.
 */

/** The texts that are kept of a search: one entry a room or child, joined with ",". */
export type SavedOccupancy = {
  numAdults?: string;
  numChildren?: string;
  [childrenOfRoom: `ChildrenAgesRoom${number}`]: string | undefined;
};

export const roomItem = (adults = 2, children: readonly { '@Age'?: number }[] = []): RoomCriteria => ({
  GuestCriteria: {
    AdultType: { '@Quantity': adults },
    ...(children.length > 0 && { ChildType: [...children] }),
  },
});

/** Rooms for two adults each. */
export const getBasicRoomFromQty = (roomCount: unknown): RoomCriteria[] | undefined =>
  typeof roomCount === 'number' && Number.isInteger(roomCount) && roomCount > 0
    ? Array.from({ length: roomCount }, () => roomItem())
    : undefined;
