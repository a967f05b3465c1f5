import type { ProductType } from '@/core/config/productTypes';
import type { DeferredFee } from './bookings';
import type { Address, Id, ServiceDateTime } from './values';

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

/** One that the shopper has looked at. */
export type RecentProduct = {
  productId?: Id;
  productType?: string;
  productName?: string;
  content?: Content;
  reviews?: number;
  starRating?: number;
  location?: string;
  url?: string;
  sellable?: boolean;
};

export type RecentProducts = {
  productsData?: RecentProduct[];
  products?: null;
};

/** An airport, an airline or an aircraft. */
export type AncillaryElement = {
  '@Id'?: Id;
  '@Name'?: string;
  Properties?: { Property?: { '@Name'?: string; $?: string }[] };
};
