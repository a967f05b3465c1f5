import { objectWalker } from '@/core/util/object.walker';
import { isAirHotelItem } from '../records/orderItem.helpers';
import type { Guest, Guests, ItemOption } from '../types/bookings';
import type { OrderItem } from '../types/orderItems';
import type { Order } from '../types/orders';

/*
 * Responses that are changed in place before the store gets them.
 */

/** Makes the cart ready for its forms: guests with fields to fill in, choices in their order. */
export const transformOrderResponse = (order?: Order): Order => {
  const items = order?.OrderItems?.OrderItem;
  if (!Array.isArray(items)) return { ...order, OrderItems: { OrderItem: [] } };
  transformBookingDetails(items);
  return order ?? {};
};

export const transformBookingDetails = (items: OrderItem[] = []): OrderItem[] => {
  for (const item of items) {
    const { BookingDetails: details, '@xsi.type': type } = item;
    if (!details || type === 'MerchandiseOrderItem' || isAirHotelItem(item)) continue;
    if (type !== 'HotelOrderItem') {
      details.Guests = blankGuests(details.Guests);
      continue;
    }
    for (const room of details.Rooms?.Room ?? []) {
      room.Guests = blankGuests(room.Guests);
      room.Options?.Option?.forEach(sortChoices);
    }
  }
  return items;
};

// Guests

/** The service sends which fields it needs of each guest: {"@FirstNameRequired": true, "@EmailRequired": false}. */
const blankGuests = ({ AdultGuest = [], ChildGuest = [] }: Guests = {}): Guests => {
  const adults = transformGuestFields(AdultGuest);
  const children = transformGuestFields(ChildGuest, { Id: 0, Age: 0 }, true, true);
  const address = AdultGuest[0]?.Address;
  if (adults[0] && address) adults[0].Address = address;
  return { AdultGuest: adults, ChildGuest: children.length > 0 ? children : undefined };
};

/** A guest for each requirement, `from` a record that all start with. The fields are empty unless they `keepValues`. */
export const transformGuestFields = (
  requirements: readonly Guest[],
  from: Guest = {},
  withFields = true,
  keepValues = false,
): Guest[] =>
  requirements.map((requirement) => {
    const needed = Object.entries(requirement).filter(([, value]) => withFields && value);
    const fields = needed.map(([key, value]) => [fieldName(key), keepValues ? value : '']);
    const { Id, ...guest }: Guest = { ...from, ...Object.fromEntries(fields) };
    return Id ? { Id, ...guest } : guest;
  });

const fieldName = (key: string) => key.replace('@', '').replace('Required', '');

// Room options

const smokingPreferences = ['No preference', 'Non-Smoking', 'Smoking'].map((name) => `smokingPreference: ${name}`);

const sortChoices = ({ Name, Choices }: ItemOption): void => {
  const rank = (value = '') => (Name === 'smokingPreference' ? smokingPreferences.indexOf(value) : value.toUpperCase());
  Choices?.Choice?.sort((a, b) => {
    const [first, second] = [rank(a.Value), rank(b.Value)];
    return first < second ? -1 : Number(first > second);
  });
};

// The shopper's account

const lists = new Set(['PhoneNumber', 'Address', 'EmailAddress', 'Preference', 'PaymentOption']);

/** XML does not tell a list of one from a single record. What can be a list always is one, and card numbers are masked. */
export const transformUserProfileFromSOAPResponse = <Profile extends object>(profile: Profile): Profile => {
  objectWalker(profile, {
    branch: (name, { parent, value }) => {
      if (!lists.has(name)) return false;
      if (!Array.isArray(value)) Object.assign(parent, { [name]: [value] });
      // Cards hold addresses.
      return name !== 'PaymentOption';
    },
    leaf: (name, { parent, value }) => {
      if (name === '@AccountNumber') Object.assign(parent, { [name]: String(value).replaceAll('XXXX', '****-') });
    },
  });
  return profile;
};
