import type { ProductType } from '@/core/config/productTypes';
import type { OrderItem } from './orderItems';
import type { Content, Image, ProductAvailability, Provider } from './products';
import type { Id, ServiceDateTime } from './values';

/* Flat records, made of what a response tells of a product in several places. */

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

/** The product of a details response. */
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
