import { StyleSheet, View } from 'react-native';
import type { ScreenComponent, ScreenProps } from '@/navigation/toolkit';
import { Text } from '@/ui';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';

/** Stands for a screen that is not built yet: its title, and what it was opened with. */
export const placeholder = (title: string): ScreenComponent =>
  function PlaceholderScreen({ navigation }: ScreenProps) {
    return (
      <LayoutStaticHeader
        title={title}
        renderBody={() => (
          <View style={styles.page}>
            {Object.entries(navigation.params).map(([name, value]) => (
              <Text key={name}>{`${name}: ${String(value)}`}</Text>
            ))}
          </View>
        )}
      />
    );
  };

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 12 } });
