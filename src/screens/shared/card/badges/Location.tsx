import { StyleSheet, View } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { glyphs } from '@/platform/icons';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

export const Location = ({ location }: { location?: string }) => {
  const { colors } = useTheme();
  if (!location) return null;
  const Glyph = glyphs.MATERIAL;
  return (
    <View style={styles.line}>
      <Glyph name="location-on" size={12} color={colors.text} />
      <Text numberOfLines={1} style={styles.words}>
        {location}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 2 },
  words: { ...TYPE.caption, flexShrink: 1 },
});
