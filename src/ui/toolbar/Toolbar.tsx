import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { fontFace, MOTION, SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha, COLOR } from '@/core/theme/palette';
import { onBackPress } from '@/platform/backButton';
import { moveFocus } from '@/platform/focus';
import { IconToggle } from '../pressables/IconToggle';
import { useTheme } from '../theme';
import { useFollowing } from '../useFollowing';
import { iconLabel } from './iconLabel';
import { RightElement, type RightElementProps } from './RightElement';
import { TITLE_LEFT } from './sizes';

/** What the search needs: settings of its text field, and whom to tell. */
export interface ToolbarSearch extends Omit<TextInputProps, 'value' | 'style'> {
  /** In place of the magnifying glass. */
  icon?: string;
  onSearchPressed?: () => void;
  /** The shopper has had enough of the search: by the arrow, or by the phone's back button. */
  onSearchCloseRequested?: () => void;
}

export interface ToolbarHandle {
  /** Puts the cursor into the open search. */
  onSearchOpenRequested(): void;
}

export interface ToolbarProps extends Pick<
  RightElementProps,
  'rightElement' | 'onRightElementPress' | 'cart' | 'size' | 'rightElementTestID'
> {
  /** The name of a Material icon. */
  leftElement?: string;
  onLeftElementPress?: () => void;
  centerElement?: ReactNode;
  /** A press on the middle. */
  onPress?: () => void;
  searchable?: false | ToolbarSearch;
  /** Whoever renders the toolbar opens and closes its search. */
  isSearchActive?: boolean;
  style?: RightElementProps['style'] & {
    container?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
    leftElement?: StyleProp<TextStyle>;
    leftElementContainer?: StyleProp<ViewStyle>;
  };
  ref?: Ref<ToolbarHandle>;
}

/** A dark bar with white icons and a title, which a text field takes the place of while the search is open. */
export const Toolbar = ({
  leftElement,
  onLeftElementPress,
  centerElement,
  onPress,
  searchable = false,
  isSearchActive = false,
  style = {},
  ref,
  ...right
}: ToolbarProps) => {
  const { colors, toolbar } = useTheme();
  const { icon, onSearchPressed, onSearchCloseRequested, onChangeText, ...field }: ToolbarSearch = searchable || {};
  const isOpen = isSearchActive && searchable !== false;
  const opened = useFollowing(isOpen, MOTION.press.duration, MOTION.press.easing);
  const input = useRef<TextInput>(null);
  const [text, setText] = useState('');
  // Each search begins with an empty field.
  if (!isOpen && text !== '') setText('');

  useImperativeHandle(ref, () => ({ onSearchOpenRequested: () => input.current?.focus() }), []);

  const searchButton = useRef<View>(null);
  const wasLeft = useRef(false);
  const leave = useEffectEvent(() => {
    wasLeft.current = true;
    onSearchCloseRequested?.();
    return true;
  });
  useEffect(() => {
    if (isOpen) return onBackPress(() => leave());
    // The field is gone, and the focus with it.
    if (wasLeft.current) moveFocus(searchButton.current);
    wasLeft.current = false;
    return undefined;
  }, [isOpen]);

  const change = (next: string) => {
    setText(next);
    onChangeText?.(next);
  };

  const { color: leftColor = COLOR.white, ...leftStyle } = StyleSheet.flatten(style.leftElement) ?? {};
  const leftIcon = isOpen ? 'arrow-back' : leftElement;
  return (
    <Animated.View style={[{ backgroundColor: colors.night }, toolbar.container, style.container]}>
      {leftIcon ? (
        <View style={[styles.left, toolbar.leftElementContainer, style.leftElementContainer]}>
          <IconToggle
            key={leftIcon}
            name={leftIcon}
            aria-label={isOpen ? 'Close the search' : iconLabel(leftIcon)}
            color={String(leftColor)}
            onPress={isOpen ? onSearchCloseRequested : onLeftElementPress}
            containerStyle={styles.leftIcon}
            iconStyle={leftStyle}
          />
        </View>
      ) : (
        <View style={styles.edge} />
      )}
      <View style={[styles.center, toolbar.centerElementContainer]}>
        {centerElement && (
          <Animated.View
            aria-hidden={isOpen}
            style={[
              isOpen && styles.untouchable,
              { opacity: opened.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }) },
            ]}
          >
            <Pressable
              role="heading"
              tabIndex={-1}
              onPress={onPress}
              style={[styles.title, { outlineColor: String(leftColor) }]}
            >
              {centerElement}
            </Pressable>
          </Animated.View>
        )}
        {isOpen && (
          <Animated.View style={[StyleSheet.absoluteFill, { opacity: opened }]}>
            <TextInput
              ref={input}
              allowFontScaling={false}
              keyboardAppearance="dark"
              returnKeyType="search"
              autoCorrect={false}
              cursorColor={colors.primary}
              selectionColor={colors.primary}
              placeholderTextColor={alpha(COLOR.white, 0.7)}
              aria-label={field.placeholder}
              {...field}
              value={text}
              onChangeText={change}
              style={styles.field}
            />
          </Animated.View>
        )}
      </View>
      <RightElement
        {...right}
        searchable={searchable !== false && { icon }}
        searchButton={searchButton}
        isSearchActive={isOpen}
        searchValue={text}
        onSearchPress={() => onSearchPressed?.()}
        onSearchClearRequest={() => {
          change('');
          input.current?.focus();
        }}
        style={style}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  left: { width: TITLE_LEFT, alignItems: 'center' },
  leftIcon: { width: 44, height: 44 },
  edge: { width: SPACE.lg },
  center: { flex: 1, height: '100%', justifyContent: 'center', pointerEvents: 'box-none' },
  untouchable: { pointerEvents: 'none' },
  title: { height: '100%', alignItems: 'flex-start', justifyContent: 'center', marginRight: SPACE.xs },
  field: {
    ...TYPE.bar,
    fontFamily: fontFace(),
    lineHeight: undefined,
    flex: 1,
    padding: 0,
    color: COLOR.white,
    // The cursor shows the focus.
    outlineStyle: 'solid',
    outlineColor: 'transparent',
  },
});
