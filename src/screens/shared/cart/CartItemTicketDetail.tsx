import { StyleSheet, View } from 'react-native';
import type { ServiceDateTime } from '@/api/types/values';
import { getServerDateTimePartNames } from '@/core/dates';
import { SPACE } from '@/core/theme/design.tokens';
import { plural } from '@/core/util/text';
import { DayBox, FactBox } from './FactBox';

interface CartItemTicketDetailProps {
  startDate?: ServiceDateTime;
  ticketQty: number;
  productType?: string;
  /** It begins at a time, not with the opening hours. */
  hasTimedInventory?: boolean;
}

/** When it is, and for how many. */
export const CartItemTicketDetail = ({
  startDate,
  ticketQty,
  productType,
  hasTimedInventory = false,
}: CartItemTicketDetailProps) => {
  const { hours, minutes, meridiem } = getServerDateTimePartNames(startDate);
  return (
    <View style={styles.row}>
      <DayBox date={startDate} />
      {hasTimedInventory && <FactBox value={`${hours}:${minutes}`} below={meridiem} />}
      {ticketQty > 0 && (
        <FactBox value={ticketQty} below={plural(ticketQty, productType === 'SHOW' ? 'ticket' : 'admission')} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', columnGap: SPACE.sm, width: '100%' } });
