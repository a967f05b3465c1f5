import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { networkUrl } from '@/core/fetch';
import { homeFilmUrl, homePictureUrl } from '@/core/settings';
import { useIsInFront } from '@/navigation/toolkit';
import { easeInOutCubic } from '@/platform/animation';
import { onAppState } from '@/platform/appState';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { Video } from '@/platform/views/Video';
import { AsyncImage } from './AsyncImage';
import { runAfterInteractions } from './interactions';
import { useTheme } from './theme';
import { useFollowing } from './useFollowing';

/**
 * The city at night, behind the whole of a screen. It fades in once its film has loaded, and moves while somebody looks
 * at it. With "reduce motion" it is a picture.
 */
export const BackgroundVideo = () => {
  const { colors } = useTheme();
  const isInFront = useIsInFront();
  const [isAppInFront, setAppInFront] = useState(true);
  const [isScreenReady, setScreenReady] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  // Read at each rendering: the first screen can stand before the phone has told it.
  const opacity = useFollowing(isLoaded || prefersReducedMotion(), 300, easeInOutCubic);

  useEffect(() => onAppState((phase) => setAppInFront(phase !== 'background')), []);
  // The player starts after the screen stands. Under another one, such as that of a link, the film would load for nobody.
  useEffect(() => (isInFront ? runAfterInteractions(() => setScreenReady(true)) : undefined), [isInFront]);

  return (
    <View style={[styles.cover, { backgroundColor: colors.night }]}>
      {isScreenReady && (
        <Animated.View style={[styles.cover, { opacity }]}>
          <AsyncImage source={{ uri: homePictureUrl }} style={styles.cover} />
          {!prefersReducedMotion() && (
            <Video
              uri={networkUrl(homeFilmUrl)}
              muted
              repeat
              resizeMode="cover"
              paused={!isInFront || !isAppInFront}
              onLoad={() => setLoaded(true)}
              style={[styles.cover, styles.film]}
            />
          )}
          <View style={[styles.cover, styles.tint]} />
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  // In a browser it would be as high as the film's own picture, and the page could be scrolled.
  film: { width: '100%', height: '100%' },
  tint: { backgroundColor: 'rgba(0, 0, 0, 0.15)' },
});
