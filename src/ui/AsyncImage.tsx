import { type ComponentProps, useState } from 'react';
import { Animated, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { networkUrl } from '@/core/fetch';
import { MOTION } from '@/core/theme/design.tokens';
import { timing } from '@/platform/animation';
import { os } from '@/platform/os';
import { CachedImage, type CachedImageProps } from '@/platform/views/CachedImage';
import { t_azd } from './brandMark';
import { urlWithDomain } from './htmlText';
import { useTheme } from './theme';

type AnimatedStyle = ComponentProps<typeof Animated.View>['style'];

interface AsyncImageProps {
  source?: { uri?: string; headers?: Record<string, string> };
  placeholderSource?: CachedImageProps['source'];
  placeholderBlur?: number;
  resizeMode?: CachedImageProps['resizeMode'];
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Moves the placeholder, and on an iPhone the picture with it. */
  customAnimations?: AnimatedStyle;
  /** What the picture shows, where no word beside it says the same. */
  'aria-label'?: string;
}

/** A picture of the services: fades in over the brand mark, which stays where there is none. */
export const AsyncImage = ({
  source,
  placeholderSource = t_azd,
  placeholderBlur = 0,
  resizeMode = 'cover',
  style,
  containerStyle,
  imageStyle,
  customAnimations,
  'aria-label': label,
}: AsyncImageProps) => {
  const { colors } = useTheme();
  const address = urlWithDomain(source?.uri);
  const meaning = label ? ({ accessible: true, role: 'img', 'aria-label': label } as const) : undefined;
  const placeholder = <CachedImage source={placeholderSource} blurRadius={placeholderBlur} style={styles.fill} />;
  return (
    <View {...meaning} style={[styles.box, { backgroundColor: colors.sand }, containerStyle, style]}>
      {customAnimations ? (
        <Animated.View style={[StyleSheet.absoluteFill, customAnimations]}>{placeholder}</Animated.View>
      ) : (
        placeholder
      )}
      {address ? (
        <FadingImage
          key={address}
          source={{ ...source, uri: networkUrl(address) }}
          resizeMode={resizeMode}
          imageStyle={imageStyle}
          movement={os === 'ios' ? customAnimations : undefined}
        />
      ) : null}
    </View>
  );
};

interface FadingImageProps extends Pick<CachedImageProps, 'source' | 'resizeMode'> {
  imageStyle?: StyleProp<ImageStyle>;
  movement?: AnimatedStyle;
}

const FadingImage = ({ source, resizeMode, imageStyle, movement }: FadingImageProps) => {
  const [opacity] = useState(() => new Animated.Value(0));
  const fadeIn = () => timing(opacity, { ...MOTION.fade, toValue: 1 }).start();
  return (
    <Animated.View style={[StyleSheet.absoluteFill, movement, { opacity }]}>
      <CachedImage
        source={source}
        resizeMode={resizeMode}
        priority="low"
        onLoad={fadeIn}
        style={[styles.fill, imageStyle]}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
});
