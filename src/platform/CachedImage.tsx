import { Image, type ImageProps } from 'expo-image';

export interface CachedImageProps {
  /** An address, or a picture that comes with the app. */
  source: { uri: string; headers?: Record<string, string> } | number;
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
export const CachedImage = ({ resizeMode = 'cover', accessibilityLabel = '', onLoad, ...rest }: CachedImageProps) => (
  <Image
    {...rest}
    accessibilityLabel={accessibilityLabel}
    contentFit={resizeMode === 'center' ? 'scale-down' : resizeMode}
    cachePolicy="memory-disk"
    onLoad={onLoad && (() => onLoad())}
  />
);
