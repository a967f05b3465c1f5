import { getSeatKey } from '@/api/records/getSeatKey';
import { orbelDateFromServerString } from '@/core/dates';
import { transformObjectFromApi } from '../records/recordShape';
import type { SeatingInfo, SeatingState, SeatRecord, ServiceSeat } from '../types/seats';
import type { Id } from '../types/values';

type SeatingResponse = { SeatingInfo?: SeatingInfo[] };

/** A response of the seat calls, or what stands in one. */
export type SeatResponse = {
  SeatAvailabilityResponse?: SeatingResponse;
  SeatAssignmentResponse?: SeatingResponse;
  SeatUnassignmentResponse?: SeatingResponse;
  response?: SeatingResponse;
  seatingInfo?: SeatingInfo[];
};

/** Ticket types and their seats by id. A seat can be on offer under several ticket types, but one at most holds it. */
export const normalizeSeatResponse = (body: SeatResponse): SeatingState => {
  const { seatingInfo, SeatAvailabilityResponse, SeatAssignmentResponse, SeatUnassignmentResponse } = body;
  const response =
    body.response ?? SeatAvailabilityResponse ?? SeatAssignmentResponse ?? SeatUnassignmentResponse ?? {};
  const seating: SeatingState = { dateTimes: {}, ticketTypes: {}, seats: {}, seatSvgKeyMap: {}, allAssignedSeats: {} };
  for (const info of seatingInfo ?? response.SeatingInfo ?? []) addTicketType(seating, info);
  return seating;
};

const addTicketType = (seating: SeatingState, { ItemId, ItemInfo, Errors, SeatMapImageUrl, Seats }: SeatingInfo) => {
  const key = ItemInfo?.EquivalencyKey;
  if (!key) return;
  const { dateTimes, ticketTypes, seats, seatSvgKeyMap, allAssignedSeats } = seating;
  const assigned = identified(Seats?.AssignedSeats?.AssignedSeat);
  const available = identified(Seats?.AvailableSeats?.AvailableSeat);
  const unavailable = identified(Seats?.UnavailableSeats?.UnavailableSeat);

  if (ItemInfo.EventDate) (dateTimes[orbelDateFromServerString(ItemInfo.EventDate).toUrl(true)] ??= []).push(key);
  ticketTypes[key] = {
    errors: Errors?.Error,
    equivalencyKey: key,
    itemId: ItemId,
    itemInfo: transformObjectFromApi(ItemInfo),
    assignedSeats: assigned.map(seatId),
    availableSeats: available.map(seatId),
    unavailableSeats: unavailable.map(seatId),
  };

  const toRecord = ({ SplitSeat, ...seat }: IdentifiedSeat): SeatRecord => {
    const known = seats[seat.SeatId] ?? seats[seatSvgKeyMap[getSeatKey(seat)] ?? ''];
    return {
      ...transformObjectFromApi(seat),
      skuId: ItemInfo.SkuId,
      ticketTypes: [...new Set([key, ...(known?.ticketTypes ?? [])])],
    };
  };
  // What an earlier ticket type holds is unavailable under this one, and stays as it is.
  const free = unavailable.filter(({ SeatId }) => !seats[SeatId]?.assignedTicketType);
  const records = [
    ...assigned.map((seat) => ({ ...toRecord(seat), assignedTicketType: key })),
    ...[...available, ...free].map(toRecord),
  ];

  for (const record of records) seats[record.seatId ?? ''] = record;
  for (const seat of [...assigned, ...available, ...unavailable]) seatSvgKeyMap[getSeatKey(seat)] = seat.SeatId;
  for (const { SeatId } of assigned) allAssignedSeats[SeatId] = key;
  if (SeatMapImageUrl) seating.seatMapImageUrl ??= SeatMapImageUrl;
};

type IdentifiedSeat = ServiceSeat & { SeatId: Id };

const identified = (seats: readonly ServiceSeat[] = []): IdentifiedSeat[] =>
  seats.filter((seat): seat is IdentifiedSeat => seat.SeatId !== undefined);

const seatId = ({ SeatId }: IdentifiedSeat): Id => SeatId;
