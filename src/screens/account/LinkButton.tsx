import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { Button, COLOR, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface LinkButtonProps {
  title: string;
  /** Names the press in reports, where the title does not. */
  label?: string;
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** A press that looks like a link. */
export const LinkButton = ({ title, label = title, onPress, style }: LinkButtonProps) => {
  const { colors } = useTheme();
  const { routeName } = useNavigator();
  return (
    <Button
      color={COLOR.transparent}
      onPress={onPress}
      i13nModel={{ type: TYPES.BUTTON, category: routeName, action: ACTIONS.CLICK, label }}
      style={[styles.link, style]}
    >
      <Text style={[TYPE.body, { color: colors.link }]}>{title}</Text>
    </Button>
  );
};

const styles = StyleSheet.create({ link: { minHeight: SIZE.target, paddingHorizontal: SPACE.xs } });
