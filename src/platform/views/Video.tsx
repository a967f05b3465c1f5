import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { os } from '../os';
import { useRetryOnline } from './useRetryOnline';

export interface VideoHandle {
  seek(seconds: number): void;
  openFullScreen(): void;
}

interface VideoProps {
  uri: string;
  paused?: boolean;
  muted?: boolean;
  repeat?: boolean;
  resizeMode?: 'cover' | 'contain';
  /** Runs once, when the film can be played. */
  onLoad?: () => void;
  onFullScreenEnter?: () => void;
  onFullScreenExit?: () => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoHandle>;
}

/** A film without controls of its own. Outside its full screen, it plays and pauses by its property alone. */
export const Video = (props: VideoProps) => {
  const { attempt, fail } = useRetryOnline();
  return <Player key={attempt} {...props} onError={fail} />;
};

const Player = ({
  uri,
  paused = false,
  muted = false,
  repeat = false,
  resizeMode = 'contain',
  onLoad,
  onError,
  onFullScreenEnter,
  onFullScreenExit,
  style,
  ref,
}: VideoProps & { onError: () => void }) => {
  const view = useRef<VideoView>(null);
  // Android's player loads a film anew for each repetition, unless the phone keeps it.
  const player = useVideoPlayer({ uri, useCaching: repeat && os === 'android' });
  const [isLoaded, setLoaded] = useState(false);

  const tellFailed = useEffectEvent(() => onError());
  useEffect(() => {
    const listener = player.addListener('statusChange', ({ status }) => {
      if (status === 'readyToPlay') setLoaded(true);
      if (status === 'error') tellFailed();
    });
    return () => listener.remove();
  }, [player]);

  const tellLoaded = useEffectEvent(() => onLoad?.());
  useEffect(() => {
    if (isLoaded) tellLoaded();
  }, [isLoaded]);

  useEffect(() => {
    set(player, { muted, loop: repeat });
    // A browser throws when it is told to play what it cannot load.
    if (!isLoaded) return;
    if (paused) player.pause();
    else player.play();
  }, [player, isLoaded, paused, muted, repeat]);

  useImperativeHandle(
    ref,
    () => ({
      seek: (currentTime) => set(player, { currentTime }),
      openFullScreen: () => void view.current?.enterFullscreen().catch(() => undefined),
    }),
    [player],
  );

  return (
    <VideoView
      ref={view}
      player={player}
      contentFit={resizeMode}
      nativeControls={false}
      surfaceType="surfaceView"
      onFullscreenEnter={onFullScreenEnter}
      onFullscreenExit={onFullScreenExit}
      style={style}
    />
  );
};

/** The player takes its settings by assignment. */
const set = (player: VideoPlayer, values: Partial<VideoPlayer>) => void Object.assign(player, values);
