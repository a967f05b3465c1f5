import { useContext, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { RADIUS, SIZE } from '@/core/theme/design.tokens';
import { alpha, COLOR, isWhite } from '@/core/theme/palette';
import { ContentColor } from '../contentColor';
import { useTheme } from '../theme';
import { Icon } from '../widgets/Icon';
import { Ripple, type RippleProps } from './Ripple';
import { useTouch } from './useTouch';

interface IconToggleProps extends Omit<RippleProps, 'style' | 'children'> {
  /** The glyph. */
  name: string;
  /** What a press does, for those who don't see the glyph. */
  'aria-label': string;
  iconType?: string;
  /** By default that of the words on the same ground; white on the grounds of the theme. */
  color?: string;
  disabledColor?: string;
  size?: number;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

/** An icon to press. */
export const IconToggle = ({
  name,
  iconType,
  color: given,
  disabledColor,
  size = 24,
  containerStyle,
  iconStyle,
  onPressIn,
  onPressOut,
  disabled = false,
  ...rest
}: IconToggleProps) => {
  const { colors } = useTheme();
  const onGround = useContext(ContentColor) ?? COLOR.white;
  const color = given ?? onGround;
  const off = disabledColor ?? alpha(isWhite(color) ? color : colors.disabled, 0.5);
  const [touch, touchHandlers] = useTouch(280, { onPressIn, onPressOut });
  // Lists have one in each row, and hardly any is ever touched: until then nothing is animated.
  const [wasTouched, setTouched] = useState(false);
  const side = size * 1.5;
  return (
    <Ripple
      rippleCentered
      rippleSize={350}
      rippleContainerBorderRadius={100}
      rippleColor={alpha(color, 0.8)}
      shadeColor={alpha(color, 0.8)}
      // White icons stand on dark grounds in both themes.
      focusColor={isWhite(color) ? color : undefined}
      hitSlop={Math.max(0, (SIZE.target - side) / 2)}
      {...rest}
      disabled={disabled}
      {...touchHandlers}
      onPressIn={(event) => {
        setTouched(true);
        touchHandlers.onPressIn(event);
      }}
      style={[styles.area, { width: side, height: side }, containerStyle]}
    >
      <Animated.View
        style={wasTouched && { opacity: touch.interpolate({ inputRange: [0, 1], outputRange: [1, 0.4] }) }}
      >
        <Icon name={name} iconType={iconType} color={disabled ? off : color} size={size} style={iconStyle} />
      </Animated.View>
    </Ripple>
  );
};

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS.round },
});
