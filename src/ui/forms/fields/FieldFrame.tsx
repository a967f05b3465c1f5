import { type ReactNode, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { fontFace, MOTION, RADIUS, SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { useTheme } from '../../theme';
import { useAnnounced } from '../../useAnnounced';
import { useFollowing } from '../../useFollowing';
import { Spinner } from '../../widgets/Spinner';
import { Text } from '../../widgets/Text';

interface FieldFrameProps {
  label?: string;
  labelSize?: number;
  /** How far from the right edge a label in the field ends. */
  labelInset?: number;
  /** On the outline; else it stands where the entry will be. */
  isLabelRaised: boolean;
  isFocused: boolean;
  disabled?: boolean;
  busy?: boolean;
  errorText: string;
  /** The id of the text that tells what is wrong, for the description of the input. */
  errorId: string;
  height?: number;
  /** Stands beside the input, at its right end. */
  end?: ReactNode;
  style?: StyleProp<ViewStyle>;
  errorStyle?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** The outlined box around an input, with its label, and under it what is wrong. */
export const FieldFrame = ({
  label,
  labelSize = 12,
  labelInset = 13,
  isLabelRaised,
  isFocused,
  disabled = false,
  busy = false,
  errorText,
  errorId,
  height = SIZE.field,
  end,
  style = styles.field,
  errorStyle = styles.error,
  children,
}: FieldFrameProps) => {
  const { colors, dark } = useTheme();
  const [endWidth, setEndWidth] = useState(0);
  const raised = useFollowing(isLabelRaised, prefersReducedMotion() ? 0 : MOTION.press.duration, MOTION.press.easing);
  const isWrong = errorText !== '';
  const focusColor = dark ? colors.primary : colors.emberWord;
  const borderColor = isWrong ? colors.errorWord : isFocused ? focusColor : disabled ? colors.line : colors.text;
  const line = isFocused ? 2 : 1;
  const edge = { borderColor, borderTopWidth: line, borderBottomWidth: line };
  const labelColor = isWrong ? colors.errorWord : isFocused ? colors.emberWord : colors.quiet;
  const shrunk = labelSize / ENTRY_SIZE;
  const travel = (rest: number, up: number) => raised.interpolate({ inputRange: [0, 1], outputRange: [rest, up] });

  useAnnounced(errorText);

  return (
    <View style={style}>
      <View style={[styles.box, { height, backgroundColor: disabled ? colors.sand : colors.background }]}>
        <View style={styles.content}>
          <View style={styles.input}>{children}</View>
          {(busy || end) && (
            <View style={styles.end} onLayout={({ nativeEvent }) => setEndWidth(nativeEvent.layout.width)}>
              {busy && <Spinner size={20} />}
              {end}
            </View>
          )}
        </View>
        <View aria-hidden style={styles.outline}>
          <View style={[styles.start, edge, { borderLeftWidth: line }]} />
          {label !== undefined && (
            // As wide as the raised label, for which it leaves the outline open.
            <View style={[styles.gap, edge, isLabelRaised && { borderTopWidth: 0 }]}>
              <Text numberOfLines={1} style={[styles.measure, { fontSize: labelSize }]}>
                {label}
              </Text>
            </View>
          )}
          <View style={[styles.rest, edge, { borderRightWidth: line }]} />
        </View>
        {label !== undefined && (
          <Animated.View
            aria-hidden
            style={[
              styles.label,
              isLabelRaised
                ? { width: `${LONGEST_LABEL / shrunk}%`, paddingRight: BESIDE_LABEL / shrunk }
                : { right: labelInset + (busy || end ? endWidth : 0) },
              { transform: [{ translateY: travel(0, -height / 2) }, { scale: travel(1, shrunk) }] },
            ]}
          >
            <Text
              numberOfLines={isLabelRaised ? 1 : 2}
              style={[styles.resting, isLabelRaised && styles.raised, { color: labelColor }]}
            >
              {label}
            </Text>
          </Animated.View>
        )}
      </View>
      {isWrong && (
        <Text id={errorId} role="status" style={[{ color: colors.errorWord }, errorStyle]}>
          {errorText}
        </Text>
      )}
    </View>
  );
};

const ENTRY_SIZE = TYPE.entry.fontSize ?? 16;

/** The start of the outline, and the space around the label in its gap. */
const START = 9;
const BESIDE_LABEL = START + 2 * SPACE.xs;
/** In percent of the field's width. A longer one is cut, and the outline closes behind it. */
const LONGEST_LABEL = 92;

const styles = StyleSheet.create({
  field: { marginVertical: 10 },
  box: { marginTop: 5, justifyContent: 'center', borderRadius: RADIUS.control },
  outline: { ...StyleSheet.absoluteFill, flexDirection: 'row', pointerEvents: 'none' },
  content: { flex: 1, flexDirection: 'row' },
  input: { flex: 1, justifyContent: 'center' },
  end: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, paddingRight: SPACE.md },
  start: {
    width: START,
    borderTopLeftRadius: RADIUS.control,
    borderBottomLeftRadius: RADIUS.control,
  },
  gap: { flexShrink: 1, paddingHorizontal: SPACE.xs },
  rest: {
    flexGrow: 1,
    minWidth: `${100 - LONGEST_LABEL}%`,
    borderTopRightRadius: RADIUS.control,
    borderBottomRightRadius: RADIUS.control,
  },
  measure: { fontFamily: fontFace(500), opacity: 0 },
  label: { position: 'absolute', left: 13, transformOrigin: 'left center', pointerEvents: 'none' },
  resting: { ...TYPE.entry, lineHeight: 20 },
  raised: { fontFamily: fontFace(500) },
  // One line fits between two fields, so that nothing moves when it appears.
  error: { ...TYPE.caption, marginTop: 1, marginBottom: -17, marginLeft: 10 },
});
