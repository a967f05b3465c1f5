import { makeClientInfoNode } from '../requestNodes';
import { urls } from '../service.urls';
import type { WithErrors } from '../types/errors';
import type { OrderItem } from '../types/orderItems';
import { $post } from './core';

/** Without an item when the quantity cannot be had. */
export type ItemQuantityResponse = { UpdateItemQuantityResponse?: WithErrors & { OrderItem?: OrderItem } };

/** The same tickets or rooms in other quantities, each with the id that stands for it. */
export const updateItemQuantity = async ({
  items = [],
  makeClientInfoNodeFn = makeClientInfoNode,
}: {
  items?: readonly { ItemId?: string; Quantity?: number }[];
  makeClientInfoNodeFn?: () => object;
}): Promise<ItemQuantityResponse[]> =>
  Promise.all(
    items.map(({ ItemId, Quantity }) =>
      $post<ItemQuantityResponse>(urls().UPDATE_ITEM_QUANTITY, {
        UpdateItemQuantityRequest: { ...makeClientInfoNodeFn(), ItemId, Quantity },
      }),
    ),
  );
