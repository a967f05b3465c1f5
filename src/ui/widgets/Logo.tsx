import { CachedImage } from '@/platform/CachedImage';

const white: number = require('../../../assets/logo.svg');

/** The brand's name in white, for dark grounds. */
export const Logo = ({ width }: { width: number }) => (
  <CachedImage
    source={white}
    accessibilityLabel="Ardenza"
    resizeMode="contain"
    style={{ width, aspectRatio: 1266 / 226 }}
  />
);
