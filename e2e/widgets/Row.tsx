import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Text } from '@/ui';

/** Some states of a widget beside each other, under a word that tells what they are. */
export const Row = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.box}>
    <Text style={TYPE.caption}>{title}</Text>
    <View style={styles.row}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  box: { gap: SPACE.xs },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.sm },
});
