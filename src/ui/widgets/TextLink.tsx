import type { TextProps } from 'react-native';
import { useTheme } from '../theme';
import { Text } from './Text';

/** A text to press. */
export const TextLink = ({ style, ...rest }: TextProps) => {
  const { colors } = useTheme();
  return <Text {...rest} style={[{ color: colors.link }, style]} />;
};
