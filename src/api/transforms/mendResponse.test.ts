import { mendResponse } from './mendResponse';

test('what the service sends in place of a list or an entry counts as none, or as its only entry', () => {
  const lists = [null, '', { Quantity: 1, Fee: 5 }, [null, {}, null, null]];
  const OrderItem = lists.map((Availability) => ({ Availability }));
  expect(mendResponse({ Results: { OrderItem, RefInfo: null, Notes: '' } })).toEqual({
    Results: { OrderItem: [{}, {}, { Availability: [{ Quantity: 1, Fee: 5 }] }, { Availability: [{}] }], Notes: '' },
  });
});
