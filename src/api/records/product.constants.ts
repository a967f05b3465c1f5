import { createConstants } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';

/** What one of it is called. Types without an entry are not sold by the piece. */
export const PRODUCT_TYPE_UNIT: { readonly [Type in ProductType]?: string } = {
  AIR: 'ticket',
  ATTRACTION: 'ticket',
  BAR: 'admission',
  CANCELLATION_WAIVER: 'item',
  CAR: 'vehicle',
  CLUB: 'admission',
  HOTEL: 'room',
  LIMO: 'passenger',
  MERCHANDISE: 'item',
  POOL: 'admission',
  POOL_CLUB: 'admission',
  RESTAURANT: 'guest',
  SHOW: 'ticket',
  STRIP_CLUB: 'item',
  TOUR: 'ticket',
  TRANSPORTATION: 'passenger',
  TRIP_INSURANCE: 'traveler',
};

/** What a picture is meant for. Where none has the wanted tag, a GLOBAL one serves. */
export const IMAGE_TAGS = createConstants(
  'GLOBAL',
  'SLIDESHOW',
  'SEARCH',
  'PDP',
  'CART',
  'WIRED',
  'MOBILE',
  'CAROUSEL',
  'HERO',
  'PRIMARY',
  'HERO658X251',
  'SQUARE206X206',
  'LARGE',
  'FEATUREDLARGE',
  'THEATERMAP',
  'THEATERMAPA',
  'THEATERMAPB',
  'THEATERMAPC',
  'THEATERMAPD',
  'THEATERMAPE',
  'THEATERMAPF',
  'SQUARELARGE',
  'MOBILEFEATURED',
  'SLIDER',
  'MOBILELIST',
  'MOBILE_PDP_HERO',
);

export const IMAGE_SIZES = createConstants(
  'LARGE',
  'MEDIUM',
  'SMALL',
  'CART',
  'HERO658X251',
  'MEDIUM190X108',
  'SLIDER',
  'SQUARE206X206',
  'SQUARELARGE',
  'THUMBNAIL',
);

export const LIMO_SERVICE_TYPE = {
  AIRPORT_ROUNDTRIP: 'AIRPORT_TRANSFER_ROUNDTRIP',
  AIRPORT_ONE_WAY: 'AIRPORT_TRANSFER_ONE_WAY',
  HOURLY: 'HOURLY',
} as const;

export const TERM_TYPE_CODES = createConstants(
  'ADVANCE_ARRIVAL_REQUIREMENTS',
  'ADVERTISED_RATE',
  'CANCELLATION_POLICY',
  'CHANGE_CANCEL_POLICY',
  'CHANGE_POLICY',
  'CHECKIN_AGE_DISCLOSURE',
  'CHECKIN_INSTRUCTIONS',
  'CUSTOM_RESTRICTION2',
  'FARE_CLASS',
  'FORFEIT_TICKETS',
  'FULFILLMENT_LOCATION',
  'GENERAL_TERMS_1',
  'OUTBOUND_TICKET_CHANGES',
  'PICKUP_INSTRUCTIONS',
  'PICKUP_LOCATION',
  'PICKUP_NAME',
  'PICKUP_REQUIREMENTS',
  'REDEMPTION_INSTRUCTIONS',
  'RETURN_TICKET_CHANGES',
  'ROOM_PREFERENCES_DISCLOSURE',
);

/** @public */
export const DESCRIPTION_TYPE_KEYS = createConstants('HIGHLIGHT', 'INCLUDES', 'EXCLUDES');

export const PROMOTION_TYPE = createConstants('INSIDER', 'SALE', 'CUSTOM', 'VALUE_ADD', 'BONUS', 'DISCOUNT');

export const RATE_CHARACTERISTICS = {
  BEST_RATE: 'BEST_RATE',
  DROP_WATCH: 'DROP_WATCH',
  // The service writes this one in mixed case.
  OPAQUE: 'Opaque',
} as const;
