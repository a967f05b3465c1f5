import { StyleSheet, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import { useTimedSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { useTimeToBook } from '@/screens/shared/cart/useTimeToBook';
import { hasCartLostSeats } from '@/shop/cart/cart.selectors';
import { Text } from '@/ui';
import { useTellTicketsExpired } from '@/ui/overlays/useTellTicketsExpired';
import { useTheme } from '@/ui/theme';
import { CountdownTimer } from '@/ui/widgets/CountdownTimer';

export const BillingShowTimer = ({ productType }: { productType?: ProductType }) => {
  const { colors } = useTheme();
  const { secondsLeft, lockEnd } = useTimeToBook();
  const tellTicketsExpired = useTellTicketsExpired();
  const isTooLate = useTimedSelector(hasCartLostSeats);
  if (productType !== 'SHOW' || isTooLate) return null;
  return (
    <View style={[styles.bar, { backgroundColor: colors.sand }]}>
      <Text style={TYPE.body}>
        {'Time Left to Book: '}
        <CountdownTimer key={lockEnd} until={secondsLeft} onFinish={tellTicketsExpired} style={styles.time} />
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { width: '100%', height: 28, alignItems: 'center', justifyContent: 'center' },
  time: { fontWeight: '700' },
});
