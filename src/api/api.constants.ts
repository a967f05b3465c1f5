import { createConstants } from '@/core/actionKit';
import type { OrderItemType } from './types/orderItems';

export const REQUEST_METHOD = createConstants('GET', 'POST');

export const PAYMENT_TYPES = {
  CREDIT_CARD: 'CREDIT_CARD',
  PAYPAL: 'PAY_PAL',
  PAYPAL_BRAINTREE: 'PAY_PAL_BRAINTREE',
  APPLE_PAY: 'APPLE_PAY',
  GOOGLE_PAY: 'GOOGLE_PAY',
} as const;

export type PaymentType = (typeof PAYMENT_TYPES)[keyof typeof PAYMENT_TYPES];

export const DATE_AGGREGATION = createConstants('MONTH', 'DAY', 'MINUTE');

export const SORT_FIELDS = createConstants('PRICE', 'PRODUCT_NAME', 'RATING', 'WEIGHT', 'START_DATE', 'SKU_NAME');

/** One bit for each name, in order. */
function bitFlags<Name extends string>(names: readonly Name[]): { readonly [Key in Name]: number };
function bitFlags(names: readonly string[]): Record<string, number> {
  return Object.fromEntries(names.map((name, bit) => [name, 2 ** bit]));
}

/** What the service is to send along: callers join flags with "|", requests list their names. */
const inclusions = <Name extends string>(...names: Name[]) => {
  const Flags = bitFlags(names);
  return {
    Flags,
    flagsToApiValues: (flags: number): { '@Name': Name }[] =>
      names.filter((name) => flags & Flags[name]).map((name) => ({ '@Name': name })),
  };
};

/**
 * What the service is not to leave out. It takes an expression for entries to drop, so each flag sets a condition that
 * keeps its own.
 */
const exclusions = <Name extends string>(list: string, keeps: (name: string) => string, ...names: Name[]) => {
  const Flags = bitFlags(names);
  return {
    Flags,
    flagsToApiExclusions: (flags: number): string => {
      const conditions = names.filter((name) => flags & Flags[name]).map(keeps);
      return `$..Content.${list}[?(${conditions.join(' && ')})]`;
    },
  };
};

export const ProductInfo = inclusions(
  'ExternalCode',
  'Sellable',
  'FromPrice',
  'DefaultWeight',
  'LocationId',
  'Venue',
  'Address',
  'Description',
  'ShortDescription',
  'Rating',
  'CustomerRating',
  'Images',
  'Videos',
  'TheaterMaps',
  'PhoneNumber',
  'TollFreePhoneNumber',
  'URL',
  'Details',
  'Categories',
  'DeferredFees',
  'CustomerRecommendationPercentage',
  'MinAge',
  'Duration',
  'DefaultHours',
  'PropertyName',
  'LastModified',
  'DescriptionItems',
  'Provider',
);

export const SkuInfo = inclusions(
  'ExternalCode',
  'IsAdultSku',
  'ColorCode',
  'FromPrice',
  'Description',
  'Images',
  'Details',
  'Categories',
  'TheaterMaps',
);

export const PromoInfo = inclusions(
  'Description',
  'Terms',
  'Images',
  'BlackoutDates',
  'InventoryStartDate',
  'InventoryEndDate',
  'SellStartDate',
  'SellEndDate',
  'MarketingDescription',
  'OfferSteps',
  'Highlights',
  'HighlightDescription',
  'DisplayName',
  'Statistics',
);

export const ImageSize = exclusions(
  'Images.Image',
  (name) => `@.@Size != '${name.toUpperCase()}'`,
  'Cart',
  'Hero658x251',
  'Large',
  'Medium',
  'Medium190x108',
  'Slider',
  'Small',
  'Square206x206',
  'SquareLarge',
  'Thumbnail',
);

/** Goes by a picture's first tag only. */
export const ImageTag = exclusions(
  'Images.Image',
  (name) => `@.Tags.Tag[0] != '${name.toUpperCase()}'`,
  'Primary',
  'Hero658X251',
  'Square206X206',
  'Large',
  'FeaturedLarge',
  'TheaterMap',
  'TheaterMapA',
  'TheaterMapB',
  'TheaterMapC',
  'TheaterMapD',
  'TheaterMapE',
  'TheaterMapF',
  'SquareLarge',
  'Slideshow',
  'MobileFeatured',
  'Slider',
  'MobileList',
  'Mobile_Pdp_Hero',
  'SEARCH',
  'PDP',
  'MOBILE',
  'WIRED',
);

/** "_" stands for a blank. `VenueName` and `PhoneNumber` are sent without one. */
export const ContentDetail = exclusions(
  'Details.Detail',
  (name) => `@.Name != '${name.replaceAll('_', ' ')}'`,
  'Property_Name',
  'Age_Restriction',
  'Short_Description',
  'Other_Restrictions',
  'Additional_Information',
  'Vibe',
  'VenueName',
  'Show_Length',
  'PhoneNumber',
  'Male_entry_from',
  'Female_entry_from',
  'Tour_length',
  'Air_time',
  'Locations',
  'Location',
  'Transportation_type',
  'Meals_included',
  'Special_requirements',
  'Hours_of_operation',
  'Cost',
  'Payment_options',
  'Reservations',
  'Age/Height/Weight restrictions',
);

/** Codes of price, fee, tax and total that differ from those in the request. */
export const PRICE_CHANGE_ERROR_CODES = {
  PRICE_CHANGE: '201',
  FEE_CHANGE: '202',
  TAX_CHANGE: '203',
  TOTAL_CHANGE: '204',
} as const;

export const ERROR_CODES = {
  ORDER_SERVICE: '010',
  TRANSACTION: '020',
  GENERAL_APP: '100',
  ORDER_VALIDATION: '101',
  ITEM_VALIDATON: '102',
  ...PRICE_CHANGE_ERROR_CODES,
  ITEM_NOT_AVAIL: '301',
  CART_ALREADY_BOOKED: '303',
  SYSTEM: '400',
  INVALID_DATA: '500',
} as const;

/** Errors that the cart does not show, since others beside them say more. */
export const FILTER_ERROR_CODES = {
  PAYMENT_VALIDATION_FAILED: '103',
  ORDER_VALIDATION_FAILED: '101',
} as const;

/** What an order item is called, by its "@xsi.type". Other types are an "item". */
export const PRETTY_ORDER_ITEM_NAME: { readonly [Type in OrderItemType | '']?: string } = {
  PackageOrderItem: 'Air-Hotel Package',
  HotelOrderItem: 'Hotel',
  ShowOrderItem: 'Show',
  TourOrderItem: 'Tour',
  AttractionOrderItem: 'Attraction',
  ClubOrderItem: 'Club',
};
