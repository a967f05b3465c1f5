import { termsWithTypeCodes } from '@/api/records/orderItem.helpers';
import { TERM_TYPE_CODES } from '@/api/records/product.constants';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { discountOf } from '@/shop/cart/cartTotals.selectors';
import { hotelKeyValues, hotelRoomDetails } from '@/shop/checkout/bookedItem.selectors';
import { catalogDetails, venueInfo } from '@/shop/checkout/bookedProduct.selectors';
import { promoCode } from '@/shop/checkout/confirmation.selectors';
import { promoItemTerms } from '@/shop/checkout/promotion.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { FormattedUSD, ImageRow, KeyValuePair, List, Note, Subtitle } from '../rows';
import { ItemDetails, type ItemViewProps, useBookedProduct } from './ItemDetails';

const { ROOM_PREFERENCES_DISCLOSURE, CHECKIN_INSTRUCTIONS, CHANGE_CANCEL_POLICY } = TERM_TYPE_CODES;
const { GENERAL_TERMS_1, ADVERTISED_RATE } = TERM_TYPE_CODES;

export const ConfirmationHotelDetails = ({ orderItem: item }: ItemViewProps) => {
  const { colors } = useTheme();
  const product = useBookedProduct(item);
  const stay = hotelKeyValues(item);
  // It is taken off the whole order, whose summary tells what has been paid.
  const discount = discountOf(useSelector(promoCode)?.['@Value']);
  return (
    <ItemDetails title="Hotel Details" item={item}>
      <ImageRow
        venueInfo={venueInfo(product, ['firstLineOfStreetAddress', 'secondLineOfStreetAddress'])}
        productName={item['@ProductName']}
        catalogDetails={catalogDetails(product)}
      />
      <KeyValuePair name="Room Type" value={stay.roomType} />
      {stay.promotionName && (
        <KeyValuePair name="Promotion" value={stay.promotionName} style={{ color: colors.emberWord }} />
      )}
      <KeyValuePair name="Number of Nights" value={stay.numberOfNights} />
      <KeyValuePair name="Check-in Date" value={stay.checkinDate} />
      <KeyValuePair name="Check-out Date" value={stay.checkoutDate} />
      <Note message="Only the guest assigned to the room is permitted to check into the room. At hotel check-in, each assigned guest will be required to provide a government-issued photo ID." />

      <Subtitle>HOTEL ROOM DETAILS</Subtitle>
      <KeyValuePair name="Rooms" value={stay.numberOfRooms} />
      <KeyValuePair name="Room Subtotal" value={<FormattedUSD value={stay.subtotal} />} />
      <KeyValuePair name="Room Taxes" value={<FormattedUSD value={stay.taxesAndFees} />} />
      {!discount && (
        <KeyValuePair name="Total Paid at Booking" value={<FormattedUSD value={stay.totalPaidAtBooking} />} />
      )}
      {stay.resortFees > 0 && (
        <KeyValuePair
          name="Resort Charge Due at Hotel"
          value={
            <>
              <FormattedUSD value={stay.resortFees} />
              {'\u00a0payable directly to hotel'}
            </>
          }
        />
      )}
      {hotelRoomDetails(item).map(([name, value], index) =>
        name.startsWith('Room #') ? (
          <Text key={index} style={TYPE.body}>
            {name}
          </Text>
        ) : (
          <KeyValuePair key={index} name={name} value={value} />
        ),
      )}

      <Terms title="SPECIAL REQUESTS" terms={termsWithTypeCodes(item, [ROOM_PREFERENCES_DISCLOSURE])} />
      <Terms title="HOTEL CHECK-IN INSTRUCTIONS" terms={termsWithTypeCodes(item, [CHECKIN_INSTRUCTIONS])} />
      <PromotionTerms terms={promoItemTerms(item, [GENERAL_TERMS_1, ADVERTISED_RATE])} />
      <Terms title="CANCELLATION POLICY" terms={termsWithTypeCodes(item, [CHANGE_CANCEL_POLICY])} />
    </ItemDetails>
  );
};

const Terms = ({ title, terms }: { title: string; terms: readonly string[] }) =>
  terms.length > 0 && (
    <>
      <Subtitle>{title}</Subtitle>
      <List items={terms} />
    </>
  );

/** They keep what is bold in them. */
const PromotionTerms = ({ terms }: { terms: readonly string[] }) =>
  terms.length > 0 && (
    <>
      <Subtitle>{'HOTEL PROMOTION TERMS & CONDITIONS'}</Subtitle>
      {terms.map((term) => (
        <Text key={term} style={TYPE.body}>
          {term.split('</strong>').map((piece, index) => (
            <Text key={index} style={piece.includes('<strong>') && { fontWeight: '700' }}>
              {piece}
            </Text>
          ))}
        </Text>
      ))}
    </>
  );
