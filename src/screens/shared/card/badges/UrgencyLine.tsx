import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { COLOR, Icon, Text } from '@/ui';

interface UrgencyLineProps extends ViewProps {
  icon?: string;
  iconSize?: number;
  iconColor?: string;
  textStyle?: StyleProp<TextStyle>;
  children: string;
}

/** Why not to wait, in white words: for dark grounds. */
export const UrgencyLine = ({
  icon,
  iconSize = 18,
  iconColor = COLOR.ardenza.colorArdenzaOrange,
  textStyle,
  style,
  children,
  ...rest
}: UrgencyLineProps) => (
  <View {...rest} style={[styles.line, style]}>
    {icon && <Icon name={icon} size={iconSize} color={iconColor} />}
    <Text style={[styles.words, textStyle]}>{children}</Text>
  </View>
);

/** What a caller can change of a badge. */
export type LookOfLine = Omit<UrgencyLineProps, 'icon' | 'children'>;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1, fontSize: 15, fontWeight: '500', color: COLOR.white, textTransform: 'uppercase' },
});
