import { Fragment, isValidElement, type ReactElement, type Ref, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { FEATURES } from '@/core/features/features';
import { featureToggle } from '@/core/features/FeatureToggle';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { counted } from '@/core/util/text';
import { useNavigator } from '@/navigation/toolkit';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { type MenuChoice, showPopupMenu } from '../overlays/popupMenu';
import { IconToggle } from '../pressables/IconToggle';
import { useTheme } from '../theme';
import { LitBox } from '../widgets/LitFill';
import { Text } from '../widgets/Text';
import { iconLabel } from './iconLabel';
import { TITLE_RIGHT } from './sizes';

/** The name of a Material icon, or an element that is rendered as it is. */
type Action = string | ReactElement;

export type RightIcons =
  | Action
  | readonly Action[]
  | { readonly actions?: Action | readonly Action[]; readonly menu?: { icon?: string; labels: readonly string[] } };

/** Which icon was pressed, with its place, or what became of the menu. */
type RightPress = { action: string; index: number } | ({ action: 'menu' } & MenuChoice);

export interface RightElementProps {
  rightElement?: RightIcons;
  onRightElementPress?: (press: RightPress) => void;
  searchable?: boolean | { icon?: string };
  /** The button that opens the search, while it is closed. */
  searchButton?: Ref<View>;
  isSearchActive: boolean;
  searchValue: string;
  onSearchPress: () => void;
  onSearchClearRequest: () => void;
  cart?: boolean;
  /** Of all icons. */
  size?: number;
  style?: { rightElementContainer?: StyleProp<ViewStyle>; rightElement?: StyleProp<TextStyle> };
  rightElementTestID?: string;
}

/** The icons at the right of the toolbar: the screen's own, the search, the cart, and a menu. */
export const RightElement = ({
  rightElement,
  onRightElementPress,
  searchable = false,
  searchButton,
  isSearchActive,
  searchValue,
  onSearchPress,
  onSearchClearRequest,
  cart = true,
  size,
  style = {},
  rightElementTestID,
}: RightElementProps) => {
  const { toolbar, toolbarSearchActive } = useTheme();
  if (!rightElement && !searchable) return null;

  const { actions, menu } = partsOf(rightElement);
  const active = isSearchActive ? toolbarSearchActive : undefined;
  const { color, ...iconStyle } = StyleSheet.flatten<TextStyle>([
    toolbar.rightElement,
    active?.rightElement,
    style.rightElement,
  ]);
  const look = { size, color: typeof color === 'string' ? color : COLOR.white, iconStyle };

  return (
    <View
      testID={rightElementTestID}
      style={[styles.row, toolbar.rightElementContainer, active?.rightElementContainer, style.rightElementContainer]}
    >
      {isSearchActive && searchable ? (
        searchValue !== '' && <ToolbarIcon {...look} name="clear" onPress={onSearchClearRequest} />
      ) : (
        <>
          {actions.map((action, index) =>
            typeof action === 'string' ? (
              <ToolbarIcon
                {...look}
                key={action}
                name={action}
                onPress={() => onRightElementPress?.({ action, index })}
              />
            ) : (
              <Fragment key={action.key ?? index}>{action}</Fragment>
            ),
          )}
          {searchable && (
            <ToolbarIcon
              {...look}
              ref={searchButton}
              name={(typeof searchable === 'object' && searchable.icon) || 'search'}
              aria-label={iconLabel('search')}
              onPress={onSearchPress}
            />
          )}
        </>
      )}
      {!isSearchActive && cart && <CartButton {...look} />}
      {!isSearchActive && menu && (
        <MenuButton {...look} {...menu} onChoice={(choice) => onRightElementPress?.({ action: 'menu', ...choice })} />
      )}
    </View>
  );
};

const partsOf = (
  given: RightIcons | undefined,
): { actions: readonly Action[]; menu?: { icon?: string; labels: readonly string[] } } => {
  if (!given) return { actions: [] };
  if (isList(given)) return { actions: given };
  if (typeof given === 'string' || isValidElement(given)) return { actions: [given] };
  const { actions, menu } = given as Exclude<RightIcons, Action | readonly Action[]>;
  return { ...partsOf(actions), menu };
};

const isList = (given: RightIcons): given is readonly Action[] => Array.isArray(given);

interface IconLook {
  size?: number;
  color: string;
  iconStyle: TextStyle;
}

const ToolbarIcon = ({
  name,
  'aria-label': label = iconLabel(name),
  ...rest
}: IconLook & { name: string; 'aria-label'?: string; onPress: () => void; ref?: Ref<View> }) => (
  <IconToggle {...rest} name={name} aria-label={label} containerStyle={styles.icon} />
);

const CartButton = featureToggle(FEATURES.NATIVE_CART)(function CartButton(look: IconLook) {
  const { navigate } = useNavigator();
  const count = useSelector((state) => cartItemsSelector(state).length);
  return (
    <View>
      <IconToggle
        {...look}
        name="shopping-cart"
        aria-label={count === 0 ? 'Cart' : `Cart, ${counted(count, 'item')}`}
        containerStyle={styles.icon}
        i13nModel={{ type: TYPES.LINK, category: 'Toolbar', action: ACTIONS.CLICK, label: 'Cart' }}
        onPress={() => navigate('Cart')}
      />
      {count > 0 && (
        <LitBox aria-hidden color={COLOR.ardenza.colorArdenzaOrange} edge={1.5} style={styles.count}>
          <Text style={styles.number}>{count}</Text>
        </LitBox>
      )}
    </View>
  );
});

const MenuButton = ({
  icon = 'more-vert',
  labels,
  onChoice,
  ...look
}: IconLook & { icon?: string; labels: readonly string[]; onChoice: (choice: MenuChoice) => void }) => {
  const anchor = useRef<View>(null);
  return (
    <View ref={anchor} collapsable={false}>
      <ToolbarIcon {...look} name={icon} onPress={() => void showPopupMenu(anchor, labels).then(onChoice)} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 10 },
  icon: { width: TITLE_RIGHT, height: TITLE_RIGHT },
  count: {
    position: 'absolute',
    top: 3,
    left: 26,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    pointerEvents: 'none',
  },
  number: { ...TYPE.caption, fontWeight: '600' },
});
