import { lazyScreen } from '@/navigation/lazyScreen';
import { Favorites } from '@/screens/account/favorites/Favorites';
import { OrderDetailsScreen as OrderDetails } from '@/screens/account/orderDetails/OrderDetailsScreen';
import { Account } from '@/screens/account/profile/Account';
import { ProductDetails as Details } from '@/screens/product/ProductDetails';
import { Billing as Checkout } from '@/screens/checkout/Billing';
import { ConfirmationScreen as BookedOrder } from '@/screens/checkout/confirmation/ConfirmationScreen';
import { ProductSearchResults as Results } from '@/screens/search/ProductSearchResults';
import { ForgotPassword } from '@/screens/account/forgotPassword/ForgotPassword';
import { Cart } from '@/screens/cart/Cart';
import { Contact } from '@/screens/account/pages/Contact';
import { CovidTermsScreen as CovidTerms, PrivacyPolicy, TermsOfService } from '@/screens/account/pages/SellerPage';
import { Servers } from '@/screens/account/pages/Servers';
import { Home } from '@/screens/home/Home';
import { ProductSearchResultsHotel as Hotels } from '@/screens/search/ProductSearchResultsHotel';
import { Drawer as Menu } from '@/screens/menu/Drawer';
import { SkuSelection as Tickets } from '@/screens/tickets/SkuSelection';
import { SeatSelectionConfirmation as SeatConfirmation } from '@/screens/tickets/SeatSelectionConfirmation';
import { DefaultScreen as ModalPage } from '@/ui/layouts/DefaultScreen';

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
export const AccountScreen = lazyScreen(() => Account);
export const OrderDetailsScreen = lazyScreen(() => OrderDetails);
export const ContactScreen = lazyScreen(() => Contact);
export const FavoritesScreen = lazyScreen(() => Favorites);
export const ServersScreen = lazyScreen(() => Servers);
export const PrivacyPolicyScreen = lazyScreen(() => PrivacyPolicy);
export const TermsOfServiceScreen = lazyScreen(() => TermsOfService);
export const CovidTermsScreen = lazyScreen(() => CovidTerms);
export const ForgotPasswordScreen = lazyScreen(() => ForgotPassword);
export const ResetPasswordScreen = ForgotPasswordScreen;
