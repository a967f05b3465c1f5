import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { StatusBarStyle } from '@/platform/statusBar';
import type { RightIcons } from '../toolbar/RightElement';

interface ScreenOptions {
  readonly title?: ReactNode;
  readonly headerRight?: RightIcons;
  readonly headerStyle?: StyleProp<ViewStyle>;
  readonly headerTitleStyle?: StyleProp<TextStyle>;
  readonly barStyle?: StatusBarStyle;
}

/** What a navigator hands to a header that it renders itself. Those of this app leave the header to each screen. */
export interface SceneProps<Scene extends { route: { routeName: string } } = { route: { routeName: string } }> {
  scene?: Scene;
  getScreenDetails?: (scene: Scene) => { options?: ScreenOptions };
  router?: { getComponentForRouteName: (routeName: string) => { navigationOptions?: ScreenOptions } };
}

/** The options of the open screen, and those that its component declares. */
export const sceneOptions = ({
  scene,
  getScreenDetails,
  router,
}: SceneProps): { options: ScreenOptions; declared: ScreenOptions } => ({
  options: (scene && getScreenDetails?.(scene).options) ?? {},
  declared: (scene && router?.getComponentForRouteName(scene.route.routeName).navigationOptions) ?? {},
});
