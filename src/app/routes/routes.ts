import type { ReactNode } from 'react';
import { type RouteName, routePaths } from '@/navigation/routePaths';
import type { NavigatorComponent, RouteEntry, ScreenProps } from '@/navigation/toolkit';
import { AccountStackNavigator, RegisterStack } from '@/screens/account/accountStack';
import * as screens from './screens';
import { HomeTabs } from './tabs';

/** A place of the app: where links find it, and what it shows. */
interface ProductRoute<Route extends RouteName> extends RouteEntry {
  readonly path: string;
  readonly screen: NavigatorComponent | ((props: ScreenProps<Route>) => ReactNode);
}

/** The page of another product is another place, though its route has the same name. */
const identity = ({ productId, dateTime }: Readonly<Record<string, unknown>>) =>
  `${String(productId)} ${String(dateTime)}`;

const details = { screen: screens.ProductDetails, identity };
const skuSelection = { screen: screens.SkuSelection, identity };

/** The places that a shopper can reach, in the order in which links are matched against them. */
export const ProductRoutes: { readonly [Name in RouteName]: ProductRoute<Name> } = {
  Home: { path: routePaths.Home, screen: HomeTabs },
  SearchResults: { path: routePaths.SearchResults, screen: screens.ProductSearchResults },
  HotelSearchResults: { path: routePaths.HotelSearchResults, screen: screens.ProductSearchResultsHotel },
  SHOW_SearchResults: { path: routePaths.SHOW_SearchResults, screen: screens.ProductSearchResults },
  TOUR_SearchResults: { path: routePaths.TOUR_SearchResults, screen: screens.ProductSearchResults },
  ATTRACTION_SearchResults: { path: routePaths.ATTRACTION_SearchResults, screen: screens.ProductSearchResults },
  CLUB_SearchResults: { path: routePaths.CLUB_SearchResults, screen: screens.ProductSearchResults },
  RESTAURANT_SearchResults: { path: routePaths.RESTAURANT_SearchResults, screen: screens.ProductSearchResults },
  HOTEL_SearchResults: { path: routePaths.HOTEL_SearchResults, screen: screens.ProductSearchResultsHotel },
  SHOW_Details: { path: routePaths.SHOW_Details, ...details },
  HOTEL_Details: { path: routePaths.HOTEL_Details, ...details },
  ATTRACTION_Details: { path: routePaths.ATTRACTION_Details, ...details },
  TOUR_Details: { path: routePaths.TOUR_Details, ...details },
  CLUB_Details: { path: routePaths.CLUB_Details, ...details },
  RESTAURANT_Details: { path: routePaths.RESTAURANT_Details, ...details },
  SkuSelection: { path: routePaths.SkuSelection, ...skuSelection },
  SHOW_SkuSelection: { path: routePaths.SHOW_SkuSelection, ...skuSelection, gestures: false },
  HOTEL_SkuSelection: { path: routePaths.HOTEL_SkuSelection, ...skuSelection },
  ATTRACTION_SkuSelection: { path: routePaths.ATTRACTION_SkuSelection, ...skuSelection },
  TOUR_SkuSelection: { path: routePaths.TOUR_SkuSelection, ...skuSelection },
  CLUB_SkuSelection: { path: routePaths.CLUB_SkuSelection, ...skuSelection },
  RESTAURANT_SkuSelection: { path: routePaths.RESTAURANT_SkuSelection, ...skuSelection },
  SeatSelection: { path: routePaths.SeatSelection, screen: screens.SeatSelection, identity, gestures: false },
  SeatSelectionConfirm: { path: routePaths.SeatSelectionConfirm, screen: screens.SeatSelectionConfirmation },
  Cart: { path: routePaths.Cart, screen: screens.CartScreen },
  Billing: { path: routePaths.Billing, screen: screens.Billing, gestures: false },
  Confirmation: { path: routePaths.Confirmation, screen: screens.ConfirmationScreen, gestures: false },
  PrivacyPolicy: { path: routePaths.PrivacyPolicy, screen: screens.PrivacyPolicyScreen },
  TermsOfService: { path: routePaths.TermsOfService, screen: screens.TermsOfServiceScreen },
  Covid19Terms: { path: routePaths.Covid19Terms, screen: screens.CovidTermsScreen },
  Contact: { path: routePaths.Contact, screen: screens.ContactScreen },
  Favorites: { path: routePaths.Favorites, screen: screens.FavoritesScreen },
  Login: { path: routePaths.Login, screen: AccountStackNavigator },
  BillingLogin: { path: routePaths.BillingLogin, screen: AccountStackNavigator, presentation: 'modal' },
  Register: { path: routePaths.Register, screen: RegisterStack },
  Account: { path: routePaths.Account, screen: screens.AccountScreen },
  ForgotPassword: { path: routePaths.ForgotPassword, screen: screens.ForgotPasswordScreen },
  ResetPassword: { path: routePaths.ResetPassword, screen: screens.ResetPasswordScreen },
  PaymentOptions: { path: routePaths.PaymentOptions, screen: screens.DefaultScreen },
  Orders: { path: routePaths.Orders, screen: AccountStackNavigator },
  OrderDetails: { path: routePaths.OrderDetails, screen: screens.OrderDetailsScreen },
  Servers: { path: routePaths.Servers, screen: screens.ServersScreen },
};
