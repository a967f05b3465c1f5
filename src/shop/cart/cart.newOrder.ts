import { PRETTY_ORDER_ITEM_NAME, PRICE_CHANGE_ERROR_CODES } from '@/api/api.constants';
import { packageGuestCount } from '@/api/records/orderItem.helpers';
import type { ErrorRecord } from '@/api/types/errors';
import type { OrderItem } from '@/api/types/orderItems';
import type { Order } from '@/api/types/orders';
import { add, subtract } from '@/core/util/money';
import type { CartStatus } from './cart.states';
import type { CartState, GiftCards } from './cart.types';

/*
 * What becomes of the cart when the service sends a new order for it.
 */

/**
 * Lays an order of the service over the cart. What is left to pay stays ours: the service knows nothing of the gift cards
 * until the booking.
 */
export const _getNewState = (prior: CartState, order: Order, status: CartStatus): CartState => {
  const { PromoCodes, isUnconfirmed, ...kept } = prior;
  const isSameTotal = order.Total === prior.Total;
  const cart = {
    ...kept,
    ...order,
    Fees: order.Fees ?? { Fee: [] },
    OrderItems: { OrderItem: order.OrderItems?.OrderItem ?? [] },
    BalanceDue: isSameTotal ? (prior.BalanceDue ?? order.Total) : order.Total,
    status,
  };
  return isSameTotal || !prior.GiftCards ? cart : reapplyGiftCards(cart, order.Total, prior.GiftCards);
};

/** Pays a new balance with the cards that are applied, the first one first. */
export const reapplyGiftCards = (cart: CartState, balanceDue: number | undefined, cards: GiftCards): CartState => {
  let due = balanceDue ?? 0;
  const applied = Object.entries(cards).map(([number, { Balance, Applied }]) => {
    const available = add(Balance, Applied);
    const taken = Math.min(available, due);
    due = subtract(due, taken);
    return [number, { Balance: subtract(available, taken), Applied: taken }];
  });
  return { ...cart, BalanceDue: due, GiftCards: Object.fromEntries(applied) };
};

/** An error for each item that the service has marked and that has become dearer. */
export const _processCartValidationErrors = ({
  priorCart,
  newCart,
}: {
  priorCart: Order;
  newCart: Order;
}): ErrorRecord[] =>
  (newCart.OrderItems?.OrderItem ?? []).flatMap((item) => {
    const priorItem = item.Errors && priorCart.OrderItems?.OrderItem?.find((prior) => isSameOffer(prior, item));
    if (!priorItem) return [];
    const guests = packageGuestCount(item);
    const change = add(subtract(item.Total, priorItem.Total) / (guests || 1));
    return change > 0 ? priceIncrease(item, change, guests ? ' per person' : '') : [];
  });

const isSameOffer = (prior: OrderItem, item: OrderItem) =>
  (item['@xsi.type'] === 'PackageOrderItem' && prior['@xsi.type'] === 'PackageOrderItem') ||
  prior['@EquivalencyKey'] === item['@EquivalencyKey'];

const priceIncrease = ({ '@xsi.type': type }: OrderItem, change: number, suffix: string): ErrorRecord => ({
  code: PRICE_CHANGE_ERROR_CODES.TOTAL_CHANGE,
  messageDef: {
    id: `api-${PRICE_CHANGE_ERROR_CODES.TOTAL_CHANGE}`,
    defaultMessage: 'The price of your {orderItemName} has increased by {priceChange}{suffix}',
    values: {
      orderItemName: (PRETTY_ORDER_ITEM_NAME[type ?? ''] ?? 'item').toLowerCase(),
      priceChange: `$${change}`,
      suffix,
    },
  },
});
