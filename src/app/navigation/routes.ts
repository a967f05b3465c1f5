import type { RouteName } from '@/core/navigation/routePaths';
import type { RouteEntry, RouteParams } from '@/navigation/toolkit';
import * as screens from './screens';
import { HomeTabs } from './tabs';

/** The page of another product is another place, though its route has the same name. */
const identity = ({ productId, dateTime }: RouteParams) => `${String(productId)} ${String(dateTime)}`;

const details = { screen: screens.ProductDetails, identity };
const skuSelection = { screen: screens.SkuSelection, identity };

/** What each place shows that a shopper can reach. Links find it by its path in `routePaths`. */
export const ProductRoutes: Readonly<Record<RouteName, RouteEntry>> = {
  Home: { screen: HomeTabs },
  SearchResults: { screen: screens.ProductSearchResults },
  HotelSearchResults: { screen: screens.ProductSearchResultsHotel },
  SHOW_SearchResults: { screen: screens.ProductSearchResults },
  TOUR_SearchResults: { screen: screens.ProductSearchResults },
  ATTRACTION_SearchResults: { screen: screens.ProductSearchResults },
  CLUB_SearchResults: { screen: screens.ProductSearchResults },
  RESTAURANT_SearchResults: { screen: screens.ProductSearchResults },
  HOTEL_SearchResults: { screen: screens.ProductSearchResultsHotel },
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
  SeatSelection: { screen: screens.SeatSelection, identity, gestures: false },
  SeatSelectionConfirm: { screen: screens.SeatSelectionConfirmation },
  Cart: { screen: screens.CartScreen },
  Billing: { screen: screens.Billing, gestures: false },
  Confirmation: { screen: screens.ConfirmationScreen, gestures: false },
  PrivacyPolicy: { screen: screens.PrivacyPolicyScreen },
  TermsOfService: { screen: screens.TermsOfServiceScreen },
  Covid19Terms: { screen: screens.CovidTermsScreen },
  Contact: { screen: screens.ContactScreen },
  Favorites: { screen: screens.FavoritesScreen },
  Login: { screen: screens.LoginScreen },
  BillingLogin: { screen: screens.LoginOrdersStack, presentation: 'modal' },
  Register: { screen: screens.RegisterScreen },
  Account: { screen: screens.AccountScreen },
  ForgotPassword: { screen: screens.ForgotPasswordScreen },
  ResetPassword: { screen: screens.ResetPasswordScreen },
  PaymentOptions: { screen: screens.DefaultScreen },
  Orders: { screen: screens.OrdersScreen },
  OrderDetails: { screen: screens.OrderDetailsScreen },
  Servers: { screen: screens.ServersScreen },
};
