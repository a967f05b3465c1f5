import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Text, TextLink } from '@/ui';
import { useAnnounced } from '@/ui/useAnnounced';

/** Tells what is missing beside the rest, and loads it again. */
export const RetryLine = ({ text, onRetry }: { text: string; onRetry: () => void }) => {
  useAnnounced(text);
  return (
    <View style={styles.line}>
      <Text aria-live="polite" style={styles.words}>
        {text}
      </Text>
      <TextLink role="button" onPress={onRetry} style={styles.link}>
        Try Again
      </TextLink>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: SPACE.md },
  words: { ...TYPE.small, flexShrink: 1 },
  link: { ...TYPE.button, textTransform: 'none', padding: SPACE.md },
});
