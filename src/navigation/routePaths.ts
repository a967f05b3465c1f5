import { CONFIG_APP_ROOT } from '@/core/config/app.config';

const base = (type: 'SHOW' | 'HOTEL' | 'ATTRACTION' | 'TOUR' | 'CLUB' | 'RESTAURANT') =>
  CONFIG_APP_ROOT[type].productDetails.baseUrl;

const product = ':productId/:productName';
const show = `/${base('SHOW')}/${product}`;
const hotel = `${base('HOTEL')}/${product}`;
const attraction = `/${base('ATTRACTION')}/${product}`;
const tour = `/${base('TOUR')}/${product}`;
const club = `/${base('CLUB')}/${product}`;
const restaurant = `/${base('RESTAURANT')}`;

const results = '(/:startDate/-/:endDate)(/category/:categoryId)(/sort/:sortId)';
const dates = '/dates/:startDate/:endDate';
const quantity = '/quantity/:dateTime';

/**
 * The path of every route that the shopper can reach. ":name" stands for a parameter, and what is in parentheses can be
 * missing. Links are matched against the paths in this order. Experiments are filed under the very texts, so their
 * oddities (hotels without a leading "/", "//" in the general selection, "club") have to stay.
 */
export const routePaths = {
  Home: '/',
  SearchResults: `/searchresults${results}`,
  HotelSearchResults: `/searchresults${results}`,
  SHOW_SearchResults: `/searchresults/shows${results}`,
  TOUR_SearchResults: `/searchresults/tours${results}`,
  ATTRACTION_SearchResults: `/searchresults/attractions${results}`,
  CLUB_SearchResults: `/searchresults/club${results}`,
  RESTAURANT_SearchResults: `/searchresults/restaurants${results}`,
  HOTEL_SearchResults: `/searchresults/hotels${results}`,
  SHOW_Details: show + dates,
  HOTEL_Details: hotel + dates,
  ATTRACTION_Details: attraction + dates,
  TOUR_Details: tour + dates,
  CLUB_Details: club + dates,
  RESTAURANT_Details: restaurant + dates,
  SkuSelection: `/:productType//${product}${quantity}`,
  SHOW_SkuSelection: show + quantity,
  HOTEL_SkuSelection: hotel + quantity,
  ATTRACTION_SkuSelection: attraction + quantity,
  TOUR_SkuSelection: tour + quantity,
  CLUB_SkuSelection: club + quantity,
  RESTAURANT_SkuSelection: restaurant + quantity,
  SeatSelection: `${show}/seats/:dateTime`,
  SeatSelectionConfirm: `${show}/seats/:dateTime/confirm`,
  Cart: '/cart',
  Billing: '/billing/:cartId/:step',
  Confirmation: '/confirmation',
  PrivacyPolicy: '/privacy-policy',
  TermsOfService: '/terms-of-service',
  Covid19Terms: '/covid-19-terms',
  Contact: '/contact',
  Favorites: '/favorites',
  Login: '/login',
  BillingLogin: '/billing-login',
  Register: '/register',
  Account: '/account',
  ForgotPassword: '/forgot-password',
  ResetPassword: '/reset-password',
  PaymentOptions: '/payments',
  Orders: '/orders',
  OrderDetails: '/orders/:confirmNumber',
  Servers: '/servers',
} as const;

export type RouteName = keyof typeof routePaths;

/** The product types that have pages. */
export type PagedType = RouteName extends infer Name ? (Name extends `${infer Type}_Details` ? Type : never) : never;

/** Tells whether there are the routes `${productType}_SearchResults`, `${productType}_Details` and so on. */
export const hasPages = (productType: string | undefined): productType is PagedType =>
  `${productType}_Details` in routePaths;
