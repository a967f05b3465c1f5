import { StyleSheet, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import { useTimedSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { hasCartLostSeats } from '@/shop/cart/cart.selectors';
import { Text } from '@/ui';
import { tellTicketsExpired } from '@/ui/overlays/tellTicketsExpired';
import { useTheme } from '@/ui/theme';
import { CountdownTimer } from '@/ui/widgets/CountdownTimer';

/** Ten minutes from the opening of the checkout. They press, but nothing hangs on them: each seat has a lock of its own. */
export const BillingShowTimer = ({ productType }: { productType?: ProductType }) => {
  const { colors } = useTheme();
  const isTooLate = useTimedSelector(hasCartLostSeats);
  if (productType !== 'SHOW' || isTooLate) return null;
  return (
    <View style={[styles.bar, { backgroundColor: colors.sand }]}>
      <Text style={TYPE.body}>
        {'Time Left to Book: '}
        <CountdownTimer until={600} onFinish={tellTicketsExpired} style={styles.time} />
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { width: '100%', height: 28, alignItems: 'center', justifyContent: 'center' },
  time: { fontWeight: '700' },
});
