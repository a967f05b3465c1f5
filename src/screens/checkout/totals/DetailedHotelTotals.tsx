import { StyleSheet, View } from 'react-native';
import { sumResortFees } from '@/api/records/orderItem.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import { printServerDateTime, printShortServerDate } from '@/core/dates';
import { TYPE } from '@/core/theme/design.tokens';
import { add } from '@/core/util/money';
import { counted } from '@/core/util/text';
import { cartItemSkuName } from '@/shop/cart/cartItemName.selectors';
import { quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { detailedHotelPricingSelector } from '@/shop/cart/lines/hotelItem.selectors';
import { Text } from '@/ui';
import { AmountRow } from './AmountRow';
import { TotalsTitle } from './TotalsTitle';

interface DetailedHotelTotalsProps {
  cartItem: OrderItem;
  hideStayDetails?: boolean;
}

/** What each night of each room costs. */
export const DetailedHotelTotals = ({ cartItem, hideStayDetails = false }: DetailedHotelTotalsProps) => {
  const rooms = detailedHotelPricingSelector(cartItem);
  return (
    <View>
      {!hideStayDetails && <Text style={styles.stay}>{stayText(cartItem)}</Text>}
      {rooms.map(({ dailyRates, nightlySum, extraPersonCharge, taxesAndFees }, index) => (
        <View key={index}>
          <TotalsTitle>{`Room ${index + 1} - ${cartItemSkuName(cartItem)}`}</TotalsTitle>
          {dailyRates.map(({ date, price }, night) => (
            <AmountRow key={night} label={printServerDateTime(date, { onlyDay: true })} amount={price} />
          ))}
          <AmountRow label="Sum of Nightly Rates" amount={nightlySum} weight="sum" />
          {extraPersonCharge > 0 && <AmountRow label="Extra Persons" amount={extraPersonCharge} />}
          <AmountRow label="Taxes & Fees" amount={taxesAndFees} />
          {rooms.length > 1 && (
            <AmountRow label="Room Subtotal" amount={add(nightlySum, extraPersonCharge, taxesAndFees)} />
          )}
        </View>
      ))}
      <AmountRow label={'Resort Charge Due at Hotel\nPayable Directly to Hotel'} amount={sumResortFees([cartItem])} />
    </View>
  );
};

/** "Mar 5 to Mar 8, 1 Room, 2 Adults" */
const stayText = (item: OrderItem): string => {
  const adults = (item.BookingDetails?.Rooms?.Room ?? []).flatMap(({ Guests }) => Guests?.AdultGuest ?? []);
  const days = `${printShortServerDate(item.StartDate)} to ${printShortServerDate(item.EndDate)}`;
  return [days, counted(quantityForCartItem(item) ?? 0, 'Room'), counted(adults.length, 'Adult')].join(', ');
};

const styles = StyleSheet.create({ stay: { ...TYPE.bar, fontWeight: '700' } });
