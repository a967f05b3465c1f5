import type { Guests } from '../types/bookings';
import type { OrderItem } from '../types/orderItems';
import type { Order } from '../types/orders';
import { transformOrderResponse, transformUserProfileFromSOAPResponse } from './order';

const required = { '@FirstNameRequired': true, '@LastNameRequired': true, '@EmailRequired': false };
const needed: Guests = {
  AdultGuest: [{ '@Id': 4, ...required, Address: { City: 'Ardenza' } }, required],
  ChildGuest: [{ '@AgeRequired': true, '@Id': 3 }, { '@FirstNameRequired': true }],
};
const blank = {
  AdultGuest: [
    { FirstName: '', LastName: '', Address: { City: 'Ardenza' } },
    { FirstName: '', LastName: '' },
  ],
  ChildGuest: [
    { Id: 3, Age: true },
    { Age: 0, FirstName: true },
  ],
};

const itemsOf = (OrderItem: OrderItem[]) => transformOrderResponse({ OrderItems: { OrderItem } }).OrderItems?.OrderItem;

test('guests get the fields that the service needs, also behind an item that needs nothing', () => {
  const show = { '@xsi.type': 'ShowOrderItem' as const, BookingDetails: { Guests: needed } };
  const hotel = { '@xsi.type': 'HotelOrderItem' as const, BookingDetails: { Rooms: { Room: [{ Guests: needed }] } } };
  expect(itemsOf([{ '@ItemId': 'no details' }, show, hotel])).toEqual([
    { '@ItemId': 'no details' },
    { '@xsi.type': 'ShowOrderItem', BookingDetails: { Guests: blank } },
    { '@xsi.type': 'HotelOrderItem', BookingDetails: { Rooms: { Room: [{ Guests: blank }] } } },
  ]);
});

test.each([
  ['smokingPreference', ['Smoking', 'Non-Smoking', 'No preference'], ['No preference', 'Non-Smoking', 'Smoking']],
  ['bed', ['two', 'King', 'queen'], ['King', 'queen', 'two']],
])('the choices of %s are put in order', (Name, sent, shown) => {
  const values = (names: string[]) => names.map((name) => ({ Value: `${Name}: ${name}` }));
  const Room = [{ Options: { Option: [{ Name, Choices: { Choice: values(sent) } }, { Name: 'none' }] } }];
  expect(itemsOf([{ '@xsi.type': 'HotelOrderItem', BookingDetails: { Rooms: { Room } } }])).toMatchObject([
    { BookingDetails: { Rooms: { Room: [{ Options: { Option: [{ Choices: { Choice: values(shown) } }, {}] } }] } } },
  ]);
});

test('an order without a list of items has none, and keeps all else', () => {
  const order: Order = JSON.parse('{"@CartId":"A1","OrderItems":{"OrderItem":{"@ItemId":"1"}}}');
  expect(transformOrderResponse(order)).toEqual({ '@CartId': 'A1', OrderItems: { OrderItem: [] } });
  expect(transformOrderResponse(undefined)).toEqual({ OrderItems: { OrderItem: [] } });
});

test('single records of an account become lists, at its cards too, whose numbers are masked', () => {
  const card = {
    AccountInfo: { '@AccountNumber': 'XXXXXXXXXXXX1111' },
    BillingInfo: { Address: { '@PostalCode': '1' } },
  };
  const profile = { PhoneNumbers: { PhoneNumber: { '@Type': 'PHONE' } }, PaymentOptions: { PaymentOption: card } };
  expect(transformUserProfileFromSOAPResponse({ AccessToken: 't', UserProfile: profile })).toEqual({
    AccessToken: 't',
    UserProfile: {
      PhoneNumbers: { PhoneNumber: [{ '@Type': 'PHONE' }] },
      PaymentOptions: {
        PaymentOption: [
          {
            AccountInfo: { '@AccountNumber': '****-****-****-1111' },
            BillingInfo: { Address: [{ '@PostalCode': '1' }] },
          },
        ],
      },
    },
  });
});
