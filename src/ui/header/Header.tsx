import { type ComponentProps, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { ACTIONS, AnalyticsTracker, LABELS, TYPES } from '@/analytics';
import type { ProductType } from '@/core/config/productTypes';
import { createLogger } from '@/core/logger/logger';
import { TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { NavigationService } from '@/navigation/NavigationService';
import type { NavigateAction } from '@/navigation/navigator.actions';
import { useNavigator } from '@/navigation/toolkit';
import { unreachable } from '@/platform/unreachable';
import { HEADER, STATUS, TITLE_LEFT, TITLE_RIGHT, TOOLBAR } from '../toolbar/sizes';
import { Toolbar, type ToolbarHandle, type ToolbarProps } from '../toolbar/Toolbar';
import { FadeText } from '../widgets/FadeText';
import { sceneOptions, type SceneProps } from './scene';
import { SearchListHeader } from './SearchListHeader';
import { SingleDayHeader } from './SingleDayHeader';
import { type HeaderSearch, useHeaderSearch } from './useHeaderSearch';
import { useStatusBar } from './useStatusBar';

const logger = createLogger('orbel-app-adnz-native.Header');

type AnimatedStyle = Animated.WithAnimatedValue<StyleProp<ViewStyle>>;

export interface HeaderProps extends SceneProps, Pick<ToolbarProps, 'onRightElementPress' | 'cart'> {
  /** Fades when its words change. */
  title?: ReactNode;
  /** Stands in place of the title. */
  centerElement?: ReactNode;
  /** Empty where there is nothing to go back to. */
  leftIcon?: string;
  rightIcons?: ToolbarProps['rightElement'];
  /** False where there is no search; a press on the title then goes back. */
  isSearchable?: boolean;
  searchable?: HeaderSearch;
  /** Names the search, for those who look whether it is open. */
  searchType?: string;
  /** In place of all that the left button does. */
  onLeftElementPress?: () => void;
  /** Where the left button leads, in place of the screen before. */
  handleBack?: NavigateAction;
  /** Runs after the step back; with `preventDefaultBack` instead of it. */
  onBack?: () => void;
  /** The left button does not lead to the screen before. */
  preventDefaultBack?: boolean;
  onToolbarRef?: (toolbar: ToolbarHandle) => void;
  /** The dates of the search under the toolbar. They need the type of the products. */
  enableListHeader?: boolean;
  productType?: ProductType;
  onDateConfirm?: ComponentProps<typeof SearchListHeader>['onConfirm'];
  /** The strip of days under them. */
  useSingleDay?: boolean;
  onDateChange?: ComponentProps<typeof SingleDayHeader>['onDateChange'];
  isFetching?: boolean;
  /** Told how high dates and days are. */
  searchHeaderLayout?: ViewProps['onLayout'];
  style?: StyleProp<ViewStyle>;
  statusbarStyle?: AnimatedStyle;
  toolbarStyle?: AnimatedStyle;
  textStyle?: StyleProp<TextStyle>;
  leftElement?: StyleProp<TextStyle>;
  leftElementContainer?: StyleProp<ViewStyle>;
  /** The content of the screen, which gets all of the room that is left. */
  children?: ReactNode;
}

/**
 * The top of nearly every screen: a strip behind the phone's status bar, and the toolbar. Given the content of the screen,
 * it fills the screen; else it is as high as its bars.
 */
export const Header = Object.assign(
  function Header(props: HeaderProps) {
    const { isSearchable = true, rightIcons, children } = props;
    const { options, declared } = sceneOptions(props);
    const toolbar = useRef<ToolbarHandle>(null);
    const { routeName } = useNavigator();
    const search = useHeaderSearch(props.searchType, props.searchable, toolbar);
    const goBack = useLeftPress(props);
    const leftIcon = props.leftIcon ?? (routeName === MENU_ROUTE ? 'menu' : 'chevron-left');

    const isNarrow = useWindowDimensions().width < 360;

    useStatusBar(declared.barStyle ?? 'light-content');
    const tellToolbar = useEffectEvent(() => toolbar.current && props.onToolbarRef?.(toolbar.current));
    useEffect(() => void tellToolbar(), []);

    const icons = rightIcons ?? options.headerRight;
    const count = Array.isArray(icons) ? icons.length : Number(Boolean(icons));
    useEffect(() => {
      if (count > 3) logger.warn('You may experience style errors with the screen when adding too many icons.');
    }, [count]);
    const given = props.title ?? options.title;
    const title = given && (
      <FadeText title={given} textStyle={[HEADER_STYLES.textStyle, isNarrow && styles.narrowTitle, props.textStyle]} />
    );

    return (
      <View style={[children ? HEADER_STYLES.container : styles.bar, props.style]}>
        <Animated.View style={[HEADER_STYLES.status, props.statusbarStyle]} />
        <Toolbar
          ref={toolbar}
          leftElement={leftIcon}
          onLeftElementPress={goBack}
          centerElement={props.centerElement ?? title}
          onPress={isSearchable ? search.open : leftIcon ? goBack : undefined}
          rightElement={'headerRight' in declared ? declared.headerRight : icons}
          onRightElementPress={props.onRightElementPress}
          cart={props.cart}
          searchable={isSearchable && search.options}
          isSearchActive={search.isOpen}
          style={{
            container: [options.headerStyle, HEADER_STYLES.toolbar, props.toolbarStyle],
            leftElement: props.leftElement,
            leftElementContainer: props.leftElementContainer,
          }}
        />
        {/* They belong to what the open search covers. */}
        <View
          onLayout={props.searchHeaderLayout}
          {...(search.isOpen && unreachable)}
          style={search.isOpen && styles.resting}
        >
          {props.enableListHeader && props.productType && (
            <SearchListHeader productType={props.productType} onConfirm={props.onDateConfirm} />
          )}
          {/* Each search begins with the day that it is for in the middle. */}
          {props.useSingleDay && (
            <SingleDayHeader
              key={String(props.isFetching)}
              onDateChange={props.onDateChange}
              isFetching={props.isFetching}
            />
          )}
        </View>
        {children}
      </View>
    );
  },
  { STATUS, TOOLBAR, HEADER, TITLE_LEFT, TITLE_RIGHT },
);

/** The first screen, whose left button opens the side menu. */
const MENU_ROUTE = 'Home';

const useLeftPress = ({
  onLeftElementPress,
  handleBack,
  onBack,
  preventDefaultBack = false,
}: HeaderProps): (() => void) => {
  const { routeName, openDrawer, goBack } = useNavigator();
  if (onLeftElementPress) return onLeftElementPress;
  if (routeName === MENU_ROUTE)
    return () => {
      AnalyticsTracker.trackEvent({
        type: TYPES.HAMBURGER_MENU,
        category: 'NativeHeader',
        action: ACTIONS.CLICK,
        label: `${LABELS.OPEN}:${TYPES.HAMBURGER_MENU}`,
      });
      openDrawer();
    };
  return () => {
    if (!preventDefaultBack) {
      if (handleBack) NavigationService.dispatch(handleBack);
      else goBack();
    }
    onBack?.();
  };
};

export const HEADER_STYLES = StyleSheet.create({
  container: { flex: 1, width: '100%' },
  // Above the toolbar, which slides away under it in some layouts.
  status: { width: '100%', height: STATUS, backgroundColor: COLOR.grey900, zIndex: 10001 },
  toolbar: { width: '100%', height: TOOLBAR, boxShadow: 'none', borderBottomWidth: 0, zIndex: 10000 },
  textStyle: { ...TYPE.bar, color: COLOR.white },
});

const styles = StyleSheet.create({
  bar: { width: '100%' },
  // "Payment Information" fits beside two icons.
  narrowTitle: { fontSize: 16 },
  resting: { pointerEvents: 'none', filter: 'brightness(0.4)' },
});
