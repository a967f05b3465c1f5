import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { alpha, COLOR } from '@/core/theme/palette';
import { CachedImage, type CachedImageProps } from '@/platform/views/CachedImage';
import { t_azd } from '../brandMark';

interface BlurBackgroundProps {
  source?: CachedImageProps['source'];
  blurAmount?: number;
  style?: StyleProp<ViewStyle>;
}

/** A picture that fills its parent, out of focus and dimmed, for white words to stand on. */
export const BlurBackground = memo(function BlurBackground({
  source = t_azd,
  blurAmount = 3,
  style,
}: BlurBackgroundProps) {
  return (
    <View style={[styles.fill, style]}>
      {/* The blur lets the ground shine through at the edges, so these lie outside. */}
      <CachedImage source={source} blurRadius={blurAmount} style={[styles.picture, { inset: -2 * blurAmount }]} />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  picture: { position: 'absolute' },
  veil: { backgroundColor: alpha(COLOR.grey900, 0.45) },
});
