import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ServiceDateTime } from '@/api/types/values';
import { printServerDateTime } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { CartItemTicketDetail } from '@/screens/shared/cart/CartItemTicketDetail';
import { DayBox } from '@/screens/shared/cart/FactBox';
import { isStay } from '@/shop/account/myAccount.selectors';
import { COLOR, Divider, Icon, ICON_TYPES, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { orderDetails, type OrderKey } from './orders.selectors';

interface OrderItemContentProps extends OrderKey {
  /** Not in a control: on Android, a text that can be selected keeps presses to itself. */
  canCopyNumber?: boolean;
}

/** State and number of the order, and when it is for. */
export const OrderItemContent = ({ canCopyNumber = false, ...key }: OrderItemContentProps) => {
  const details = useSelector((state) => orderDetails(state, key));
  const { isOrderCancelled, productInfo, ticketQuantity } = details;
  const { productType, eventDate, eventEndDate } = productInfo;
  return (
    <View style={styles.content}>
      <OrderDetailWithIcon iconName={isOrderCancelled ? 'cancel' : 'thumb-up-outline'}>
        <Text style={styles.state}>{isOrderCancelled ? 'Order Cancelled' : 'Order Completed'}</Text>
        <Text numberOfLines={1} style={styles.total}>
          {formatUsd(Number(details.total ?? 0))}
        </Text>
      </OrderDetailWithIcon>
      <OrderDetailWithIcon iconName="calendar-check-outline">
        <Text numberOfLines={1} style={styles.text}>
          {printServerDateTime(details.orderDate, { useShortNames: true })}
        </Text>
      </OrderDetailWithIcon>
      <OrderDetailWithIcon iconName="ticket-outline">
        <Text numberOfLines={1} selectable={canCopyNumber} style={styles.text}>
          {`Order # ${details.confirmationNumber ?? ''}`}
        </Text>
      </OrderDetailWithIcon>
      {!isOrderCancelled && (
        <>
          <Divider style={styles.divider} />
          {isStay(productType) ? (
            <OrderItemContentHotel checkIn={eventDate} checkOut={eventEndDate} />
          ) : (
            <CartItemTicketDetail
              startDate={eventDate}
              ticketQty={ticketQuantity}
              productType={productType}
              hasTimedInventory={eventDate !== eventEndDate}
            />
          )}
        </>
      )}
    </View>
  );
};

const OrderDetailWithIcon = ({ iconName, children }: { iconName: string; children: ReactNode }) => {
  const { dark, colors } = useTheme();
  return (
    <View style={styles.row}>
      <Icon
        name={iconName}
        iconType={ICON_TYPES.MATERIAL_COMMUNITY}
        size={20}
        color={dark ? colors.quiet : COLOR.ardenza.colorHangover}
      />
      {children}
    </View>
  );
};

const OrderItemContentHotel = ({ checkIn, checkOut }: { checkIn?: ServiceDateTime; checkOut?: ServiceDateTime }) => (
  <View style={styles.days}>
    <DayBox caption="Check-in" date={checkIn} />
    <DayBox caption="Checkout" date={checkOut} />
  </View>
);

const styles = StyleSheet.create({
  content: { padding: SPACE.md },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: SPACE.sm },
  state: { flex: 1, fontSize: 17, fontWeight: '500' },
  total: { ...TYPE.name, fontWeight: '700' },
  text: { ...TYPE.body, flex: 1 },
  divider: { width: '96%', alignSelf: 'center' },
  days: { flexDirection: 'row', columnGap: SPACE.sm },
});
