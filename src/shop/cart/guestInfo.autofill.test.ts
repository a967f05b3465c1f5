import { overwriteFormValues, setFormFieldError } from '@/core/forms/forms.actions';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { openShop } from '@/testing/openShop';
import { autofillGuestInfoForCart } from './guestInfo.autofill';

test('a first name goes to the first traveler of every item that has none, in the order in which the cart shows them', async () => {
  const OrderItem = [
    { '@xsi.type': 'TripInsuranceOrderItem', '@ProductTypeCode': 'TRIP_INSURANCE' },
    { '@xsi.type': 'TourOrderItem', StartDate: '2020-03-07T08:00:00' },
    { '@xsi.type': 'ShowOrderItem', StartDate: '2020-03-06T19:30:00' },
    {
      '@xsi.type': 'HotelOrderItem',
      StartDate: '2020-03-05T00:00:00',
      BookingDetails: { Rooms: { Room: [{ '@Id': '1' }] } },
    },
  ];
  const { dispatch, getState } = await openShop();
  dispatch({ type: STORAGE_LOAD, payload: { cart: { OrderItems: { OrderItem } } } });
  const typed = { 'OrderItem[1].x.AdultGuest[0].FirstName': 'Bo' };
  dispatch(overwriteFormValues(guestInfoForm, typed));

  expect(dispatch(autofillGuestInfoForCart('', 'FirstName'))).toEqual({ type: 'NOOP' });
  expect(guestInfoForm(getState()).values).toEqual(typed);

  dispatch(setFormFieldError(guestInfoForm, 'OrderItem[2].x.AdultGuest[0].FirstName', 'Field is required.'));
  dispatch(autofillGuestInfoForCart('Ann', 'FirstName'));
  expect(guestInfoForm(getState()).errors).toEqual({});
  expect(guestInfoForm(getState()).values).toEqual({
    ...typed,
    'OrderItem[0].1.AdultGuest[0].FirstName': 'Ann',
    'OrderItem[2].x.AdultGuest[0].FirstName': 'Ann',
    'OrderItem[3].x.AdultGuest[0].FirstName': 'Ann',
  });
});
