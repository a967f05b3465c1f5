import { View, type ViewProps } from 'react-native';
import type { Elevation } from '@/core/theme/app.theme';
import { useTheme } from '../theme';

interface SurfaceProps extends ViewProps {
  /** Lifts it off the page: a shadow, and in the dark theme a hairline. */
  elevation?: Elevation;
}

/** The ground of pages, bars and sheets. */
export const Surface = ({ elevation, style, ...rest }: SurfaceProps) => {
  const theme = useTheme();
  return (
    <View
      {...rest}
      style={[{ backgroundColor: theme.colors.surface }, elevation && theme.elevation[elevation], style]}
    />
  );
};
