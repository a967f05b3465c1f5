/** Elements of orders and products that are lists, though a list of one can come as its bare record. */
const lists = new Set([
  'AdultGuest',
  'Availability',
  'Category',
  'CategoryGroup',
  'Characteristic',
  'ChildGuest',
  'DeferredFee',
  'EventSeat',
  'Fee',
  'Image',
  'Payment',
  'Promotion',
  'PromoCode',
  'Room',
  'Term',
  'Ticket',
]);

/**
 * Takes `null` for a member that is missing, so that readers' defaults hold, and a bare record for a list of one. Changes
 * the given record itself.
 */
export const mendResponse = <Value extends object>(value: Value): Value => {
  const members = value as Record<string, unknown>;
  for (const name in members) {
    const member = members[name];
    if (member === null) members[name] = undefined;
    else if (typeof member === 'object') {
      mendResponse(member as object);
      if (lists.has(name) && !Array.isArray(member)) members[name] = [member];
    }
  }
  return value;
};
