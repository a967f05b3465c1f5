import type { OrderItem } from '@/api/types/orderItems';
import {
  assignedSeatsForCartItem,
  isTripInsuranceItem,
  quantityForCartItem,
  singlePriceForCartItem,
} from './cartItem.selectors';

/*
 * What has become of the lines of the cart, compared with what they were or were offered as.
 */

/** Whether both are the same tickets or rooms, in any number. */
const isSameSku = (item: OrderItem, other: OrderItem): boolean => item['@EquivalencyKey'] === other['@EquivalencyKey'];

/** How many of the same tickets or rooms there are. */
export const countOf = (items: readonly OrderItem[], sku: OrderItem): number =>
  items.reduce((sum, item) => (isSameSku(item, sku) ? sum + (quantityForCartItem(item) ?? 1) : sum), 0);

/** The lines of which there is less than before. An insurance goes with the last one that it covers. */
export const linesLost = (before: readonly OrderItem[], after: readonly OrderItem[]): readonly OrderItem[] =>
  before.filter((item) => !isTripInsuranceItem(item) && countOf(after, item) < countOf(before, item));

/**
 * The lines that differ from what they were, when that is known: the same number of the same tickets or rooms. There can be
 * two such lines, as at the members' price and at the usual one.
 */
const linesChanged = (
  before: readonly OrderItem[],
  after: readonly OrderItem[],
  hasChanged: (held: OrderItem, line: OrderItem) => boolean,
): readonly OrderItem[] =>
  after.filter((line) => {
    const same = before.filter(
      (item) => isSameSku(item, line) && quantityForCartItem(item) === quantityForCartItem(line),
    );
    return same.length > 0 && same.every((held) => hasChanged(held, line));
  });

/** The lines that cost more than before. An insurance does with all that it covers. */
export const linesDearer = (before: readonly OrderItem[], after: readonly OrderItem[]): readonly OrderItem[] =>
  linesChanged(before, after, (held, line) => {
    if (isTripInsuranceItem(line)) return false;
    // Fees and taxes can rise, too.
    return isAbove(line.Price, held.Price) || isAbove(line.Total, held.Total);
  });

/** The lines of which each ticket costs more than it was offered at. */
export const linesAbove = (offered: readonly OrderItem[], lines: readonly OrderItem[]): readonly OrderItem[] =>
  lines.filter((line) =>
    offered.some((row) => isSameSku(row, line) && isAbove(singlePriceForCartItem(line), singlePriceForCartItem(row))),
  );

/** By more than the cents that come from rounding. */
const isAbove = (price = 0, known = Infinity): boolean => price - known > 0.1;

/** The lines whose seats are others than before, though it is the same number of the same tickets. */
export const linesWithOtherSeats = (before: readonly OrderItem[], after: readonly OrderItem[]): readonly OrderItem[] =>
  linesChanged(before, after, (held, line) => {
    const seats = assignedSeatsForCartItem(line);
    return seats.length > 0 && JSON.stringify(seats) !== JSON.stringify(assignedSeatsForCartItem(held));
  });
