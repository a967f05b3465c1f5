import { ScrollView, StyleSheet, View } from 'react-native';
import { type AssignedSeat, assignedSeatsForOrderItem } from '@/api/records/orderItem.helpers';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { FULFILLMENT_TYPE } from '@/shop/cart/lines/fulfillmentType';
import { fulfillmentInfo, ticketInfo, ticketPickupInstructions } from '@/shop/checkout/bookedItem.selectors';
import { catalogDetails, venueInfo } from '@/shop/checkout/bookedProduct.selectors';
import { promoName } from '@/shop/checkout/promotion.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { ImageRow, KeyValuePair, List, Note, Subtitle } from '../rows';
import { ItemDetails, type ItemViewProps, TaxRow, useBookedProduct } from './ItemDetails';
import { PrintOrScan } from './PrintOrScan';

export const ConfirmationShowDetails = ({ orderItem: item }: ItemViewProps) => {
  const product = useBookedProduct(item);
  const tickets = ticketInfo(item);
  const seats = assignedSeatsForOrderItem(item);
  const { selectedFulfillment, fulfillmentLink } = fulfillmentInfo(item);
  const { pickupInstructions, pickupEligibility } = ticketPickupInstructions(item);
  return (
    <ItemDetails title="Show Details" item={item}>
      {selectedFulfillment === FULFILLMENT_TYPE.PRINT_AT_HOME ? (
        <PrintOrScan link={fulfillmentLink} place="show" />
      ) : (
        <>
          <Subtitle>TICKET PICKUP INSTRUCTIONS:</Subtitle>
          <List items={pickupInstructions} />
          <Note message={pickupEligibility} />
        </>
      )}
      <ImageRow
        venueInfo={venueInfo(product, venueKeys)}
        productName={item['@ProductName']}
        catalogDetails={catalogDetails(product)}
      />
      <KeyValuePair name="Ticket Holder" value={tickets.ticketHolder} />
      <KeyValuePair name="Confirmation Number" value={tickets.confirmationNumber} />
      <KeyValuePair name="Ticket Type" value={tickets.ticketType} />
      <KeyValuePair name="Promotion" value={promoName(item)} />
      <KeyValuePair name="Quantity" value={tickets.ticketQuantity} />
      {seats.length > 0 && (
        <>
          <Text style={styles.seating}>Seating Information:</Text>
          <Seats seats={seats} />
        </>
      )}
      <KeyValuePair name="Show Time" value={tickets.startTime} />
      <KeyValuePair name="Show Ticket Price" value={formatUsd(tickets.ticketPrice)} />
      <KeyValuePair name="Ticket Service Fee" value={formatUsd(tickets.ticketServiceFee)} />
      <TaxRow item={item} />
      <KeyValuePair name="Show Ticket Total" value={formatUsd(tickets.ticketTotal)} />
    </ItemDetails>
  );
};

const venueKeys = ['venueName', 'propertyName', 'firstLineOfStreetAddress', 'secondLineOfStreetAddress'] as const;

const Seats = ({ seats }: { seats: readonly AssignedSeat[] }) => {
  const { colors } = useTheme();
  const box = [styles.seat, { borderColor: colors.line, backgroundColor: colors.background }];
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.seats}>
      {seats.map(({ section, row, seat }) => (
        <View key={`${section} ${row} ${seat}`} style={box}>
          <Text style={TYPE.body}>{section}</Text>
          <Text style={TYPE.body}>{row}</Text>
          <Text style={TYPE.row}>{`Seat ${seat}`}</Text>
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  seating: { ...TYPE.body, fontWeight: '600', marginTop: SPACE.xs },
  seats: { gap: SPACE.sm, paddingVertical: SPACE.xs },
  seat: { minWidth: 84, alignItems: 'center', padding: SPACE.sm, borderWidth: 1, borderRadius: RADIUS.control },
});
