import { StyleSheet, View } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { COLOR, Icon, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

export const BestPriceGuarantee = () => {
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      <Icon name="check" size={18} color={COLOR.green500} />
      <Text style={[TYPE.small, { color: colors.successWord }]}>Best Price Guarantee</Text>
    </View>
  );
};

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', height: 20 } });
