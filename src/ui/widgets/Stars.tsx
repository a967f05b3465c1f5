import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { glyphs } from '@/platform/icons';
import { useTheme } from '../theme';

interface StarsProps {
  /** Of 5. Without a number there is nothing to show, the children included. */
  rating?: number | string | null;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** Stand under the stars. */
  children?: ReactNode;
}

/** A rating as whole stars, and half a one for any fraction. */
export const Stars = ({ rating, size = 16, color, style, children }: StarsProps) => {
  const { colors } = useTheme();
  const value = rating === '' || rating === null ? NaN : Number(rating);
  if (!(value >= 0)) return null;
  const whole = Math.floor(value);
  const stars = STAR.repeat(whole) + (value > whole ? HALF_STAR : '');
  const Glyph = glyphs.MATERIAL;
  // One text: lists show hundreds of stars.
  const row = stars && (
    <Glyph
      role="img"
      aria-label={`${value} of 5 stars`}
      name={whole > 0 ? 'star' : 'star-half'}
      size={size}
      color={color ?? colors.text}
      style={[styles.stars, !children && style]}
    >
      {stars.slice(1)}
    </Glyph>
  );
  if (!children) return row || null;
  return (
    <View style={style}>
      {row}
      {children}
    </View>
  );
};

/** The characters of "star" and "star-half" in the font of the Material icons. */
const STAR = '\ue838';
const HALF_STAR = '\ue839';

const styles = StyleSheet.create({ stars: { alignSelf: 'flex-start' } });
