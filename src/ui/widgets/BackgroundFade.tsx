import type { ComponentProps } from 'react';
import { alpha } from '@/core/theme/palette';
import { Gradient } from '@/platform/views/Gradient';
import { useTheme } from '../theme';

interface BackgroundFadeProps extends Omit<ComponentProps<typeof Gradient>, 'colors'> {
  colors?: ComponentProps<typeof Gradient>['colors'];
  backgroundColor?: string;
}

/** Lets what lies under it fade into the background. */
export const BackgroundFade = ({ colors, backgroundColor, ...rest }: BackgroundFadeProps) => {
  const theme = useTheme();
  const ground = backgroundColor ?? theme.colors.background;
  return <Gradient {...rest} colors={colors ?? [alpha(ground, 0), alpha(ground, 0.8), ground]} />;
};
