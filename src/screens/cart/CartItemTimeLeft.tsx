import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsTracker } from '@/analytics';
import type { OrderItem } from '@/api/types/orderItems';
import { getConfig } from '@/core/config/app.config';
import { getPacificOrbelDate, orbelDateFromServerString } from '@/core/dates';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { announce } from '@/platform/announce';
import { cartItemByItemIdSelector } from '@/shop/cart/cart.selectors';
import { productTypeForCartItem, secondsToSkuExpiration } from '@/shop/cart/cartItem.selectors';
import { resetSkuSelection } from '@/shop/tickets/resetSkuSelection';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { CountdownTimer } from '@/ui/widgets/CountdownTimer';
import { addTime } from './addTime';
import { isFetching } from './cart.busy';

/** How it stands with the seats that are held for the shopper. */
export const Availability = { AVAILABLE: 'available', EXPIRING: 'expiring', EXPIRED: 'expired' } as const;

type LockState = (typeof Availability)[keyof typeof Availability];

/** How long the seats of a line are still held, and what to do when that ends. */
export const CartItemTimeLeft = ({ itemId }: { itemId?: string }) => {
  const isBusy = useSelector(isFetching);
  const item = useSelector((state) => cartItemByItemIdSelector(state)(itemId));
  // Once the cart has changed, the countdown starts anew from what the seats' locks say then.
  if (isBusy || !item?.['@SupportsAssignedSeats'] || !item.BookingDetails?.SeatAssignments) return null;
  return <SeatLock item={item} />;
};

const SeatLock = ({ item }: { item: OrderItem }) => {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  const selectNewSeats = useNewSeats(item);
  const [secondsLeft] = useState(() => secondsToSkuExpiration(getPacificOrbelDate(), item) ?? 0);
  const [availability, setAvailability] = useState(() => availabilityAt(secondsLeft));
  const relocks = item.BookingDetails?.SeatAssignments?.EventSeat?.[0]?.['@RelockCount'] ?? 0;
  const label = labels[availability];
  const color = availability === Availability.AVAILABLE ? colors.text : colors.errorWord;

  useEffect(() => {
    if (availability !== Availability.AVAILABLE) announce(label);
  }, [availability, label]);

  return (
    <View style={styles.lock}>
      <View style={styles.row}>
        <Text aria-live="polite" style={[TYPE.small, { color }]}>
          {label}
        </Text>
        {availability !== Availability.EXPIRED && (
          <CountdownTimer
            until={secondsLeft}
            onWarning={() => setAvailability(Availability.EXPIRING)}
            onFinish={() => setAvailability(Availability.EXPIRED)}
            style={[styles.time, { color }]}
          />
        )}
      </View>
      {availability === Availability.EXPIRING && relocks < mostRelocks && (
        <Text onPress={() => void dispatch(addTime(item['@ItemId']))} style={[styles.link, { color: colors.link }]}>
          Add Time
        </Text>
      )}
      {availability === Availability.EXPIRED && (
        <Text onPress={selectNewSeats} style={[styles.link, { color: colors.link }]}>
          Select new seats
        </Text>
      )}
    </View>
  );
};

const WARNING_SECONDS = 120;

const availabilityAt = (secondsLeft: number): LockState => {
  if (secondsLeft > WARNING_SECONDS) return Availability.AVAILABLE;
  return secondsLeft > 0 ? Availability.EXPIRING : Availability.EXPIRED;
};

const labels: Readonly<Record<LockState, string>> = {
  [Availability.AVAILABLE]: 'Time left to book tickets: ',
  [Availability.EXPIRING]: 'Ticket lock is expiring: ',
  [Availability.EXPIRED]: 'Ticket lock has expired: ',
};

const mostRelocks = getConfig(['SHOW', 'maxRelocks']) ?? 0;

const useNewSeats = (item: OrderItem) => {
  const dispatch = useDispatch();
  const { navigate, routeName } = useNavigator();
  const { '@ProductId': productId, '@SkuId': skuId, '@ProductName': productName } = item;
  const productType = productTypeForCartItem(item);
  return () => {
    if (productId === undefined || !productType) return;
    const dateTime = orbelDateFromServerString(item.StartDate).toUrl(true);
    AnalyticsTracker.trackEvent({
      action: `Select_New_Seats_Press_${productType}_${productId}_${skuId}`,
      label: routeName,
      value: dateTime,
    });
    dispatch(resetSkuSelection());
    navigate('SkuSelection', { skuId, productName, productId, dateTime, productType });
  };
};

const styles = StyleSheet.create({
  lock: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  time: { ...TYPE.small, fontWeight: '700' },
  link: { ...TYPE.button, textTransform: 'none', padding: SPACE.md },
});
