import { COLOR } from '@/core/theme/palette';
import { lazyScreen } from '@/navigation/lazyScreen';
import { createContainer, createDrawer, createStack } from '@/navigation/toolkit';
import { AccountStackNavigator } from '@/screens/account/accountStack';
import { Drawer } from '@/screens/menu/Drawer';
import { DefaultScreen } from '@/ui/layouts/DefaultScreen';
import { ProductRoutes } from './routes';

/*
 * Apart from the router: a change to the code runs its file anew with nearly each module that it imports, and navigators
 * that are made anew begin all their screens anew, without what was typed there.
 */

const cardColor = COLOR.grey900;

export const ProductStackNavigator = createStack(ProductRoutes, { initialRoute: 'Home', cardColor });

export const AppRouter = createStack(
  {
    Main: {
      screen: createDrawer(
        { ProductStackNavigator: { screen: ProductStackNavigator } },
        { menu: lazyScreen(() => Drawer), opensOn: 'Home' },
      ),
    },
    Modal: { screen: lazyScreen(() => DefaultScreen), presentation: 'modal' },
    LoginModal: { screen: AccountStackNavigator, presentation: 'modal' },
  },
  { initialRoute: 'Main', cardColor, gestures: false },
);

export const AppContainer = createContainer(AppRouter);
