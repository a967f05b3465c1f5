import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, Icon, Text } from '@/ui';

export const CartItemRiskFreeMessage = () => (
  <View style={styles.band}>
    <Icon name="check-circle" size={28} color={COLOR.green500} />
    <Text style={styles.words}>
      Risk free: We have a Best Price Guarantee. If you find a better price we will refund the difference.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: SPACE.sm,
    marginLeft: -SPACE.sm,
    paddingVertical: SPACE.sm,
  },
  words: { ...TYPE.small, flex: 1 },
});
