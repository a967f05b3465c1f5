import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { getConfig } from '@/core/config/app.config';
import { getPacificOrbelDate } from '@/core/dates';
import { useDispatch } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { firstLockEnd, secondsToSkuExpiration, ticketsSelector } from '@/shop/cart/lines/cartItem.selectors';
import { Text, TextLink } from '@/ui';
import { useTheme } from '@/ui/theme';
import { useAnnounced } from '@/ui/useAnnounced';
import { CountdownTimer, WARNING_SECONDS } from '@/ui/widgets/CountdownTimer';
import { addTime } from './addTime';
import { selectNewSeats } from './selectNewSeats';

/** How it stands with the seats that are held for the shopper. */
export const Availability = { AVAILABLE: 'available', EXPIRING: 'expiring', EXPIRED: 'expired' } as const;

type LockState = (typeof Availability)[keyof typeof Availability];

interface SeatLockProps {
  item: OrderItem;
  /** What stands before the countdown, and the link that follows when it is over. */
  labels: Readonly<Record<LockState | 'newSeats', string>>;
  icon?: ReactNode;
  /** Red from the beginning, not only when time runs out. */
  isUrgent?: boolean;
  /** Runs when the seats are released while the shopper looks on. */
  onExpired?: () => void;
}

/** How long the seats of a line are still held, and what to do when that ends. */
export const SeatLock = (props: SeatLockProps) => {
  const { item } = props;
  // Seats that are held for longer start the countdown anew.
  return item['@SupportsAssignedSeats'] ? <Countdown key={firstLockEnd(item)} {...props} /> : null;
};

const Countdown = ({ item, labels, icon, isUrgent = false, onExpired }: SeatLockProps) => {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  const [secondsLeft] = useState(() => secondsToSkuExpiration(getPacificOrbelDate(), item) ?? 0);
  const [availability, setAvailability] = useState(() => availabilityAt(secondsLeft));
  const relocks = ticketsSelector(item)?.[0]?.['@RelockCount'] ?? 0;
  const label = labels[availability];
  const color = isUrgent || availability !== Availability.AVAILABLE ? colors.errorWord : colors.text;

  const link = [styles.link, isUrgent && styles.flush];

  useAnnounced(availability === Availability.AVAILABLE ? undefined : label);

  return (
    <View style={!isUrgent && styles.lock}>
      <View style={styles.row}>
        {icon && <View style={styles.icon}>{icon}</View>}
        <View style={styles.words}>
          <Text aria-live="polite" style={[TYPE.small, { color }]}>
            {label}
          </Text>
          {availability !== Availability.EXPIRED && (
            <CountdownTimer
              until={secondsLeft}
              onWarning={() => setAvailability(Availability.EXPIRING)}
              onFinish={() => {
                setAvailability(Availability.EXPIRED);
                onExpired?.();
              }}
              style={[styles.time, { color }]}
            />
          )}
        </View>
      </View>
      {availability === Availability.EXPIRING && relocks < mostRelocks && (
        <TextLink onPress={() => void dispatch(addTime(item['@ItemId']))} style={link}>
          Add Time
        </TextLink>
      )}
      {availability === Availability.EXPIRED && (
        <TextLink onPress={() => dispatch(selectNewSeats(item))} style={link}>
          {labels.newSeats}
        </TextLink>
      )}
    </View>
  );
};

const availabilityAt = (secondsLeft: number): LockState => {
  if (secondsLeft > WARNING_SECONDS) return Availability.AVAILABLE;
  return secondsLeft > 0 ? Availability.EXPIRING : Availability.EXPIRED;
};

const mostRelocks = getConfig(['SHOW', 'maxRelocks']) ?? 0;

const styles = StyleSheet.create({
  lock: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap' },
  // It has room around it.
  icon: { marginLeft: -SPACE.xs },
  time: { ...TYPE.small, fontWeight: '700' },
  link: { ...TYPE.button, textTransform: 'none', padding: SPACE.md },
  // Its words begin where the lines around it do.
  flush: { marginLeft: -SPACE.md },
});
