import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLUMN, RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { KeyboardScroll } from '@/platform/keyboard';
import { useInsets } from '@/platform/safeArea';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** A translucent panel, for a ground that moves. */
export const AccountPanel = ({ title, children }: { title?: string; children: ReactNode }) => {
  const { colors } = useTheme();
  const { bottom } = useInsets();
  return (
    <KeyboardScroll
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.scroll, { paddingBottom: bottom + SPACE.md }]}
    >
      <View style={[styles.panel, { backgroundColor: alpha(colors.background, 0.94) }]}>
        {title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        {children}
      </View>
    </KeyboardScroll>
  );
};

const styles = StyleSheet.create({
  scroll: { flexGrow: 1, justifyContent: 'center', padding: SPACE.md },
  panel: {
    ...COLUMN,
    paddingHorizontal: 20,
    paddingVertical: SPACE.lg,
    borderRadius: RADIUS.card,
  },
  title: { ...TYPE.title, textTransform: 'capitalize' },
});
