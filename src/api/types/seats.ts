import type { ServiceError, WithErrors } from './errors';
import type { Id, OneOrMany, ServiceDateTime } from './values';

export type SeatingInfo = WithErrors & {
  ItemId?: string;
  ItemInfo?: {
    EquivalencyKey?: string;
    EventDate?: ServiceDateTime;
    SkuId?: Id;
    ProductId?: Id;
    ProductName?: string;
  };
  SeatMapImageUrl?: string;
  Seats?: {
    AssignedSeats?: { AssignedSeat?: ServiceSeat[] };
    AvailableSeats?: { AvailableSeat?: ServiceSeat[] };
    UnavailableSeats?: { UnavailableSeat?: ServiceSeat[] };
  };
};

/** A seat as the seat calls send it. */
export type ServiceSeat = {
  SeatId?: Id;
  SectionCode?: string;
  SectionName?: string;
  RowCode?: string;
  RowName?: string;
  SeatCode?: string;
  SeatName?: string;
  SeatSort?: number;
  SeatMapXPosition?: number;
  SeatMapYPosition?: number;
  Available?: boolean;
  Locked?: boolean;
  LockExpireDate?: ServiceDateTime;
  LockId?: string;
  RelockCount?: number;
  SplitSeat?: unknown;
};

export type SeatRecord = {
  seatId?: Id;
  sectionCode?: string;
  sectionName?: string;
  rowCode?: string;
  rowName?: string;
  seatCode?: string;
  seatName?: string;
  /** Neighbours differ by 1. */
  seatSort?: number;
  seatMapXPosition?: number;
  seatMapYPosition?: number;
  available?: boolean;
  /** Only the seats that this shopper holds are locked. */
  locked?: boolean;
  lockExpireDate?: ServiceDateTime;
  lockId?: string;
  relockCount?: number;
  skuId?: Id;
  /** Equivalency keys of the ticket types that can be bought for this seat. */
  ticketTypes?: string[];
  /** The one that holds it for the shopper; null once the shopper has given it up. */
  assignedTicketType?: string | null;
};

export type TicketTypeRecord = {
  equivalencyKey?: string;
  itemId?: string;
  itemInfo?: {
    equivalencyKey?: string;
    eventDate?: ServiceDateTime;
    skuId?: Id;
    productId?: Id;
    productName?: string;
  };
  assignedSeats?: Id[];
  availableSeats?: Id[];
  unavailableSeats?: Id[];
  errors?: OneOrMany<ServiceError>;
  /** How the last seat request for it went. The store adds it. */
  status?: string;
};

/** The response of the seat calls, made flat. */
export type SeatingState = {
  /** Start in the form of links to the equivalency keys of that performance. */
  dateTimes: Record<string, string[]>;
  /** By equivalency key. */
  ticketTypes: Record<string, TicketTypeRecord>;
  /** By seat id. */
  seats: Record<string, SeatRecord>;
  /** Seat key (section, row and seat) to seat id. */
  seatSvgKeyMap: Record<string, Id>;
  /** Seat id to the equivalency key that holds it. */
  allAssignedSeats: Record<string, string>;
  seatMapImageUrl?: string | null;
};
