import { StyleSheet } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Divider, Text } from '@/ui';

/** Heads a part of a bill. */
export const TotalsTitle = ({ children }: { children: string }) => (
  <>
    <Text role="heading" style={styles.title}>
      {children}
    </Text>
    <Divider style={styles.line} />
  </>
);

const styles = StyleSheet.create({
  title: { ...TYPE.row, marginTop: SPACE.sm, fontWeight: '600' },
  line: { marginVertical: SPACE.xs },
});
