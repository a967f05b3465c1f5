import { StyleSheet } from 'react-native';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { clipboard } from '@/platform/clipboard';
import { Ripple, showSuccess, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** A press copies it. */
export const ConfirmationNumber = ({ confirmationId = '' }: { confirmationId?: string }) => {
  const { colors } = useTheme();
  const copy = async () => {
    await clipboard.setText(confirmationId);
    showSuccess(`Confirmation Number ${confirmationId} copied to clipboard!`);
  };
  return (
    <Ripple onPress={() => void copy()} style={[styles.row, { backgroundColor: colors.sand }]}>
      <Text selectable numberOfLines={2} adjustsFontSizeToFit style={styles.number}>
        {`Confirmation Number: ${confirmationId}`}
      </Text>
    </Ripple>
  );
};

const styles = StyleSheet.create({
  // The text takes touches too, so that it can be marked.
  row: { padding: SPACE.md, borderRadius: RADIUS.card, pointerEvents: 'auto' },
  number: { ...TYPE.bar, fontWeight: '700', textAlign: 'center' },
});
