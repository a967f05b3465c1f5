import { Animated, StyleSheet, View } from 'react-native';
import type { Image } from '@/api/types/products';
import { networkUrl } from '@/core/fetch';
import { alpha } from '@/core/theme/palette';
import { easeInOutCubic } from '@/platform/animation';
import { CachedImage } from '@/platform/views/CachedImage';
import { COLOR } from '@/ui';
import { urlWithDomain } from '@/ui/htmlText';
import { useFadeIn } from '@/ui/useFadeIn';

/** Out of focus behind the pictures, until the first of them has loaded. */
export const ProductDetailsHeaderBackdrop = ({ path }: { path?: Image['Path'] }) => {
  const opacity = useFadeIn({ duration: 300, delay: 300, easing: easeInOutCubic });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
      {path && (
        <CachedImage
          source={{ uri: networkUrl(urlWithDomain(path)) }}
          blurRadius={12}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({ shade: { backgroundColor: alpha(COLOR.black, 0.6) } });
