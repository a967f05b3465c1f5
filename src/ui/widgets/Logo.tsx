import { CachedImage } from '@/platform/CachedImage';

const white: number = require('../../../assets/logo.svg');

/** The brand's name in white, for dark grounds. */
export const Logo = ({ width }: { width: number }) => (
  <CachedImage
    source={white}
    accessibilityLabel="Ardenza"
    resizeMode="contain"
    // On small phones it keeps away from the icons beside it.
    style={{ width, maxWidth: '92%', aspectRatio: 1266 / 226 }}
  />
);
