import type { ProductType } from '@/core/config/productTypes';
import type { BookingDetails, Itinerary } from './bookings';
import type { WithErrors } from './errors';
import type { Id, ServiceDateTime } from './values';

/** The service's own names for the kinds of order items. */
export type OrderItemType =
  | 'AirOrderItem'
  | 'AttractionOrderItem'
  | 'ClubOrderItem'
  | 'HotelOrderItem'
  | 'LimoOrderItem'
  | 'MerchandiseOrderItem'
  | 'PackageOrderItem'
  | 'RestaurantOrderItem'
  | 'ShowOrderItem'
  | 'TourOrderItem'
  | 'TransportationOrderItem'
  | 'TripInsuranceOrderItem';

/** A search result, a ticket type on offer and a line of the cart are all order items. */
export type OrderItem = WithErrors & {
  '@ItemId'?: string;
  '@SkuId'?: Id;
  '@SkuName'?: string;
  '@ProductId'?: Id;
  '@ProductName'?: string;
  '@ProductTypeCode'?: ProductType;
  '@xsi.type'?: OrderItemType;
  '@EquivalencyKey'?: string;
  EquivalencyKey?: string;
  /** Set once it is booked; several numbers are separated by ",", the item's own comes first. */
  '@ConfirmationNumber'?: string;
  '@IsAvailable'?: boolean;
  '@SupportsAssignedSeats'?: boolean;
  '@SupportsSeatSelection'?: boolean;
  '@IsChildRate'?: boolean;
  '@SearchKey'?: string;

  StartDate?: ServiceDateTime;
  EndDate?: ServiceDateTime;
  PurchaseCutoff?: ServiceDateTime;
  LastPurchase?: ServiceDateTime;

  /** Of the whole quantity, not of one ticket. */
  Price?: number;
  BasePrice?: number;
  Fee?: number;
  Tax?: number;
  Total?: number;
  AdditionalCharges?: number;
  CrossOutPricing?: { Price?: number; Description?: string };

  /** One entry, except for hotel rooms, which have one a night. */
  Availability?: Availability[];
  MinPurchaseQuantity?: number;
  MaxGuests?: number;
  Capacity?: Capacity;
  DailyWeight?: number;
  SecondaryReviews?: Record<string, number | string>;

  FulfillmentOptions?: string[];
  ServiceType?: string;
  TheaterMap?: { Path?: string }[];
  Components?: { OrderItem?: OrderItem[] };
  Promotions?: { Promotion?: Promotion[] };
  RateCharacteristics?: { Characteristic?: { '@Code'?: string }[] };
  Cancellation?: {
    '@IsCancelable'?: boolean;
    '@IsFreeCancelable'?: boolean;
    '@FreeCancellationCutoff'?: ServiceDateTime;
  };
  InventorySource?: { '@IsPartnerNetwork'?: boolean };
  FeaturedOffers?: { Offer?: { '@Type'?: string; '@StartDate'?: ServiceDateTime; '@EndDate'?: ServiceDateTime }[] };
  /** Of an offer of trip insurance. */
  OfferId?: string;
  OfferHTML?: string;
  BookingDetails?: BookingDetails;
  Itinerary?: Itinerary;
  ReturnItinerary?: Itinerary;
  Notes?: string;
};

export type Availability = {
  Date?: ServiceDateTime;
  Quantity?: number;
  QuantityAvailable?: number;
  AssignedSeatsAvailable?: number;
  /** Of one ticket, or of one room for the night. */
  Price?: number;
  Fee?: number;
  ExtraPersonCharge?: number;
};

export type Capacity = {
  Quantity?: number;
  LowestQuantityInAggregate?: number;
  AnySoldOut?: boolean;
  HighestSoldPercent?: number;
  LowestSoldPercent?: number;
  SoldPercent?: number;
};

export type Promotion = {
  '@Id'?: Id;
  Name?: string;
  Type?: string;
  IsFeatured?: boolean;
  Details?: {
    Name?: string;
    MarketingDescription?: string;
    Terms?: { Term?: Term[] };
    Statistics?: { UserViewCount?: number; TotalHighlightedViewCount?: number };
  };
  Display?: { HighlightedViewThreshold?: number; Weight?: number };
};

export type Term = { '@TypeCode'?: string; '@Type'?: string; $?: string };
