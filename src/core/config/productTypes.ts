import { createConstants } from '@/core/actionKit';

/** The service's codes for what is sold. They also name forms, routes and branches of the configuration. */
export const PRODUCT_TYPE = createConstants(
  'AIR',
  'ATTRACTION',
  'BAR',
  'CANCELLATION_WAIVER',
  'CAR',
  'CLUB',
  'HOTEL',
  'AIR_HOTEL',
  'LIMO',
  'MERCHANDISE',
  'POOL',
  'POOL_CLUB',
  'RESTAURANT',
  'SHOPPING',
  'SHOW',
  'STRIP_CLUB',
  'TOUR',
  'ANY',
  'SPA',
  'SPORTS_BOOK',
  'GAY_CLUB',
  'TRANSPORTATION',
  'TRIP_INSURANCE',
);

export type ProductType = keyof typeof PRODUCT_TYPE;

export const isProductType = (code: string): code is ProductType => Object.hasOwn(PRODUCT_TYPE, code);
