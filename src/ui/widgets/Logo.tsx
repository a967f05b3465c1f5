import { CachedImage } from '@/platform/views/CachedImage';

const white: number = require('../../../assets/logo.svg');

interface LogoProps {
  width: number;
  /** What screen readers say, where it stands in place of a title. */
  'aria-label'?: string;
}

/** The brand's name in white, for dark grounds. */
export const Logo = ({ width, 'aria-label': label = 'Ardenza' }: LogoProps) => (
  <CachedImage
    source={white}
    accessibilityLabel={label}
    resizeMode="contain"
    // On small phones it keeps away from the icons beside it.
    style={{ width, maxWidth: '92%', aspectRatio: 1266 / 226 }}
  />
);
