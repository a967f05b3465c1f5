import { StyleSheet } from 'react-native';
import { RADIUS, SIZE, SPACE } from '@/core/theme/design.tokens';
import { useInsets } from '@/platform/safeArea';
import { Button, COLOR, Icon } from '@/ui';
import { useTheme } from '@/ui/theme';

/** The round button over the lower right corner of the page. */
export const ProductDetailsBottomBar = ({ onFabPress }: { onFabPress: () => void }) => {
  const { elevation } = useTheme();
  const { bottom } = useInsets();
  return (
    <Button
      aria-label="Choose dates"
      color={COLOR.ardenza.colorArdenzaOrange}
      onPress={onFabPress}
      style={[styles.button, elevation.floating, { bottom: SPACE.lg + bottom }]}
    >
      <Icon name="calendar-today" />
    </Button>
  );
};

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: SPACE.lg,
    width: SIZE.row,
    height: SIZE.row,
    borderRadius: RADIUS.round,
  },
});
