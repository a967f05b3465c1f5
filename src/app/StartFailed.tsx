import { StyleSheet } from 'react-native';
import { EmptyPage, MainButton, Surface } from '@/ui';

/** Stands in for the app when it could not be brought up. */
export function StartFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <Surface style={styles.page}>
      <EmptyPage
        icon="error-outline"
        title="Ardenza could not start."
        text="Please check your connection and try again."
      >
        <MainButton title="Try again" onPress={onRetry} />
      </EmptyPage>
    </Surface>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
