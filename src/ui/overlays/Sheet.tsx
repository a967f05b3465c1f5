import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { RADIUS, SIZE, SPACE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { BottomSheet, type BottomSheetHandle, type BottomSheetProps } from '@/platform/views/BottomSheet';
import { removeHTMLEntities } from '../htmlText';
import { Ripple } from '../pressables/Ripple';
import { useTheme } from '../theme';
import { useFollowing } from '../useFollowing';
import { keepBarFree } from './lowestBar';

export type SheetHandle = BottomSheetHandle;
export type SheetProps<Item = unknown> = Omit<BottomSheetProps<Item>, 'style' | 'onMove'>;

/** A bottom sheet in the theme's colours, with the handle that pulls it and, when pressed, closes it. */
export const Sheet = <Item,>({ 'aria-label': label, HeaderComponent, ref, ...rest }: SheetProps<Item>) => {
  const { colors, elevation } = useTheme();
  const { width } = useWindowDimensions();
  const sheet = useRef<BottomSheetHandle>(null);
  const pressedAt = useRef(0);
  const [height, setHeight] = useState(0);

  // With reduced motion it fades in where it stands.
  const presence = useFollowing(height > 0, 180);

  // Messages float above it, not over its buttons.
  useEffect(() => (height > 0 ? keepBarFree(height) : undefined), [height]);

  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close: () => sheet.current?.close() }), []);
  const header = (
    <>
      <Ripple
        aria-label="Close the sheet"
        hitSlop={SPACE.lg}
        onPressIn={({ nativeEvent }) => {
          pressedAt.current = nativeEvent.pageY;
        }}
        onPress={({ nativeEvent }) => {
          // The handle follows the finger, so the end of a pull looks like a press.
          if (!(Math.abs(nativeEvent.pageY - pressedAt.current) > 4)) sheet.current?.close();
        }}
        style={styles.grip}
      >
        <View style={[styles.handle, { backgroundColor: alpha(colors.text, 0.27) }]} />
      </Ripple>
      {HeaderComponent}
    </>
  );
  const beside = Math.max(0, (width - SIZE.column) / 2 - SPACE.lg);
  const style = { ...styles.sheet, ...elevation.sheet, backgroundColor: colors.surface, marginHorizontal: beside };
  return (
    <Animated.View style={[styles.layer, prefersReducedMotion() && { opacity: presence }]}>
      <BottomSheet
        {...rest}
        ref={sheet}
        aria-label={label && removeHTMLEntities(label)}
        HeaderComponent={header}
        onMove={setHeight}
        style={style}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  sheet: { borderTopLeftRadius: RADIUS.sheet, borderTopRightRadius: RADIUS.sheet },
  grip: { alignSelf: 'center', margin: SPACE.xs, padding: SPACE.xs },
  handle: { width: 36, height: 4, borderRadius: RADIUS.round },
});
