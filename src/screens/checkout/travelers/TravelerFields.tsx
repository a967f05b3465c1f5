import { Fragment, memo } from 'react';
import { StyleSheet } from 'react-native';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import type { OrderItem } from '@/api/types/orderItems';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { memoizeEach } from '@/core/util/memoizeEach';
import { delay } from '@/core/util/timing';
import { defaultFirstName, defaultLastName } from '@/shop/account/myAccount.selectors';
import { guestInfoFormCartItemKey, guestInfoFormGuestKey } from '@/shop/account/travelers.selectors';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { autofillGuestInfoForCart, sharedNames } from '@/shop/cart/guestInfo.autofill';
import { itemGuestsSelector } from '@/shop/cart/lines/cartItem.selectors';
import { Text } from '@/ui';
import { Dropdown, TextField, type TextFieldProps } from '@/ui/forms';
import { findMatchingAdultKeyForChild } from './findMatchingAdultKeyForChild';
import { FOCUS_TARGETS, useFocusTarget } from './focusTarget';
import { HiddenFormDuplicator } from './HiddenFormDuplicator';
import { validators } from './travelerValidators';

interface TravelerFieldsProps {
  cartItem: OrderItem;
  /** Its place in the cart, by which the form names its fields. */
  cartItemIdx: number;
  /** Each item of several offers its names to the others. */
  isOneOfSeveral?: boolean;
}

/** What the service asks of each traveler of an item, inside a `Form` of the travelers. */
export const TravelerFields = memo(function TravelerFields({
  cartItem,
  cartItemIdx,
  isOneOfSeveral = false,
}: TravelerFieldsProps) {
  const dispatch = useDispatch();
  const takeFocus = useFocusTarget(FOCUS_TARGETS.GUEST_INFO);
  const groups = itemGuestsSelector(cartItem);
  const ownNames: { [name: string]: string | undefined } = {
    FirstName: useSelector(defaultFirstName),
    LastName: useSelector(defaultLastName),
  };
  const isFirst = (room: number, guest: number) => cartItemIdx + room + guest === 0;

  const shareName = async (value: string, name: string) => {
    // The field that is focused next is not known before.
    await delay(0);
    dispatch(autofillGuestInfoForCart(value, name));
  };

  return (
    <>
      {groups.map(({ roomId, adultGuests = [] }, room) => {
        const asked = adultGuests.filter((guest) => Object.keys(guest).length > 0);
        return asked.map((guest, index) => {
          const guestKey = guestInfoFormGuestKey(cartItemIdx, index, roomId, true);
          const who = asked.length > 1 ? `Guest ${index + 1}` : 'Guest';
          const where = groups.length > 1 ? ` (Room ${room + 1})` : '';
          return (
            <Fragment key={guestKey}>
              {fields
                .filter(({ name }) => name in guest)
                .map(({ name, label, isName, reportFocus, ...rest }) => (
                  <TextField
                    {...rest}
                    key={name}
                    label={`${who} ${label}${isName ? where : ''}`}
                    fieldKey={`${guestKey}.${name}`}
                    defaultValue={room + index === 0 ? ownNames[name] : undefined}
                    required
                    returnKeyType="next"
                    inputRef={isFirst(room, index) && name === 'FirstName' ? takeFocus : undefined}
                    trackFieldFocus={isOneOfSeveral}
                    onFocus={isOneOfSeveral ? reportFocus : undefined}
                    onEndEditing={
                      isOneOfSeveral && sharedNames.includes(name)
                        ? ({ nativeEvent }) => void shareName(nativeEvent.text, name)
                        : undefined
                    }
                  />
                ))}
              {'DateOfBirth' in guest && <Text style={styles.birthday}>{`${who} Date of Birth`}</Text>}
            </Fragment>
          );
        });
      })}
      <PickupLocation cartItem={cartItem} cartItemIdx={cartItemIdx} />
    </>
  );
});

const field = (
  name: string,
  label: string,
  validate: TextFieldProps['validate'],
  { category = 'Travelor Info Form Fields', ...rest }: Partial<TextFieldProps> & { category?: string } = {},
) => ({
  name,
  label,
  validate,
  isName: name.endsWith('Name'),
  reportFocus: () =>
    AnalyticsTracker.trackEvent({ category, action: `${ACTIONS.FOCUS}: Form Field`, label: `Guest ${label}` }),
  ...rest,
});

const required = validators().required();
const anyName = validators().required().properName({ min: 1, max: 30 });
const lastName = validators().required().properName({ min: 2, max: 30 });

const weight = (value: unknown) => required(value) || (Number(value) > 0 ? '' : 'Must be a number above 0.');

const fields = [
  field('FirstName', 'First Name', anyName, { autoComplete: 'given-name' }),
  field('MiddleName', 'Middle Name', anyName, { autoComplete: 'additional-name' }),
  field('LastName', 'Last Name', lastName, { autoComplete: 'family-name', category: 'Traveler Info Form Fields' }),
  field('Height', 'Height', required),
  field('Weight', 'Weight', weight, { keyboardType: 'number-pad' }),
];

/** Where the bus of a tour stops. Children get on with their adults. */
const PickupLocation = ({ cartItem, cartItemIdx }: TravelerFieldsProps) => {
  const adultIdx = useSelector((state) =>
    findMatchingAdultKeyForChild({
      cartItems: cartItemsSelector(state),
      productName: cartItem['@ProductName'],
      skuName: cartItem['@SkuName'],
      startDate: cartItem.StartDate,
    }),
  );
  const { AvailableLocations } = cartItem.BookingDetails?.PickupLocation ?? {};
  if (!AvailableLocations) return null;
  const keyOf = (index: number) => `${guestInfoFormCartItemKey(index)}.PickupLocation`;
  if (cartItem['@IsChildRate'])
    return (
      <HiddenFormDuplicator
        ownForm={guestInfoForm}
        ownFieldKey={keyOf(cartItemIdx)}
        formToWatch={guestInfoForm}
        fieldKeyToWatch={keyOf(adultIdx)}
      />
    );
  return (
    <Dropdown
      label="Pickup Location"
      fieldKey={keyOf(cartItemIdx)}
      options={optionsOf(AvailableLocations)}
      validate={required}
      validateOn="change"
    />
  );
};

// Below what is wrong with the field above it.
const styles = StyleSheet.create({ birthday: { marginTop: SPACE.sm } });

const optionsOf = memoizeEach(({ Location = [] }: { Location?: string[] }) =>
  Location.map((location) => ({ label: location, value: location })),
);
