import { lazyScreen } from '@/navigation/lazyScreen';
import { createStack } from '@/navigation/toolkit';
import { Favorites } from '@/screens/account/favorites/Favorites';
import { ProductDetails as Details } from '@/screens/product/ProductDetails';
import { Billing as Checkout } from '@/screens/checkout/Billing';
import { ConfirmationScreen as BookedOrder } from '@/screens/checkout/confirmation/ConfirmationScreen';
import { ProductSearchResults as Results } from '@/screens/search/ProductSearchResults';
import { Cart } from '@/screens/cart/Cart';
import { Home } from '@/screens/home/Home';
import { ProductSearchResultsHotel as Hotels } from '@/screens/search/ProductSearchResultsHotel';
import { Drawer as Menu } from '@/screens/menu/Drawer';
import { placeholder } from '@/screens/Placeholder';
import { SkuSelection as Tickets } from '@/screens/tickets/SkuSelection';
import { SeatSelectionConfirmation as SeatConfirmation } from '@/screens/tickets/SeatSelectionConfirmation';
import { DefaultScreen as ModalPage } from '@/ui/layouts/DefaultScreen';

// For the screens that are not built yet. Each entry moves into the file of its screen.
declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    LoginModal: { loginFromBilling?: boolean };
    BillingLogin: { loginFromBilling?: boolean };
  }
}

/**
 * Every screen that the navigators show, under its final name. Real ones are `lazyScreen(() => CartScreen)`, so that their
 * modules run when they are first opened.
 */
export const HomeScreen = lazyScreen(() => Home);
export const DefaultScreen = lazyScreen(() => ModalPage);
export const Drawer = lazyScreen(() => Menu);
export const ProductSearchResults = lazyScreen(() => Results);
export const ProductSearchResultsHotel = lazyScreen(() => Hotels);
export const ProductDetails = lazyScreen(() => Details);
export const SkuSelection = lazyScreen(() => Tickets);
/** The tickets of a show lead to its seats. */
export const SeatSelection = SkuSelection;
export const SeatSelectionConfirmation = lazyScreen(() => SeatConfirmation);
export const CartScreen = lazyScreen(() => Cart);
export const Billing = lazyScreen(() => Checkout);
export const ConfirmationScreen = lazyScreen(() => BookedOrder);
export const LoginScreen = placeholder('Sign in');
export const RegisterScreen = placeholder('Create account');
export const AccountScreen = placeholder('Account');
export const OrdersScreen = placeholder('Orders');
export const OrderDetailsScreen = placeholder('Order details');
export const ContactScreen = placeholder('Contact');
export const FavoritesScreen = lazyScreen(() => Favorites);
export const ServersScreen = placeholder('Servers');
export const PrivacyPolicyScreen = placeholder('Privacy policy');
export const TermsOfServiceScreen = placeholder('Terms of service');
export const CovidTermsScreen = placeholder('COVID-19 terms');
export const ForgotPasswordScreen = placeholder('Forgotten password');
export const ResetPasswordScreen = ForgotPasswordScreen;

/** Sign-in and orders: a stack of its own, in a tab, over the whole app and in the checkout. */
export const LoginOrdersStack = createStack(
  { Tabs: { screen: LoginScreen }, Orders: { screen: OrdersScreen } },
  { initialRoute: 'Tabs' },
);
