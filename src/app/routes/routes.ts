import { lazyScreen } from '@/navigation/lazyScreen';
import type { RouteName } from '@/navigation/routePaths';
import type { RouteEntry } from '@/navigation/toolkit';
import { AccountStackNavigator, RegisterStack } from '@/screens/account/accountStack';
import { Favorites } from '@/screens/account/favorites/Favorites';
import { ForgotPassword } from '@/screens/account/forgotPassword/ForgotPassword';
import { OrderDetailsScreen } from '@/screens/account/orderDetails/OrderDetailsScreen';
import { Contact } from '@/screens/account/pages/Contact';
import { CovidTermsScreen, PrivacyPolicy, TermsOfService } from '@/screens/account/pages/SellerPage';
import { Account } from '@/screens/account/profile/Account';
import { Cart } from '@/screens/cart/Cart';
import { Billing } from '@/screens/checkout/Billing';
import { ConfirmationScreen } from '@/screens/checkout/confirmation/ConfirmationScreen';
import { Servers } from '@/screens/developer/Servers';
import { ProductDetails } from '@/screens/product/ProductDetails';
import { ProductSearchResults } from '@/screens/search/ProductSearchResults';
import { ProductSearchResultsHotel } from '@/screens/search/ProductSearchResultsHotel';
import { SeatSelectionConfirmation } from '@/screens/tickets/seats/SeatSelectionConfirmation';
import { SkuSelection } from '@/screens/tickets/skus/SkuSelection';
import { DefaultScreen } from '@/ui/layouts/DefaultScreen';
import { HomeTabs } from './tabs';

/** The page of another product, or for another time, is another place, though its route has the same name. */
const identity = ({ productId, dateTime }: Readonly<Record<string, unknown>>) =>
  `${String(productId)} ${String(dateTime)}`;

/** So are results for the dates of a link. */
const identityOfResults = ({ startDate, endDate }: Readonly<Record<string, unknown>>) =>
  `${String(startDate)} ${String(endDate)}`;

const results = { screen: lazyScreen(() => ProductSearchResults), identity: identityOfResults };
const hotelResults = { screen: lazyScreen(() => ProductSearchResultsHotel) };
const details = { screen: lazyScreen(() => ProductDetails), identity };
const skuSelection = { screen: lazyScreen(() => SkuSelection), identity };
const forgotPassword = { screen: lazyScreen(() => ForgotPassword) };

/** What each place of the app shows. Links find it by its path in `routePaths`. */
export const ProductRoutes: Readonly<Record<RouteName, RouteEntry>> = {
  Home: { screen: HomeTabs },
  SearchResults: results,
  HotelSearchResults: hotelResults,
  SHOW_SearchResults: results,
  TOUR_SearchResults: results,
  ATTRACTION_SearchResults: results,
  CLUB_SearchResults: results,
  RESTAURANT_SearchResults: results,
  HOTEL_SearchResults: hotelResults,
  SHOW_Details: details,
  HOTEL_Details: details,
  ATTRACTION_Details: details,
  TOUR_Details: details,
  CLUB_Details: details,
  RESTAURANT_Details: details,
  SkuSelection: skuSelection,
  SHOW_SkuSelection: { ...skuSelection, gestures: false },
  HOTEL_SkuSelection: skuSelection,
  ATTRACTION_SkuSelection: skuSelection,
  TOUR_SkuSelection: skuSelection,
  CLUB_SkuSelection: skuSelection,
  RESTAURANT_SkuSelection: skuSelection,
  // The tickets of a show lead to its seats.
  SeatSelection: { ...skuSelection, gestures: false },
  SeatSelectionConfirm: { screen: lazyScreen(() => SeatSelectionConfirmation) },
  Cart: { screen: lazyScreen(() => Cart) },
  Billing: { screen: lazyScreen(() => Billing), gestures: false },
  Confirmation: { screen: lazyScreen(() => ConfirmationScreen), gestures: false },
  PrivacyPolicy: { screen: lazyScreen(() => PrivacyPolicy) },
  TermsOfService: { screen: lazyScreen(() => TermsOfService) },
  Covid19Terms: { screen: lazyScreen(() => CovidTermsScreen) },
  Contact: { screen: lazyScreen(() => Contact) },
  Favorites: { screen: lazyScreen(() => Favorites) },
  Login: { screen: AccountStackNavigator },
  BillingLogin: { screen: AccountStackNavigator, presentation: 'modal' },
  Register: { screen: RegisterStack },
  Account: { screen: lazyScreen(() => Account) },
  ForgotPassword: forgotPassword,
  ResetPassword: forgotPassword,
  PaymentOptions: { screen: lazyScreen(() => DefaultScreen) },
  Orders: { screen: AccountStackNavigator },
  OrderDetails: { screen: lazyScreen(() => OrderDetailsScreen) },
  Servers: { screen: lazyScreen(() => Servers) },
};
