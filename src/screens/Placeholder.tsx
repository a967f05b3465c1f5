import { StyleSheet } from 'react-native';
import type { ScreenComponent, ScreenProps } from '@/navigation/toolkit';
import { Button, Surface, Text } from '@/ui';

/** Stands for a screen that is not built yet: its title, and what it was opened with. */
export const placeholder = (title: string): ScreenComponent =>
  function PlaceholderScreen({ navigation }: ScreenProps) {
    return (
      <Surface style={styles.page}>
        <Text accessibilityRole="header">{title}</Text>
        {Object.entries(navigation.params).map(([name, value]) => (
          <Text key={name}>{`${name}: ${String(value)}`}</Text>
        ))}
        <Button title="Back" onPress={navigation.goBack} />
      </Surface>
    );
  };

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 12 } });
