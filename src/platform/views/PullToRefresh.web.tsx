import type { ReactNode } from 'react';
import { Pressable, type RefreshControlProps, StyleSheet, Text, View } from 'react-native';

/** No browser pulls a list, so a small button stands over its foot. The list hands itself in as `children`. */
export const PullToRefresh = ({
  refreshing,
  onRefresh,
  style,
  children,
}: RefreshControlProps & { children?: ReactNode }) => (
  <View style={style}>
    {children}
    <Pressable role="button" aria-label="Refresh" aria-busy={refreshing} onPress={onRefresh} style={styles.button}>
      <Text style={styles.sign}>⟳</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(33, 33, 33, 0.6)',
  },
  sign: { fontSize: 18, lineHeight: 22, color: 'white' },
});
