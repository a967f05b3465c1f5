import { mendResponse } from './mendResponse';

test('what the service sends in place of a list counts as none, or as its only entry', () => {
  const OrderItem = [{ Availability: null }, { Availability: { Quantity: 1, Fee: 5 } }, { Availability: [{}] }];
  expect(mendResponse({ Results: { OrderItem, RefInfo: null } })).toEqual({
    Results: { OrderItem: [{}, { Availability: [{ Quantity: 1, Fee: 5 }] }, { Availability: [{}] }] },
  });
});
