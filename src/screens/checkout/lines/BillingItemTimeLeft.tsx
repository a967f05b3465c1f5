import type { OrderItem } from '@/api/types/orderItems';
import { SeatLock } from '@/screens/shared/cart/SeatLock';
import { Icon } from '@/ui';
import { useTellTicketsExpired } from '@/ui/overlays/useTellTicketsExpired';
import { useTheme } from '@/ui/theme';

export const BillingItemTimeLeft = ({ item }: { item: OrderItem }) => {
  const { colors } = useTheme();
  return (
    <SeatLock
      isUrgent
      item={item}
      labels={labels}
      icon={<Icon name="access-time" size={20} color={colors.errorWord} />}
      onExpired={useTellTicketsExpired()}
    />
  );
};

const labels = {
  available: 'Time Left to Book: ',
  expiring: 'Ticket Lock is Expiring: ',
  expired: 'Ticket Lock has Expired: ',
  newSeats: 'Select New Seats',
};
