import { StyleSheet } from 'react-native';
import { Button, Surface, Text } from '@/ui';

/** Stands in for the app when it could not be brought up. */
export function StartFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <Surface style={styles.page}>
      <Text style={styles.words}>Ardenza could not start. Please check your connection and try again.</Text>
      <Button title="Try again" onPress={onRetry} />
    </Surface>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: 32, gap: 24 },
  words: { textAlign: 'center' },
});
