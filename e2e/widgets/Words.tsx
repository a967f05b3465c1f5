import { StyleSheet, View } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { COLOR, Text, TextLink } from '@/ui';
import { useTheme } from '@/ui/theme';

export const Words = () => {
  const { colors, word } = useTheme();
  return (
    <>
      {Object.entries(TYPE).map(([name, style]) => (
        <Text key={name} style={style}>
          {name}: $1,204.50 for two
        </Text>
      ))}
      <Text style={TYPE.body}>
        A text with a <Text style={styles.bold}>bold</Text> word,{' '}
        <Text style={{ color: colors.quiet }}>a quiet one</Text>
        {' and '}
        <TextLink onPress={() => undefined}>Terms of Use</TextLink>.
      </Text>
      <Text style={[TYPE.body, { color: colors.emberWord }]}>Read more</Text>
      <Text style={[TYPE.body, { color: colors.errorWord }]}>Only 9 seats left!</Text>
      <Text style={[TYPE.body, { color: colors.successWord }]}>Best Price Guarantee</Text>
      <View style={styles.row}>
        {Object.entries(COLOR.ardenza)
          .filter(([name]) => name.startsWith('colorSeatSection'))
          .map(([name, color]) => (
            <Text key={name} style={[TYPE.name, { color: word(color) }]}>
              {name.slice(-1)}
            </Text>
          ))}
      </View>
      <Text numberOfLines={1} style={TYPE.body}>
        One line, however long the text may be, since what does not fit is cut off at its end
      </Text>
    </>
  );
};

const styles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
