import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { COLOR, LitBox } from '@/ui';

/** A red strip that reaches to the edges of the card around it. No screen uses it yet. */
export const UrgencyBadge = ({ children }: { children?: ReactNode }) => (
  <LitBox color={COLOR.red500} edge={0} style={styles.strip}>
    {children}
  </LitBox>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    marginHorizontal: -4,
    marginTop: 2,
    marginBottom: -4,
    padding: 2,
    borderRadius: 0,
  },
});
