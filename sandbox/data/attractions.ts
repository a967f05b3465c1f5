import type { Listing } from '../products';
import { everyDay } from '../time';
import { counterTerms, gateTerms } from './terms';

export const attractions: readonly Listing[] = [
  {
    id: 401,
    type: 'ATTRACTION',
    name: 'Cloud Wheel',
    weight: 1,
    venue: 'The Observatory',
    area: 'On The Strip',
    address: { street: '300 Grand Avenue', postalCode: '93509', latitude: 34.995, longitude: -117.02 },
    description: 'Thirty minutes around, five hundred feet up. Tickets are good for any turn of their day.',
    details: { 'Property Name': 'The Observatory', Location: 'On The Strip', 'Age Restriction': '' },
    categories: [1056],
    pictures: ['attraction-01.jpg', 'attraction-05.jpg'],
    reviews: { count: 4196, average: 4.4 },
    ordersToday: 31,
    untimed: true,
    // Closed on Tuesdays.
    schedule: { rules: [{ weekdays: [1, 3, 4, 5, 6, 7], times: ['00:00'] }] },
    hours: [
      { weekday: 'Monday', open: '10:00', close: '22:00' },
      { weekday: 'Tuesday' },
      { weekday: 'Wednesday', open: '10:00', close: '22:00' },
      { weekday: 'Thursday', open: '10:00', close: '22:00' },
      { weekday: 'Friday', open: '09:00', close: '23:30' },
      { weekday: 'Saturday', allDay: true },
      { weekday: 'Sunday', open: '09:00', close: '21:00' },
    ],
    terms: gateTerms,
    skus: [
      {
        id: 4011,
        name: 'One turn',
        price: 32,
        basePrice: 38,
        capacity: 900,
        fulfillment: ['PRINT_AT_HOME'],
        tickets: 'picture',
      },
      { id: 4012, name: 'One turn, child', price: 16, capacity: 900, childRate: true, tickets: 'picture' },
    ],
  },
  {
    id: 402,
    type: 'ATTRACTION',
    name: 'Treetop Line',
    weight: 3,
    area: 'Canyon Rd',
    address: { street: '900 Canyon Road', postalCode: '93505', latitude: 35.05, longitude: -117.09 },
    description: 'Seven wires between eight trees. The last one is longer than you think.',
    details: { Location: 'Canyon Rd', 'Age/Height/Weight restrictions': 'From 4 feet', 'Age Restriction': '8' },
    categories: [1281, 1054],
    pictures: ['attraction-02.jpg', 'attraction-08.jpg'],
    reviews: { count: 521, average: 4.6 },
    ordersToday: 7,
    schedule: {
      rules: [{ weekdays: everyDay, times: ['09:00', '10:30', '12:00', '14:00', '15:30', '17:00'] }],
    },
    minutes: 80,
    terms: counterTerms,
    skus: [
      {
        id: 4021,
        name: 'All seven wires',
        notes: 'Two hours with the walk back, harness &amp; helmet included.',
        price: 74,
        fee: 6,
        capacity: 10,
        fulfillment: ['PRINT_AT_HOME'],
        tickets: 'link',
      },
    ],
  },
];
