import type { ProfileOrder, ProfileOrderItem } from '@/api/types/account';
import type { Ticket } from '@/api/types/bookings';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { getOrders } from '@/shop/account/myAccount.selectors';
import { removeHTMLEntities } from '@/ui/htmlText';

/** Names one thing that was bought. */
export interface OrderKey {
  orderId?: string;
  orderItemId?: string;
}

type OfOrder = Pick<OrderKey, 'orderId'>;

/** The first of several orders with one id. */
const ordersById = memoizeEach(
  (orders: ReturnType<typeof getOrders>) =>
    new Map(
      [orders]
        .flat()
        .map((order) => [order['@Id'], order] as const)
        .reverse(),
    ),
);

export const orderById = (state: AppState, { orderId }: OfOrder): ProfileOrder | undefined =>
  ordersById(getOrders(state)).get(orderId);

const itemOf = (order: ProfileOrder | undefined, itemId: string | undefined): ProfileOrderItem | undefined =>
  [order?.OrderItems?.OrderItem ?? []].flat().find((item) => item['@Id'] === itemId);

export const orderItemById = (state: AppState, { orderId, orderItemId }: OrderKey) =>
  itemOf(orderById(state, { orderId }), orderItemId);

export const isCancelled = (order: ProfileOrder | undefined): boolean => order?.Status?.['@StatusCode'] !== 'SUCCESS';

export const isOrderCancelled = (state: AppState, key: OfOrder): boolean => isCancelled(orderById(state, key));

const ticketsOf = (item: ProfileOrderItem | undefined): readonly Ticket[] =>
  item?.TicketingInfo?.Tickets?.Ticket ?? EMPTY_LIST;

export const orderTicketingInfo = (state: AppState, key: OrderKey) => ticketsOf(orderItemById(state, key));

/** What the order tells of the product, which may have left the catalogue. */
export const productOf = (item: ProfileOrderItem | undefined) => {
  const product: NonNullable<ProfileOrderItem['ProductInfo']> = item?.ProductInfo ?? EMPTY_RECORD;
  return {
    productId: product['@ProductId'],
    /** That of a package is "AIR/HOTEL PACKAGE". */
    productType: product['@ProductType']?.toUpperCase(),
    productName: removeHTMLEntities(product['@ProductName']),
    eventDate: product['@EventDate'],
    eventEndDate: product['@EventEndDate'],
  };
};

const detailsOf = memoizeEach((order: ProfileOrder) =>
  memoizeEach((itemId: string | undefined) => {
    const item = itemOf(order, itemId);
    return {
      confirmationNumber: order['@ConfirmationNumber'],
      orderDate: order['@OrderDate'],
      total: order['@Total'],
      productInfo: productOf(item),
      ticketQuantity: ticketsOf(item).length,
      isOrderCancelled: isCancelled(order),
    };
  }),
);

/** What a card tells of a purchase. Of an unknown one all fields are empty, and it counts as cancelled. */
export const orderDetails = (state: AppState, { orderId, orderItemId }: OrderKey) =>
  detailsOf(orderById(state, { orderId }) ?? EMPTY_RECORD)(orderItemId);

export const getOrderItemCancellationTerms = (state: AppState, key: OrderKey): string | undefined =>
  [orderItemById(state, key)?.CancellationInfo?.Terms?.Term ?? []]
    .flat()
    .map((term) => (typeof term === 'string' ? term : term.$))
    .filter(Boolean)
    .join('\n\n') || undefined;
