import { Image, type ImageProps, type ImageRef } from 'expo-image';
import { useRetryOnline } from './useRetryOnline';

export interface CachedImageProps {
  /** An address, a picture that comes with the app, or one that `loadPicture` has given. */
  source: { uri: string; headers?: Record<string, string> } | number | ImageRef;
  resizeMode?: 'cover' | 'contain' | 'center';
  priority?: 'low' | 'normal' | 'high';
  blurRadius?: number;
  onLoad?: () => void;
  style?: ImageProps['style'];
  testID?: string;
  /** Without it, screen readers pass the picture over. */
  accessibilityLabel?: string;
}

/** A picture that stays on the device once it has loaded. */
export const CachedImage = ({ resizeMode = 'cover', accessibilityLabel = '', onLoad, ...rest }: CachedImageProps) => {
  const { attempt, fail } = useRetryOnline();
  return (
    <Image
      key={attempt}
      {...rest}
      accessibilityLabel={accessibilityLabel}
      contentFit={resizeMode === 'center' ? 'scale-down' : resizeMode}
      cachePolicy="memory-disk"
      onLoad={onLoad && (() => onLoad())}
      onError={fail}
    />
  );
};

/** For pictures whose own size counts. What `onLoad` could tell on Android is the size of a shrunken copy. */
export const loadPicture = (uri: string): Promise<ImageRef> => Image.loadAsync(uri);
