import type { OrderItem } from '@/api/types/orderItems';
import { SeatLock } from '@/screens/shared/cart/SeatLock';

export const CartItemTimeLeft = ({ item }: { item: OrderItem }) => <SeatLock item={item} labels={labels} />;

const labels = {
  available: 'Time left to book tickets: ',
  expiring: 'Ticket lock is expiring: ',
  expired: 'Ticket lock has expired: ',
  newSeats: 'Select new seats',
};
