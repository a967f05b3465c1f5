import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { RADIUS } from '@/core/theme/design.tokens';
import { COLOR, deep } from '@/core/theme/palette';
import { ContentColor } from '../contentColor';
import { radiusOf } from '../radiusOf';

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

interface LitBoxProps extends ViewProps, Pick<LitFillProps, 'color' | 'edge'> {
  /** For a banner from side to side, whose edge shows at top and bottom only: `{ left: 0, right: 0 }`. */
  plateStyle?: StyleProp<ViewStyle>;
}

/** A box in a bright colour with white words and icons: the chosen day, a banner, a step. */
export const LitBox = ({ color, edge, plateStyle, style, children, ...rest }: LitBoxProps) => (
  <View {...rest} style={[styles.box, style, { backgroundColor: color }]}>
    <LitFill color={color} edge={edge} radius={radiusOf(style)} style={plateStyle} />
    <ContentColor value={COLOR.white}>{children}</ContentColor>
  </View>
);

const styles = StyleSheet.create({
  plate: { position: 'absolute', pointerEvents: 'none' },
  box: { borderRadius: RADIUS.control },
});
