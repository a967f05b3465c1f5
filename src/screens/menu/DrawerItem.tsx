import { StyleSheet } from 'react-native';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { Icon, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface DrawerItemProps {
  title: string;
  icon: string;
  onPress: () => void;
}

/** A row of the menu. */
export const DrawerItem = ({ title, icon, onPress }: DrawerItemProps) => {
  const { colors } = useTheme();
  return (
    <Ripple onPress={onPress} style={[styles.row, { borderBottomColor: colors.hairline }]}>
      <Icon name={icon} size={22} color={colors.text} />
      <Text style={styles.title}>{title}</Text>
      <Icon name="chevron-right" size={28} color={colors.quiet} />
    </Ripple>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: SIZE.row,
    paddingLeft: SPACE.lg,
    gap: SPACE.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  title: { ...TYPE.body, flex: 1, fontWeight: '500' },
});
