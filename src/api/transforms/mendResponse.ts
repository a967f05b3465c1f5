/** Elements of orders and products that are lists, though a list of one can come as its bare record. */
const lists = new Set([
  'AdultGuest',
  'Availability',
  'Category',
  'CategoryGroup',
  'Characteristic',
  'ChildGuest',
  'Choice',
  'DeferredFee',
  'EventSeat',
  'Fee',
  'Image',
  'NightPricing',
  'Option',
  'Payment',
  'Promotion',
  'PromoCode',
  'Room',
  'Term',
  'Ticket',
]);

/**
 * Takes `null` for a member or an entry that is missing, so that readers' defaults hold, and for a list a bare record or an
 * empty text, too. Changes the given record itself.
 */
export const mendResponse = <Value extends object>(value: Value): Value => {
  if (Array.isArray(value)) dropNulls(value);
  const members = value as Record<string, unknown>;
  for (const name in members) {
    const member = members[name];
    if (member === null || (member === '' && lists.has(name))) members[name] = undefined;
    else if (typeof member === 'object') {
      mendResponse(member as object);
      if (lists.has(name) && !Array.isArray(member)) members[name] = [member];
    }
  }
  return value;
};

const dropNulls = (list: unknown[]): void => {
  for (let index = list.indexOf(null); index >= 0; index = list.indexOf(null, index)) list.splice(index, 1);
};
