import { StyleSheet } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import type { ProductType } from '@/core/config/productTypes';
import { SPACE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { uppercaseFirst } from '@/core/util/text';
import { Button, COLOR, Icon, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface HomeSliceProps {
  product: { key: ProductType; icon: string; title: string };
  onPress: () => void;
}

/** Leads to one kind of product. */
export const HomeSlice = ({ product: { key, icon, title }, onPress }: HomeSliceProps) => {
  const { colors } = useTheme();
  return (
    <Button
      aria-label={title}
      plain
      color={alpha(colors.surface, 0.95)}
      i13nModel={{
        type: TYPES.LINK,
        category: 'NativeHomePage',
        action: ACTIONS.CLICK,
        label: uppercaseFirst(key.toLowerCase()),
      }}
      onPress={onPress}
      style={styles.slice}
    >
      <Icon name={icon} size={28} color={COLOR.ardenza.colorArdenzaOrange} />
      <Text style={styles.title}>{title}</Text>
      <Icon name="chevron-right" size={28} color={colors.text} />
    </Button>
  );
};

const styles = StyleSheet.create({
  slice: { width: '100%', height: 80, marginVertical: SPACE.sm, paddingHorizontal: SPACE.md },
  title: {
    flex: 1,
    marginLeft: SPACE.md,
    fontSize: 22,
    fontWeight: '400',
    letterSpacing: 0.3,
    textTransform: 'uppercase',
  },
});
