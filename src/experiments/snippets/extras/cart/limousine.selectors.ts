import type { PickupLocation } from '@/api/types/bookings';
import { constructDateTimeFromDateHoursMinutesPeriod, getServerDateTimePartNames } from '@/core/dates';
import { fieldText, guestInfoForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { guestInfoFormCartItemKey } from '@/shop/account/travelers.selectors';
import { cartItemByItemIdSelector, cartItemsSelector } from '@/shop/cart/cart.selectors';

/*
 * What a limousine has to know: who is driven from where to where, and when the flights land and leave.
 */

const itemOf = (state: AppState, itemId?: string) => cartItemByItemIdSelector(state)(itemId);

export const getServiceType = (state: AppState, itemId?: string) => itemOf(state, itemId)?.ServiceType;

export const getNumPassengers = (state: AppState, itemId?: string): number | undefined =>
  itemOf(state, itemId)?.BookingDetails?.Guests?.AdultGuest?.length;

const optionsOf = memoizeEach(({ AvailableLocations }: PickupLocation) =>
  (AvailableLocations?.Location ?? []).map((place) => ({ label: place, value: place })),
);

const locationsIn =
  (place: 'PickupLocation' | 'DropoffLocation') =>
  (state: AppState, itemId?: string): readonly { label: string; value: string }[] => {
    const location = itemOf(state, itemId)?.BookingDetails?.Itinerary?.[place];
    return location ? optionsOf(location) : EMPTY_LIST;
  };

export const getAvailablePickupLocations = locationsIn('PickupLocation');
export const getAvailableDropoffLocations = locationsIn('DropoffLocation');

// Times in the travelers' form

type Time = 'ArrivalFlight' | 'DepartureFlight' | 'DepartureLimo';

const timeFields = { Hours: 'hours', Minutes: 'minutes', TimePeriod: 'am/pm' };

/** "Please select hours, minutes, and am/pm." Empty when nothing is missing. */
const missingFieldsText = (state: AppState, cartIndex: number, time: Time): string => {
  const { errors } = guestInfoForm(state);
  const missing = Object.entries(timeFields)
    .filter(([field]) => errors[`${guestInfoFormCartItemKey(cartIndex)}.${time}${field}`])
    .map(([, word]) => word);
  const last = missing.pop();
  if (!last) return '';
  const before = missing.map((word) => (missing.length > 1 ? `${word}, ` : `${word} `)).join('');
  return `Please select ${before}${before && 'and '}${last}.`;
};

interface TimeProps {
  state: AppState;
  cartIndex: number;
}

const momentOf = ({ state, cartIndex }: TimeProps, time: Time, day?: string): number => {
  const { values } = guestInfoForm(state);
  const typed = (field: string) => fieldText(values, `${guestInfoFormCartItemKey(cartIndex)}.${field}`);
  return constructDateTimeFromDateHoursMinutesPeriod({
    date: day ?? typed('DepartureFlightDate'),
    hours: typed(`${time}Hours`),
    minutes: typed(`${time}Minutes`),
    period: typed(`${time}TimePeriod`),
  }).getTime();
};

export const getFlightArrivalTimeErrorText = ({ state, cartIndex }: TimeProps): string =>
  missingFieldsText(state, cartIndex, 'ArrivalFlight');

export const getFlightDepartureTimeErrorText = ({ itemId, ...props }: TimeProps & { itemId?: string }): string => {
  const missing = missingFieldsText(props.state, props.cartIndex, 'DepartureFlight');
  if (missing) return missing;
  const arrival = momentOf(props, 'ArrivalFlight', itemOf(props.state, itemId)?.StartDate ?? '');
  return momentOf(props, 'DepartureFlight') <= arrival ? 'Flight departure time must be after flight arrival time' : '';
};

export const getLimoDepartureTimeErrorText = (props: TimeProps): string => {
  const missing = missingFieldsText(props.state, props.cartIndex, 'DepartureLimo');
  if (missing) return missing;
  return momentOf(props, 'DepartureFlight') <= momentOf(props, 'DepartureLimo')
    ? 'Limo departure time must be before flight departure time'
    : '';
};

/** When an item begins, as the fields of the arrival take it. */
export const getFlightArrivalInfo = (state: AppState, cartIndex: number) => {
  const { hours, minutes, meridiem = '' } = getServerDateTimePartNames(cartItemsSelector(state)[cartIndex]?.StartDate);
  return { startingHours: Number(hours), startingMinutes: minutes, startingPeriod: meridiem.toLowerCase() };
};
