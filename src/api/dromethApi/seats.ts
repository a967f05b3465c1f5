import { fetch } from '@/core/fetch';
import { makeClientInfoNode } from '../requestNodes';
import { urls } from '../service.urls';
import { normalizeSeatResponse, type SeatResponse } from '../transforms/seats';
import type { SeatingInfo, SeatingState } from '../types/seats';
import type { Id } from '../types/values';
import { $post, postOptions, readJson } from './core';

/*
 * Seats of shows. What is wrong with a ticket type's seats stands on that ticket type, not on the response. A call that is
 * about nothing gives an empty record at once, so that the store does not show it as under way.
 */

type Seating = Promise<SeatingState> | Partial<SeatingState>;

const requestSeating = async (url: string, body: object): Promise<SeatingState> =>
  normalizeSeatResponse(await $post<SeatResponse>(url, body));

export const getSeatAvailability = ({ skus = [] }: { skus?: readonly { ItemId?: string }[] }): Seating =>
  skus.length === 0
    ? {}
    : requestSeating(urls().SEAT_AVAILABILITY, {
        SeatAvailabilityRequest: {
          ...makeClientInfoNode(),
          Criteria: { OrderItemInfo: skus.map(({ ItemId }) => ({ ItemId })) },
        },
      });

/** Holds seats for the shopper in place of those held before: the given ones, else the best that are free. */
export const getSeatAssignment = ({
  skus = [],
}: {
  skus?: readonly { ItemId?: string; SeatId?: readonly Id[] }[];
}): Seating =>
  skus.length === 0
    ? {}
    : requestSeating(urls().SEAT_ASSIGNMENT, {
        SeatAssignmentRequest: {
          ...makeClientInfoNode(),
          AssignmentStrategy: skus.map(({ ItemId, SeatId }) =>
            SeatId?.length ? { Selection: { ItemId, SeatIds: { SeatId } } } : { BestAvailable: { ItemId } },
          ),
        },
      });

export const unassignSeats = ({ skus = [] }: { skus?: readonly { itemId?: string }[] }): Seating =>
  skus.length === 0
    ? {}
    : requestSeating(urls().SEAT_UNASSIGNMENT, {
        SeatUnassignmentRequest: {
          ...makeClientInfoNode(),
          UnassignmentStrategy: skus.map(({ itemId }) => ({ RemoveAll: { ItemId: itemId } })),
        },
      });

/** Without `Seats` when the service refuses. */
export type SeatRelockResponse = { SeatRelockResponse?: { SeatingInfo?: SeatingInfo[] } };

/** Holds the seats of an item for longer; the item gets a new id. Any response is given back, whatever its status. */
export const relockSeats = async ({ itemId }: { itemId?: string }): Promise<SeatRelockResponse> => {
  const body = { SeatRelockRequest: { RelockStrategy: { RelockAll: { ItemId: itemId } } } };
  return readJson(await fetch(urls().SEAT_RELOCK, postOptions(body)));
};
