import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { easeInOutCubic } from '@/platform/animation';
import { useTheme } from '../theme';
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
}

/** Covers its parent while something is under way, and keeps touches from it. */
export const Indicator = ({
  shouldDisplay = false,
  fullScreen = false,
  size = 50,
  loadingText = 'Still loading... Getting the best deals for you!',
  hideText = true,
  containerStyle,
  wrapperStyle,
}: IndicatorProps) => {
  const { colors } = useTheme();
  const opacity = useFollowing(shouldDisplay, 500, easeInOutCubic);
  const hasFaded = useElapsed(500, !shouldDisplay);
  const [wasShown, setShown] = useState(shouldDisplay);
  if (shouldDisplay && !wasShown) setShown(true);
  // Most indicators wait a long time for their turn: no spinner turns in them meanwhile.
  const isRendered = wasShown && !hasFaded;
  const takesLong = useElapsed(10_000, shouldDisplay && !hideText);
  const textOpacity = useFollowing(takesLong, 500, easeInOutCubic);

  return (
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
        {isRendered && <Spinner size={size} />}
        {takesLong && (
          <Animated.View style={{ opacity: textOpacity }}>
            <Text aria-live="polite" style={[styles.text, { color: fullScreen ? COLOR.white : colors.text }]}>
              {loadingText}
            </Text>
          </Animated.View>
        )}
      </View>
    </Animated.View>
  );
};

/** True once the flag has been on for so long without a break. */
const useElapsed = (milliseconds: number, flag: boolean): boolean => {
  const [elapsed, setElapsed] = useState(false);
  useEffect(() => {
    if (!flag) return undefined;
    const timer = setTimeout(() => setElapsed(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setElapsed(false);
    };
  }, [milliseconds, flag]);
  return flag && elapsed;
};

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  fullScreen: { backgroundColor: 'rgba(0, 0, 0, 0.5)', zIndex: 10001 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { ...TYPE.body, marginTop: SPACE.lg, marginHorizontal: SPACE.xl, textAlign: 'center' },
});
