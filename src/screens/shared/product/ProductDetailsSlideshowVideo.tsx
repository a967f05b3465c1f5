import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SIZE } from '@/core/theme/design.tokens';
import { Video, type VideoHandle } from '@/platform/views/Video';
import { COLOR, IconToggle } from '@/ui';

/** A still of the film, which plays on the full screen. */
export const ProductDetailsSlideshowVideo = ({ uri }: { uri: string }) => {
  const video = useRef<VideoHandle>(null);
  const [isPlaying, setPlaying] = useState(false);
  return (
    <View style={styles.page}>
      <Video
        ref={video}
        uri={uri}
        paused={!isPlaying}
        muted={!isPlaying}
        onLoad={() => video.current?.seek(1)}
        onFullScreenEnter={() => {
          video.current?.seek(0);
          setPlaying(true);
        }}
        onFullScreenExit={() => setPlaying(false)}
        style={styles.film}
      />
      <IconToggle
        name="play-arrow"
        aria-label="Play the film"
        color={COLOR.white}
        size={52}
        hitSlop={SIZE.target}
        onPress={() => video.current?.openFullScreen()}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  film: { position: 'absolute', width: '100%', height: '100%' },
});
