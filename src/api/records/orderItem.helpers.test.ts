import type { OrderItem } from '../types/orderItems';
import {
  addLegacyTransform,
  assignedSeatsForOrderItem,
  isAirHotelItem,
  packageGuestCount,
  resortFeeInfo,
  sumResortFees,
  termsWithTypeCodes,
} from './orderItem.helpers';

/** Two rooms for three nights. */
const stay = (FeeValue: number, FeeDetails = 'wifi, gym,, '): OrderItem => ({
  '@xsi.type': 'HotelOrderItem',
  '@ProductName': 'Quiet Fox',
  Availability: [{ Quantity: 2 }, { Quantity: 2 }, { Quantity: 2 }],
  BookingDetails: {
    DeferredFees: { DeferredFee: [{ Name: 'Deposit' }, { Name: 'Resort Fee', FeeValue, FeeDetails }] },
  },
});
const flight: OrderItem = { '@xsi.type': 'AirOrderItem', Availability: [{ Quantity: 3 }] };
const packageOf = (...OrderItem: OrderItem[]): OrderItem => ({
  '@xsi.type': 'PackageOrderItem',
  Components: { OrderItem },
});

test.each<[string, OrderItem, boolean, number, string[]]>([
  ['a stay', stay(39.55), false, 237.3, ['Quiet Fox']],
  ['a flight with a stay', packageOf(flight, flight, stay(10)), true, 60, ['Quiet Fox']],
  ['flights alone', packageOf(flight, flight), false, 0, []],
  ['a fee for nothing', stay(10, ' , '), false, 60, []],
])('resort fees of %s', (_, item, isAirHotel, total, names) => {
  expect(isAirHotelItem(item)).toBe(isAirHotel);
  expect(sumResortFees([item, {}])).toBe(total);
  expect(resortFeeInfo([item, {}]).map(({ name }) => name)).toEqual(names);
});

test('what a resort fee pays for is listed', () => {
  expect(resortFeeInfo([stay(10)])).toEqual([{ name: 'Quiet Fox', fee: 10, details: ['wifi', ' gym'] }]);
  expect(packageGuestCount(packageOf(flight, stay(10)))).toBe(3);
});

test('seats stand in the order of the house, always as the same list', () => {
  const seat = (number: number) => ({ '@Section': 'Section 101', '@Row': 'Row B', '@Seat': `Seat ${number}` });
  const item: OrderItem = {
    '@SupportsAssignedSeats': true,
    BookingDetails: { SeatAssignments: { EventSeat: [seat(10), seat(9)] } },
  };
  expect(assignedSeatsForOrderItem(item)).toEqual([
    { section: '101', row: 'B', seat: '9' },
    { section: '101', row: 'B', seat: '10' },
  ]);
  expect(assignedSeatsForOrderItem(item)).toBe(assignedSeatsForOrderItem(item));
  expect(assignedSeatsForOrderItem({ ...item, '@SupportsAssignedSeats': false })).toEqual([]);
});

test('terms are found by their codes', () => {
  const Term = [{ '@TypeCode': 'A', $: 'One' }, { '@TypeCode': 'B', $: 'Two' }, { '@TypeCode': 'A' }, { $: 'Three' }];
  expect(termsWithTypeCodes({ BookingDetails: { Terms: { Term } } }, ['A'])).toEqual(['One']);
});

test('a row gets the fields that lists show', () => {
  const details = { 'Tour length': '90', 'Age/Height/Weight restrictions': 'None', 'Male entry from': '$30' };
  const row = {
    '@ProductId': 7,
    '@ProductName': 'Glass Orchestra',
    Price: 80.4,
    Availability: [{ Quantity: 2 }],
    Content: {
      CustomerReviewCount: 1234,
      Details: { Detail: Object.entries(details).map(([Name, Value]) => ({ Name, Value })) },
    },
  };
  expect(addLegacyTransform(row)).toMatchObject({
    ...row,
    TourLength: '90',
    AgeHeightWeightRestrictions: 'None',
    MaleEntry: '$30',
    ProductId: 7,
    ProductName: 'Glass Orchestra',
    TotalReviews: '1,234',
    ProductPrice: 80,
    ProductPriceFull: 40.2,
    hasPromotions: false,
  });
});
