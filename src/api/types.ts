import type { ProductType } from '@/core/config/productTypes';

/*
 * The records of the seller's service, as the client hands them on. The service may leave out any field and send more
 * than is named here. Keys that begin with "@" are attributes, "$" is an element's text.
 *
 * These are type aliases, not interfaces, so that a record also passes as `Record<string, unknown>`.
 */

/** The service sends ids as numbers and as texts. Compare them as text where two sources meet. */
export type Id = number | string;

/** The city's wall clock, without a zone: "2020-03-05T19:30:00". Read it with `orbelDateFromServerString`. */
export type ServiceDateTime = string;

/** XML that became JSON has no list where an element stands alone. */
export type OneOrMany<Value> = Value | Value[];

// Errors

export type ServiceError = {
  '@Code'?: Id;
  $?: string;
  Description?: string;
  /** The record in whose `Errors` the entry stood. The client adds it. */
  parent?: ServiceRecord;
};

type ServiceRecord = OrderItem & { [key: string]: unknown };

export type WithErrors = { Errors?: { Error?: OneOrMany<ServiceError> } };

export type MessageDefinition = {
  id?: string;
  defaultMessage?: string;
  values?: Record<string, Id | undefined>;
};

/** What went wrong, in words for the shopper. `errorText` turns it into the text to show. */
export type ErrorRecord = {
  code?: Id;
  messageDef: MessageDefinition;
  systemMessage?: string;
};

// Order items

/** A search result, a ticket type on offer and a line of the cart are all order items. */
export type OrderItem = WithErrors & {
  '@ItemId'?: string;
  '@SkuId'?: Id;
  '@SkuName'?: string;
  '@ProductId'?: Id;
  '@ProductName'?: string;
  '@ProductTypeCode'?: ProductType;
  '@xsi.type'?: string;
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
  AdditionalCharges?: unknown;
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

// What the service needs for a booking, or has of it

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

/** One traveler, with the fields that this item asks for. A field that is there and empty is still to be filled in. */
export type Guest = {
  Id?: Id;
  Age?: Id | boolean;
  FirstName?: string;
  MiddleName?: string;
  LastName?: string;
  DateOfBirth?: string;
  Address?: Address;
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

// Products

export type Product = {
  '@Id'?: Id;
  '@ProductTypeCode'?: ProductType;
  '@Sellable'?: boolean;
  '@HasTimedInventory'?: boolean;
  '@FromPrice'?: number;
  '@BaseFromPrice'?: number;
  '@PropertyName'?: string;
  Name?: string;
  DefaultWeight?: number;
  Provider?: Provider;
  DefaultHours?: { HoursType?: HoursType[] };
  Skus?: { Sku?: Sku[] };
  Content?: Content;
};

export type Provider = { Name?: string };

export type Sku = { '@Id'?: Id; '@ColorCode'?: string; Content?: Content };

export type HoursType = {
  '@Name'?: string;
  '@Primary'?: boolean;
  OperatingHours?: {
    '@DayOfWeek'?: string;
    '@Open24Hours'?: boolean;
    '@Closed'?: boolean;
    Hours?: { '@OpenTime'?: string; '@CloseTime'?: string }[];
  }[];
};

export type Content = {
  Name?: string;
  Description?: string;
  ShortDescription?: string;
  URL?: string;
  LocatedWithin?: string;
  Venue?: { Name?: string };
  Address?: Address;
  Images?: { Image?: Image[] };
  Videos?: { Video?: { Url?: string }[] };
  Details?: { Detail?: ContentDetail[] };
  DescriptionItems?: { DescriptionItem?: DescriptionItem[] };
  Categories?: { Category?: ContentCategory[] };
  DeferredFees?: { DeferredFee?: DeferredFee[] };
  Rating?: number;
  CustomerRating?: number;
  CustomerReviewCount?: number;
  CustomerRecommendationPercentage?: number;
};

export type Address = {
  Address1?: string;
  City?: string;
  State?: string;
  PostalCode?: string;
  Latitude?: number;
  Longitude?: number;
};

export type Image = {
  Path?: string;
  Title?: string;
  '@Size'?: string;
  '@Width'?: number;
  '@IsPrimary'?: boolean;
  Tags?: { Tag?: string[] };
};

export type ContentDetail = { Name?: string; Value?: string; ShortDescription?: string };

export type DescriptionItem = { Type?: { '@Key'?: string }; Content?: string; RawContent?: string };

export type ContentCategory = {
  '@Id'?: Id;
  '@Name'?: string;
  '@GroupId'?: Id;
  '@Code'?: string;
  ShortDescription?: string;
  Group?: { '@Id'?: Id; '@Name'?: string; '@Code'?: string };
};

export type Category = {
  '@Id'?: Id;
  '@Name'?: string;
  '@Code'?: string;
  '@ExternalCode'?: string;
  '@GroupId'?: Id;
  '@Rank'?: Id;
};

export type CategoryGroup = { '@Id'?: Id; '@Name'?: string; '@Code'?: string };

/** What the rows of a response refer to by id. */
export type RefInfo = {
  Products?: { Product?: Product[] };
  Skus?: { Sku?: Sku[] };
  Categories?: { Category?: Category[] };
  CategoryGroups?: { CategoryGroup?: CategoryGroup[] };
  ProductMetrics?: { ProductMetricsDetail?: { ProductOrderCount?: ProductOrderCount[] } };
};

export type ProductOrderCount = { ProductId?: Id; OrderCount?: number };

export type SkuOrderCount = { SkuId?: Id; OrderCount?: number };

/** The days on which a product can be had, beyond those searched for. */
export type ProductAvailability = {
  Product?: { Id?: Id };
  Availability?: { Year?: Id; Month?: Id; Day?: Id; DayOfWeek?: Id; Time?: string }[];
  FirstAvailability?: ServiceDateTime;
};

// Flat product records, made of the above

export type ProductSummary = DetailFields & {
  ProductId?: Id;
  ProductTypeCode?: ProductType;
  ProductName?: string;
  Sellable?: boolean;
  HasTimedInventory?: boolean;
  DefaultWeight?: number;
  Content?: Content;

  ProductPrice?: number | null;
  ProductPriceFull?: number | null;
  ProductBasePrice?: number | null;
  ProductBaseFull?: number;

  CustomerRating?: number;
  Rating?: number;
  TotalReviews?: string;
  ProductOrderCount?: number;

  LocatedWithin?: string;
  StreetAddress?: string;
  City?: string;
  State?: string;
  PostalCode?: string;
  /** The empty text for a product without an address. */
  Latitude?: number | '';
  Longitude?: number | '';

  OperatingHours?: OpeningHours[];
  Provider?: Provider;
  ProviderName?: string;
  ProductCategories?: string[];
  ProductCategoryIds?: Id[];
  ProductCategoriesByGroupCode?: Record<string, string[]>;
};

/** Filled from the product's content details of the same meaning; absent where it has none. */
type DetailFields = {
  PropertyName?: string;
  /** "NO LOC" when the product has none. */
  Location?: string;
  Locations?: string | string[];
  AgeRestriction?: string;
  ShortDescription?: string;
  OtherRestrictions?: string;
  AdditionalInformation?: string;
  Vibe?: string;
  VenueName?: string;
  ShowLength?: string;
  InternalPhoneNumber?: string;
  MaleEntry?: string;
  FemaleEntry?: string;
  TourLength?: string;
  AirTime?: string;
  TransportationType?: string;
  MealsIncluded?: string;
  SpecialRequirements?: string;
  Cost?: string;
  PaymentOptions?: string;
  Reservations?: string;
  AgeHeightWeightRestrictions?: string;
  PriceRange?: string;
  Cuisine?: string;
  KidFriendly?: string;
  HasBar?: string;
  SpecialOffer?: string;
};

export type OpeningHours = {
  name?: string;
  isPrimary?: boolean;
  operatingHours: { dayOfWeek?: string; hours?: string }[];
};

export type FromPricing = {
  ProductPrice: number | null;
  ProductPriceFull: number | null;
  ProductBasePrice: number | null;
  ProductBasePriceFull: number | null;
};

export type AggregatedInformation = {
  IsCancelable: boolean;
  IsFreeCancelable: boolean;
  IsPartnerNetwork: boolean;
  IsBestRate: boolean;
  IsDropWatch: boolean;
  hasPromotions: boolean;
  FeaturedOfferType?: string;
  FeaturedOfferStart?: ServiceDateTime;
  FeaturedOfferEnd?: ServiceDateTime;
  CrossOutPrice?: number;
  CrossOutDescription?: string;
  PromotionName?: string;
  PromotionId?: Id;
  PromotionType?: string;
  PromotionUserViewCount?: number;
  PromotionHighlightedViewCount?: number;
  PromotionHighlightedViewThreshold?: number;
  PromotionWeight?: number;
  IsFeaturedPromotion?: boolean;
};

/** A row of a search response. The first row of each product also carries what is known of the product. */
export type SearchRow = OrderItem & ProductSummary & Partial<FromPricing & AggregatedInformation>;

/** The product of a details answer. */
export type ProductInfo = ProductSummary &
  Partial<FromPricing & AggregatedInformation> & {
    hasSeatSelectionSupportedSkus?: boolean;
    /** By equivalency key. */
    ticketTypeToColorCode?: Record<string, string | undefined>;
    /** By SKU id. */
    skuInfo?: Record<string, SkuInfo>;
    ProductAvailability?: ProductAvailability[];
    /** Only of products that come from the catalogue. */
    AverageCost?: string;
    ReservationRecommendation?: string;
    ServerTime?: string;
  };

export type SkuInfo = {
  ColorCode?: string;
  Name?: string;
  Description?: string;
  Images?: { Image?: Image[] };
};

// Searches

/** What a search asks for. The flags are sums of the values of the client's flag tables. */
export type SearchQuery = {
  productType?: ProductType;
  productId?: Id;
  skuId?: OneOrMany<Id>;
  category?: OneOrMany<Id>;

  /** Days: "2020-03-05". The date-times win where both are given. */
  startDate?: string;
  endDate?: string;
  startDateTime?: ServiceDateTime;
  endDateTime?: ServiceDateTime;
  /** The days for which availability is told beside the results; only for one product or SKU. */
  availability?: { startDate?: string; endDate?: string };
  dateAggregation?: string;

  quantity?: number;
  /** One entry a room. */
  roomInfo?: RoomCriteria[];
  includeUnavailable?: boolean;
  memberDeal?: boolean;
  insiderPricing?: boolean;
  aggregateLevel?: string;
  ignoreAggregate?: boolean;
  sort?: { '@By'?: string; '@Order'?: string };

  merchListName?: string;
  /** The list to use when neither the link nor the shopper's choice names one. */
  defaultMerchList?: string;

  productInfoFlags?: number;
  skuInfoFlags?: number;
  promoInfoFlags?: number;
  contentDetailFlags?: number;
  imageSizeFlags?: number;
  imageTagFlags?: number;
  primaryImagesOnly?: boolean;
  includeProductMetricsInfo?: unknown;
  productMetricsPeriodInDays?: number;
  insuranceCriteria?: Record<string, unknown>;

  /** Page of the default listing; other searches bring everything. */
  rows?: number;
  startAtIndex?: number;

  /** Bypasses the cache and the sharing of pending requests. */
  noCache?: boolean;
  /** Replaces the qualifier text of the address. */
  qsOverride?: string;
  sessionId?: string;
  gaId?: string;
  clientContext?: string;

  useOptimizedSearch?: boolean;
  includeProductMetrics?: boolean;
  includeProductViews?: boolean;
  withReviews?: boolean;
  withReviewStatistics?: boolean;
  withCrossSell?: { crossSellListCode?: string; [member: string]: unknown };
  opaque?: boolean;
  opaqueMerchList?: string;

  isDefaultSearchFn?: (query: SearchQuery) => boolean;
  handleAnalyticsPageview?: (ignored: undefined, shown: { merchListName?: string }) => void;
};

/** Asks for the dates, tickets and prices of one product. */
export type ProductDetailsQuery = SearchQuery & {
  /** Loads the response into the client's cache and stores nothing. */
  prefetch?: boolean;
  addRecentProduct?: boolean;
};

export type RoomCriteria = {
  GuestCriteria?: {
    AdultType?: { '@Quantity'?: number };
    ChildType?: { '@Age'?: number }[];
  };
};

/** The answer to a search. It has no field but `query` when the service found nothing to refer to. */
export type SearchResult<Query = SearchQuery> = {
  orderItems?: SearchRow[];
  opaqueOrderItems?: SearchRow[];
  additionalDateAvailability?: (ProductAvailability | undefined)[];
  refInfo?: { searchCategories: Category[]; searchCategoryGroups: CategoryGroup[] };
  /** Only when one product was asked for. */
  productInfo?: ProductInfo;
  /** Product id to the ids of the SKUs with insider pricing. */
  insiderPricing?: Record<string, Id[]>;
  query?: Query | null;
};

// Seats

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
  /** The one that holds it for the shopper. */
  assignedTicketType?: string;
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

/** What the seat calls answer, made flat. */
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

// Orders

/** A ticket type and how many of it. */
export type SkuQuantity = { sku: OrderItem; qty?: number };

/** The cart, before and after it is booked. */
export type Order = WithErrors & {
  '@CartId'?: string | null;
  '@ConfirmationNumber'?: string;
  OrderItems?: { OrderItem?: OrderItem[] } | null;
  Fees?: { Fee?: { Name?: string; Amount?: number }[] };
  Total?: number;
  BalanceDue?: number;
  PromoCodes?: PromoCodes;
};

export type PromoCodes = {
  /** What the codes take off: below zero. */
  '@Value'?: number;
  PromoCode?: {
    '@Code'?: string;
    '@Name'?: string;
    '@Value'?: number;
    IsQualified?: boolean;
    UnqualifiedReason?: string;
    Details?: { Name?: string; BannerText?: string; MarketingDescription?: string };
  }[];
};

export type BookingResponse = WithErrors & {
  Order?: Order;
  BillingInfo?: BillingInfo;
  Payments?: Payments;
};

export type BillingInfo = {
  CustomerId?: Id;
  FirstName?: string;
  LastName?: string;
  Email?: string;
  PhoneNumber?: string;
  Address?: { City?: string; State?: string; PostalCode?: string; CountryCode?: string };
};

export type Payments = { Payment?: Payment[] };

/** Exactly one of the kinds is there. */
export type Payment = {
  PaymentDate?: ServiceDateTime;
  CreditCard?: PaymentMethod & {
    Type?: string;
    /** Its last four digits, once it comes back from a booking. */
    CCNumber?: string;
    CVN?: string;
    /** Of a card that the account holds; takes the place of the number. */
    StoredPaymentId?: Id;
    ExpirationMonth?: Id;
    ExpirationYear?: Id;
  };
  GiftCard?: PaymentMethod & { GiftCardNumber?: string };
  PayPal?: PaymentMethod;
  PayPalNonce?: PaymentMethod & { Nonce?: string };
  GooglePayNonce?: PaymentMethod & { Nonce?: string };
  ApplePayNonce?: PaymentMethod & { Nonce?: string };
  Cash?: PaymentMethod;
  AirlineCharge?: PaymentMethod;
  AirlineSeatCharge?: PaymentMethod;
  CompanyAccount?: PaymentMethod;
};

export type PaymentMethod = { ChargeAmount?: number; BillingInfo?: BillingInfo; [member: string]: unknown };

// The shopper's account. Its service speaks XML, so that numbers and truth values arrive as texts.

export type UserProfile = {
  '@FirstName'?: string;
  '@LastName'?: string;
  EmailAddresses?: { EmailAddress?: { '@EmailAddress'?: string; '@Type'?: string }[] };
  PhoneNumbers?: { PhoneNumber?: { '@PhoneNumber'?: string; '@Type'?: string }[] };
  PaymentOptions?: { PaymentOption?: StoredCard[] };
};

export type StoredCard = {
  '@Id'?: string;
  '@IsDefault'?: string;
  BillingInfo?: {
    '@FirstName'?: string;
    '@LastName'?: string;
    Address?: { '@PostalCode'?: string; '@CountryCode'?: string }[];
  };
  AccountInfo?: {
    /** Masked: "****-****-****-1111". */
    '@AccountNumber'?: string;
    '@ExpirationMonth'?: string;
    '@ExpirationYear'?: string;
  };
};

/** An order of the shopper's history. */
export type ProfileOrder = {
  '@Id'?: string;
  '@ConfirmationNumber'?: string;
  '@OrderDate'?: ServiceDateTime;
  '@Total'?: Id;
  Status?: { '@StatusCode'?: string };
  OrderItems?: { OrderItem?: OneOrMany<ProfileOrderItem> };
};

export type ProfileOrderItem = {
  '@Id'?: string;
  ProductInfo?: {
    '@ProductId'?: string;
    /** A product type in any letter case. */
    '@ProductType'?: string;
    /** May hold HTML entities. */
    '@ProductName'?: string;
    '@EventDate'?: ServiceDateTime;
    '@EventEndDate'?: ServiceDateTime;
  };
  TicketingInfo?: { Tickets?: { Ticket?: Ticket[] } };
  /** An element without attributes is a plain text. */
  CancellationInfo?: { Terms?: { Term?: OneOrMany<Term | string> } };
};
