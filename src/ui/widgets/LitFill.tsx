import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { RADIUS } from '@/core/theme/design.tokens';
import { COLOR, deep } from '@/core/theme/palette';

interface LitFillProps {
  /** The fill of the box around it. */
  color: string;
  /** How much of the fill shows as a lit edge. */
  edge?: number;
  /** Corners of the box around it. */
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * White words cannot be read on a bright fill. So a box with such a fill gets this as its first child: the fill stays to
 * be seen as an edge, and its deep twin carries the words.
 */
export const LitFill = ({ color, edge = 2, radius = RADIUS.control, style }: LitFillProps) => (
  <View
    style={[
      styles.plate,
      { top: edge, right: edge, bottom: edge, left: edge },
      { backgroundColor: deep(color), borderRadius: Math.max(0, radius - edge) },
      style,
    ]}
  />
);

export const isWhite = (color: string): boolean => ['#fff', '#ffffff', 'white'].includes(color.toLowerCase());

const ash = deep(COLOR.grey300);

/** Whether the words on a fill are white: when they are given so, or else when the fill is a colour or a dark grey. */
export const carriesWhite = (fill: string, words?: unknown): boolean =>
  typeof words === 'string' ? isWhite(words) : fill.startsWith('#') && deep(fill) !== ash;

const styles = StyleSheet.create({
  plate: { position: 'absolute', pointerEvents: 'none' },
});
