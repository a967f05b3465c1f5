import type { Term } from './orderItems';
import type { Address, Id, OneOrMany, ServiceDateTime } from './values';

/* What the service needs for the booking of an item, or has of it. */

export type BookingDetails = {
  Guests?: Guests;
  Rooms?: { Room?: Room[] };
  SeatAssignments?: { EventSeat?: EventSeat[] };
  /** Paid at the property, per room and night. */
  DeferredFees?: { DeferredFee?: DeferredFee[] };
  Terms?: { Term?: Term[] };
  FulfillmentDetails?: { SelectedFulfillment?: string; FulfillmentLink?: string };
  Ticketing?: { TicketsUrl?: string; Tickets?: { Ticket?: Ticket[] } };
  PickupLocation?: PickupLocation;
  MobilePhoneNumber?: string;
  ContactInfo?: { MobilePhoneNumber?: string; CallTimePreference?: string };
  Itinerary?: Itinerary;
  ReturnItinerary?: Itinerary;
  Notes?: string;
  Options?: { Option?: ItemOption[] };
  SeatSelections?: {
    Selection?: { SegmentId?: Id; GuestId?: Id; Seat?: { Id?: Id } }[];
    Pricing?: { Total?: number };
  };
};

export type Guests = { AdultGuest?: Guest[]; ChildGuest?: Guest[] };

/** One traveler, with the fields that this item needs. A field that is there and empty is still to be filled in. */
export type Guest = {
  Id?: Id;
  Age?: Id | boolean;
  FirstName?: string;
  MiddleName?: string;
  LastName?: string;
  DateOfBirth?: string;
  Address?: Address;
  /** Such as a wheelchair. */
  SpecialServiceRequest?: { Code?: string; Description?: string };
  /** Frequent flyers have the type "FFN". */
  Membership?: { Type?: string; ProgramId?: string; MembershipId?: string }[];
  [field: string]: unknown;
};

export type Room = {
  '@Id'?: Id;
  '@ConfirmationNumber'?: string;
  Guests?: Guests;
  Options?: { Option?: ItemOption[] };
  Pricing?: {
    Price?: number;
    Fee?: number;
    Tax?: number;
    ExtraPersonCharge?: number;
    ExtraPersonCount?: number;
    NightPricing?: { Date?: ServiceDateTime; Pricing?: { Price?: number; ExtraPersonCharge?: number } }[];
  };
};

export type ItemOption = {
  Name?: string;
  Description?: string;
  /** The chosen one. */
  Value?: string;
  Choices?: { Choice?: { Value?: string; Description?: string }[] };
};

/** A seat that is held for the item until `@LockExpires`. */
export type EventSeat = {
  '@Section'?: string;
  '@Row'?: string;
  '@Seat'?: string;
  '@SectionCode'?: string;
  '@RowCode'?: string;
  '@SeatCode'?: string;
  '@LockId'?: string;
  '@LockExpires'?: ServiceDateTime;
  '@RelockCount'?: number;
};

export type DeferredFee = { Name?: string; FeeValue?: number; FeeDetails?: string };

export type Ticket = {
  Seat?: { '@Section'?: string; '@Row'?: string; '@Seat'?: string };
  Barcodes?: { Barcode?: OneOrMany<Barcode> };
};

export type Barcode = { Symbology?: string; ImageUrl?: string; Data?: string };

export type PickupLocation = { Value?: string; AvailableLocations?: { Location?: string[] } };

export type Itinerary = {
  PickupDate?: ServiceDateTime;
  PickupLocation?: PickupLocation;
  DropoffLocation?: PickupLocation;
  FlightInfo?: { Airline?: string; FlightNumber?: Id; Time?: string };
  Journey?: { Segment?: FlightSegment[] }[];
};

export type FlightSegment = {
  Id?: Id;
  Airline?: string;
  FlightNumber?: Id;
  ConfirmationNumber?: string;
  Cabin?: string;
  Duration?: Id;
  Departure?: { Date?: ServiceDateTime; Airport?: string };
  Arrival?: { Date?: ServiceDateTime; Airport?: string };
};
