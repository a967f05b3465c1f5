import { getAirHotelComponents, isAirHotelItem } from '@/api/records/orderItem.helpers';
import { LIMO_SERVICE_TYPE } from '@/api/records/product.constants';
import type { Guest, Itinerary } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { constructDateTimeFromDateHoursMinutesPeriod } from '@/core/dates';
import type { FormState } from '@/core/forms/forms.constants';
import { fieldText, typedText } from '@/core/forms/forms.selectors';
import { cityAirportName } from '@/core/settings';
import { parsePersonalName } from '@/shop/account/personalName';
import {
  guestInfoFormCartItemKey,
  guestInfoFormContactPhoneKey,
  guestInfoFormGuestKey,
  guestInfoFormRoomOptionKey,
} from '@/shop/account/travelers.selectors';
import { airlineCodes } from './airCart.selectors';
import type { CartState } from './cart.types';
import { insuredItemIndex } from './insuranceOffer.selectors';
import { itemGuestsSelector } from './lines/cartItem.selectors';
import { sortCartItemsForDisplay } from './lines/cartItemOrder';

/*
 * The cart as the service wants it before the booking: with all that the shopper has typed for it. The service takes the
 * members of a record in the order of its schema, so some are moved to the end.
 */

interface CheckoutForms {
  guestInfoForm: FormState;
  travelInsuranceForm: FormState;
}

/** A copy: the cart itself stays as it is. */
export const createCartCloneForValidation = ({ cart, ...forms }: CheckoutForms & { cart: CartState }): CartState => {
  const copy: CartState = JSON.parse(JSON.stringify(cart));
  // The forms number the items by their place on the screen.
  const items = sortCartItemsForDisplay(copy.OrderItems?.OrderItem ?? []);
  items.forEach((item, index) => {
    fillItem(item, index, items, forms);
    fillDetails(item, index, forms.guestInfoForm);
  });
  return { ...copy, OrderItems: { OrderItem: items } };
};

const fillItem = (item: OrderItem, index: number, items: readonly OrderItem[], forms: CheckoutForms): void => {
  const { guestInfoForm, travelInsuranceForm } = forms;
  /** The names can be those of another item. */
  const fillGuests = (namesIndex = index, options?: GuestOptions) => {
    for (const { roomId, adultGuests } of itemGuestsSelector(item))
      addGuestValues(guestInfoForm, travelInsuranceForm, namesIndex, roomId, adultGuests, true, options);
  };

  if (isAirHotelItem(item)) return fillPackage(item, index, forms);
  switch (item['@xsi.type']) {
    case 'TransportationOrderItem':
      fillGuests(items.findIndex(isAirHotelItem));
      return addWheelchairPreference(item, guestInfoForm);
    case 'TripInsuranceOrderItem':
      return fillGuests(insuredItemIndex(items), { areTripInsuranceGuests: true });
    case 'LimoOrderItem':
      fillGuests();
      return createValidLimoOrderItem({ oi: item, oiIdx: index, guestInfoForm });
    case 'HotelOrderItem':
      fillGuests();
      return populateSkuOptions(guestInfoForm, item, index);
    default:
      fillGuests();
  }
};

const fillDetails = (item: OrderItem, index: number, { values }: FormState): void => {
  const { BookingDetails: details } = item;
  if (!details) return;
  const phone = typedText(values, guestInfoFormContactPhoneKey(index));
  if (item['@xsi.type'] === 'TourOrderItem' && phone !== undefined) {
    details.MobilePhoneNumber = phone;
    moveToEnd(details, 'PickupLocation');
  }
  if (details.PickupLocation?.AvailableLocations) {
    details.PickupLocation = { Value: typedText(values, `${guestInfoFormCartItemKey(index)}.PickupLocation`) };
  }
};

const moveToEnd = (record: object, name: string): void => {
  if (!(name in record)) return;
  const value: unknown = Reflect.get(record, name);
  Reflect.deleteProperty(record, name);
  Reflect.set(record, name, value);
};

// Packages

const fillPackage = (item: OrderItem, index: number, { guestInfoForm, travelInsuranceForm }: CheckoutForms): void => {
  const { airItem, hotelItem } = getAirHotelComponents(item);
  const guests = airItem.BookingDetails?.Guests;
  const options = { airlineCodes: airlineCodes(airItem), arePackageAirGuests: true };
  if (guests) guests.ChildGuest = guests.ChildGuest?.map(childPassenger) ?? [];
  addGuestValues(guestInfoForm, travelInsuranceForm, index, undefined, guests?.AdultGuest, true, options);
  addGuestValues(guestInfoForm, travelInsuranceForm, index, undefined, guests?.ChildGuest, false, options);
  for (const room of hotelItem.BookingDetails?.Rooms?.Room ?? [])
    addGuestValues(guestInfoForm, travelInsuranceForm, index, undefined, room.Guests?.AdultGuest, true);
  populateSkuOptions(guestInfoForm, hotelItem, index);
};

const lastFields = ['SpecialServiceRequest', 'Membership', 'RedressControlNumber'];

const childPassenger = ({ Age, ...asked }: Guest): Guest => {
  const fields = Object.keys(asked).map(askedField);
  const names = [...fields.filter((field) => !lastFields.includes(field)), ...lastFields];
  return { ...Object.fromEntries(names.map((name) => [name, ''])), Age };
};

/** "@FirstNameRequired" asks for `FirstName`. */
const askedField = (name: string) => /^@(.+)Required$/.exec(name)?.[1] ?? name;

// Travelers

interface GuestOptions {
  arePackageAirGuests?: boolean;
  airlineCodes?: readonly string[];
  areTripInsuranceGuests?: boolean;
}

/** Fills in the travelers of a list. The forms number only those of whom something is asked. */
export const addGuestValues = (
  { values }: FormState,
  travelInsuranceForm: FormState,
  itemIndex: number,
  roomId: Id | undefined,
  guests: readonly Guest[] = [],
  isAdult = false,
  { arePackageAirGuests = false, areTripInsuranceGuests = false, airlineCodes: airlines = [] }: GuestOptions = {},
): void => {
  const asked = guests.filter((guest) => Object.keys(guest).length > 0);
  asked.forEach((guest, place) => {
    const key = guestInfoFormGuestKey(itemIndex, place, roomId, isAdult);
    const typed = (field: string) => typedText(values, `${key}.${field}`);

    for (const field of Object.keys(guest).map(askedField)) {
      if (!arePackageAirGuests) guest[field] = typed(field);
      else if (field === 'DateOfBirth') guest[field] = birthday(typed);
      else if (field !== 'Age') guest[field] = typed(field);
    }
    const fullName = typed('FullName');
    if (!guest.FirstName && !guest.LastName && fullName) {
      const { first, last, suffix } = parsePersonalName(fullName);
      Object.assign(guest, { FirstName: first, LastName: last || suffix });
    }

    const isFirstAdult = isAdult && place === 0;
    if (arePackageAirGuests) {
      const CountryCode = typed('Country') ?? '';
      if (isFirstAdult) guest.Address = CountryCode === 'US' ? { State: typed('State'), CountryCode } : { CountryCode };
      const Code = typed('SpecialServiceRequest.Code');
      if (Code) guest.SpecialServiceRequest = { Code };
      guest.Membership = airlines.flatMap((ProgramId) => {
        const MembershipId = typed(`Membership.${ProgramId}.MembershipId`);
        return MembershipId ? { Type: 'FFN', ProgramId, MembershipId } : [];
      });
      const redressNumber = typed('RedressNumber');
      if (redressNumber) guest.RedressControlNumber = redressNumber;
      moveToEnd(guest, 'Age');
    } else if (areTripInsuranceGuests && isFirstAdult) {
      guest.Address = { ...insuredAddress(travelInsuranceForm), CountryCode: typed('Country') || 'US' };
      moveToEnd(guest, 'Address');
    }
  });
};

const birthday = (typed: (field: string) => string | undefined): string | undefined => {
  const parts = ['Year', 'Month', 'Day'].map((part) => typed(`DateOfBirth${part}`));
  return parts.every(Boolean) ? parts.join('-') : undefined;
};

const insuredAddress = ({ values }: FormState) => ({
  Address1: typedText(values, 'travelerAddress1'),
  Address2: typedText(values, 'travelerAddress2'),
  City: typedText(values, 'travelerCity'),
  State: typedText(values, 'travelerState'),
  PostalCode: typedText(values, 'travelerZipCode'),
});

// Options

/** A room option that nobody has touched takes its first choice. */
export const populateSkuOptions = ({ values }: FormState, item: OrderItem, itemIndex: number): void => {
  for (const room of item.BookingDetails?.Rooms?.Room ?? []) {
    for (const option of room.Options?.Option ?? []) {
      const key = guestInfoFormRoomOptionKey(itemIndex, room['@Id'] ?? '', option.Name ?? '');
      option.Value = fieldText(values, key) || option.Choices?.Choice?.[0]?.Value;
    }
  }
};

export const addWheelchairPreference = ({ BookingDetails }: OrderItem, { values }: FormState): void => {
  const option = BookingDetails?.Options?.Option?.find(({ Name }) => Name === 'wheelchairAccessibility');
  if (option) option.Value = fieldText(values, 'transportationWheelchairPreference');
};

// Limousines

/** Gives a limousine the booking details of its service: where it goes, and the flights that it waits for. */
export const createValidLimoOrderItem = ({
  oi: item,
  oiIdx: itemIndex,
  guestInfoForm: { values },
}: {
  oi: OrderItem;
  oiIdx: number;
  guestInfoForm: FormState;
}): void => {
  const typed = (field: string) => typedText(values, `${guestInfoFormCartItemKey(itemIndex)}.${field}`);
  const place = (field: string) => ({ Value: typed(field) });
  /** On the city's clock: the shopper may be anywhere. */
  const momentOf = (date: string | undefined, time: string) =>
    constructDateTimeFromDateHoursMinutesPeriod({
      date,
      hours: typed(`${time}Hours`),
      minutes: typed(`${time}Minutes`),
      period: typed(`${time}TimePeriod`) ?? '',
    }).toApi(true);
  const flight = (direction: 'Arrival' | 'Departure', moment: string) => ({
    Airline: typed(`${direction}Airline`),
    FlightNumber: typed(`${direction}FlightNumber`),
    Time: `${moment.slice('YYYY-MM-DDT'.length)}.000`,
  });

  const { Guests, Options, Terms, Itinerary } = item.BookingDetails ?? {};
  const places = { PickupLocation: place('PickUpLocation'), DropoffLocation: place('DropOffLocation') };

  const arrival = (): Itinerary => {
    const PickupDate = momentOf(Itinerary?.PickupDate, 'ArrivalFlight');
    return { PickupDate, ...places, FlightInfo: flight('Arrival', PickupDate) };
  };
  const departure = (): Itinerary => ({
    PickupDate: momentOf(typed('DepartureFlightDate'), 'DepartureLimo'),
    PickupLocation: place('LimoPickupLocation'),
    DropoffLocation: { Value: cityAirportName },
    FlightInfo: flight('Departure', momentOf(typed('DepartureFlightDate'), 'DepartureFlight')),
  });

  const { HOURLY, AIRPORT_ONE_WAY, AIRPORT_ROUNDTRIP } = LIMO_SERVICE_TYPE;
  const { ServiceType: service } = item;
  const details = {
    Guests,
    Options,
    Terms,
    ContactInfo: { MobilePhoneNumber: typed('MobileNumber'), CallTimePreference: typed('BestTimeToCall') },
  };
  if (service === HOURLY) item.BookingDetails = { ...details, Itinerary: places };
  if (service === AIRPORT_ONE_WAY) item.BookingDetails = { ...details, Itinerary: arrival() };
  if (service === AIRPORT_ROUNDTRIP)
    item.BookingDetails = { ...details, Itinerary: arrival(), ReturnItinerary: departure() };
  item.BookingDetails = { ...item.BookingDetails, Notes: typed('AdditionalNotes') };
};
