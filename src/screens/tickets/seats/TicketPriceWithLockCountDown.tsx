import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { diffSeconds, getPacificOrbelDate } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { getPriceOfAssignedSeatingSku } from '@/shop/tickets/skuSeating/bestFit.selectors';
import { minLockDate } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { Icon, Price, Text } from '@/ui';
import { useTellTicketsExpired } from '@/ui/overlays/useTellTicketsExpired';
import { useTheme } from '@/ui/theme';
import { CountdownTimer } from '@/ui/widgets/CountdownTimer';

export const TicketPriceWithLockCountDown = () => (
  <View style={styles.row}>
    <TicketPrice />
    <SeatLockCountdown />
  </View>
);

export const TicketPrice = () => {
  const price = useSelector(getPriceOfAssignedSeatingSku);
  return Boolean(price) && <Price price={price ?? 0} unit="/ea" size="bar" />;
};

/** How long the service still holds the seats. Those that it does not hold yet get as long as it would give them. */
export const SeatLockCountdown = () => {
  const { colors } = useTheme();
  const tellTicketsExpired = useTellTicketsExpired();
  const lockEnd = useSelector((state) => minLockDate(state)?.getTime());
  const secondsLeft = useMemo(
    () => (lockEnd === undefined ? LOCK_SECONDS : diffSeconds(getPacificOrbelDate(), new Date(lockEnd))),
    [lockEnd],
  );
  return (
    <View style={styles.countdown}>
      <Icon name="access-time" size={20} color={colors.quiet} />
      <Text style={styles.words}>
        {'Time Left to Book: '}
        <CountdownTimer key={lockEnd} until={secondsLeft} onFinish={tellTicketsExpired} style={styles.time} />
      </Text>
    </View>
  );
};

const LOCK_SECONDS = 15 * 60;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  countdown: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
  words: TYPE.small,
  time: { fontWeight: '700' },
});
