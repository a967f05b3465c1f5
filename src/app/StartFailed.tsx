import { StyleSheet } from 'react-native';
import { FailedPage, Surface } from '@/ui';

/** Stands in for the app when it could not be brought up. */
export function StartFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <Surface style={styles.page}>
      <FailedPage
        title="Ardenza could not start."
        text="Please check your connection and try again."
        onRetry={onRetry}
      />
    </Surface>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
