import { Fragment, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { ItemOption } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { fieldText, guestInfoForm } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { guestInfoFormRoomOptionKey } from '@/shop/account/travelers.selectors';
import { cartItemsSelector, isProcessingCart } from '@/shop/cart/cart.selectors';
import { Text } from '@/ui';
import { Dropdown, Form } from '@/ui/forms';

/** What the shopper can choose about each room of a stay. Untouched, the first choice counts. */
export const BillingRoomPreferences = ({ cartItem }: { cartItem: OrderItem }) => {
  // The same room can be booked for two stays.
  const itemIndex = useSelector((state) => cartItemsSelector(state).indexOf(cartItem));
  const rooms = cartItem.BookingDetails?.Rooms?.Room ?? [];
  return (
    <Form formSelector={guestInfoForm}>
      {rooms.map(({ '@Id': roomId = '', Options }, index) => {
        const options = Options?.Option ?? [];
        const room = rooms.length > 1 ? `Room ${index + 1} ` : '';
        return (
          options.length > 0 && (
            <Fragment key={index}>
              <Text role="heading" style={styles.title}>{`${room}Preferences`}</Text>
              {options.map((option) => (
                <RoomTypePreferenceDropdown
                  key={option.Name}
                  label={`${room}${option.Description ?? ''}`}
                  fieldKey={guestInfoFormRoomOptionKey(itemIndex, roomId, option.Name ?? '')}
                  option={option}
                />
              ))}
            </Fragment>
          )
        );
      })}
    </Form>
  );
};

interface RoomTypePreferenceDropdownProps {
  label: string;
  fieldKey: string;
  option: ItemOption;
}

const RoomTypePreferenceDropdown = ({ label, fieldKey, option }: RoomTypePreferenceDropdownProps) => {
  const dispatch = useDispatch();
  const choices = option.Choices?.Choice ?? [];
  const first = choices[0]?.Value;
  const isOffered = useSelector((state) => {
    const chosen = fieldText(guestInfoForm(state).values, fieldKey);
    return choices.some(({ Value }) => Value === chosen);
  });
  // While the cart changes, the form can already count its lines anew, and the choice be that for the next room.
  const isSettled = !useSelector(isProcessingCart);
  // What was chosen for another room, before an upgrade, may not be there in this one.
  useLayoutEffect(() => {
    if (isSettled && !isOffered) dispatch(updateFormFieldValue(guestInfoForm, fieldKey, first));
  }, [dispatch, isSettled, isOffered, fieldKey, first]);
  return (
    <Dropdown
      label={label}
      fieldKey={fieldKey}
      options={choices.map(({ Value = '', Description = Value }) => ({ value: Value, label: Description }))}
      validateOn="change"
    />
  );
};

const styles = StyleSheet.create({
  title: { ...TYPE.row, marginTop: SPACE.sm, fontWeight: '700', textTransform: 'uppercase' },
});
