import { type ReactNode, useLayoutEffect } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { easeInOutCubic } from '@/platform/animation';
import { dismissKeyboard } from '@/platform/keyboard';
import { useChangeUnderFinger } from '@/platform/patience';
import { unreachable } from '@/platform/unreachable';
import { useFocusReturn } from '@/platform/useFocusReturn';
import { useTheme } from '../theme';
import { useAnnounced } from '../useAnnounced';
import { useElapsed, useLingering } from '../useElapsed';
import { useFollowing } from '../useFollowing';
import { Spinner } from './Spinner';
import { Text } from './Text';

interface IndicatorProps {
  shouldDisplay?: boolean;
  /** Dims what lies under it, and lies above its siblings. */
  fullScreen?: boolean;
  size?: number;
  loadingText?: string;
  /** Without the text that shows when it takes long. */
  hideText?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** What it covers. Without children it covers its parent, and keeps only fingers from it. */
  children?: ReactNode;
}

/**
 * Covers something while work is under way. Give it that as its children where a second press would do harm: then the
 * return key and screen readers don't reach them either.
 */
export const Indicator = ({
  shouldDisplay = false,
  fullScreen = false,
  size = 50,
  loadingText = 'Still loading... Getting the best deals for you!',
  hideText = true,
  containerStyle,
  wrapperStyle,
  children,
}: IndicatorProps) => {
  const { colors } = useTheme();
  const opacity = useFollowing(shouldDisplay, 500, easeInOutCubic);
  // Most indicators wait a long time for their turn: no spinner turns in them meanwhile.
  const isRendered = useLingering(500, shouldDisplay);
  const takesLong = useElapsed(10_000, shouldDisplay && !hideText);
  const textOpacity = useFollowing(takesLong, 500, easeInOutCubic);

  const covers = shouldDisplay && children !== undefined;
  useFocusReturn(covers);
  useChangeUnderFinger(covers);
  // A phone's screen reader finds nothing else on the screen meanwhile, and would fall silent.
  const isTold = useElapsed(1000, covers && fullScreen);
  useAnnounced(isTold ? 'Loading' : undefined);
  // Under one of the whole screen nobody types on.
  useLayoutEffect(() => {
    if (covers && fullScreen) dismissKeyboard();
  }, [covers, fullScreen]);

  const layer = (
    <Animated.View
      aria-hidden={!shouldDisplay}
      style={[
        styles.layer,
        { opacity, pointerEvents: shouldDisplay ? 'auto' : 'none' },
        isRendered && fullScreen && styles.fullScreen,
        containerStyle,
      ]}
    >
      <View style={[styles.middle, wrapperStyle]}>
        {isRendered && (
          <View accessible style={fullScreen && [styles.plate, { backgroundColor: colors.night }]}>
            <Spinner size={size} style={styles.spinner} />
            {takesLong && (
              <Animated.View style={{ opacity: textOpacity }}>
                <Text aria-live="polite" style={[styles.text, { color: fullScreen ? COLOR.white : colors.text }]}>
                  {loadingText}
                </Text>
              </Animated.View>
            )}
          </View>
        )}
      </View>
    </Animated.View>
  );
  if (children === undefined) return layer;
  return (
    <View style={styles.box}>
      {/* Never flattened away: what is in it would be put into other views each time that it is covered. */}
      <View collapsable={false} style={styles.box} {...(shouldDisplay && unreachable)}>
        {children}
      </View>
      {layer}
    </View>
  );
};

const styles = StyleSheet.create({
  // As high as its children, or as the room that a page gives it.
  box: { flexGrow: 1, flexShrink: 1 },
  layer: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  fullScreen: { backgroundColor: 'rgba(0, 0, 0, 0.5)', zIndex: 10001 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  plate: { maxWidth: 320, padding: SPACE.lg, borderRadius: RADIUS.card },
  spinner: { alignSelf: 'center' },
  text: { ...TYPE.body, marginTop: SPACE.lg, textAlign: 'center' },
});
