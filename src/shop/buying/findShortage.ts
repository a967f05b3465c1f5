import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { MessageDefinition } from '@/api/types/errors';
import type { OrderItem } from '@/api/types/orderItems';
import type { SkuQuantity } from '@/api/types/orders';
import type { StoreApi } from '@/core/actionKit';
import { counted } from '@/core/util/text';
import { resetSelectedSkuForm } from '@/shop/tickets/productSkus/productSkus.actions';
import { refreshSkus } from '@/shop/tickets/productSkus/productSkus.nativeActions';
import { getAdjustedQuantityAvailable, isSkuSoldOut } from '@/shop/tickets/productSkus/ticketsLeft';
import { getTicketTypeQuantityByKey } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { setSkuFormErrors } from './skuForm.errors';

/**
 * Call it once the service has been asked for the chosen tickets in their numbers. When it lacks some, the flow ends with
 * what this gives: which they are, and how many are left. The service itself says neither, so they are loaded anew.
 */
export const findShortage = async (api: StoreApi, chosen: readonly SkuQuantity[]) => {
  const missing = chosen.filter(
    ({ sku, qty }) => getTicketTypeQuantityByKey(api.getState(), { key: equivalencyKey(sku) }) !== qty,
  );
  if (missing.length === 0) return undefined;

  const refreshed = await refreshSkus(api).catch(() => undefined);
  if (!refreshed) return setSkuFormErrors();
  const { orderItems = [] } = refreshed;
  const now = ({ sku }: SkuQuantity) => orderItems.find((item) => equivalencyKey(item) === equivalencyKey(sku));
  // Nobody could take them back in a row that is sold out.
  api.dispatch(resetSelectedSkuForm(missing.filter((entry) => isSkuSoldOut(now(entry))).map(({ sku }) => sku)));
  const messages = missing.flatMap((entry) => shortageOf(entry, now(entry)) ?? []);
  return setSkuFormErrors(messages.length > 0 ? messages : undefined);
};

const shortageOf = ({ sku, qty = 0 }: SkuQuantity, now: OrderItem | undefined): MessageDefinition | undefined => {
  const skuName = sku['@SkuName'];
  if (isSkuSoldOut(now))
    return {
      id: 'tickets.sold-out',
      defaultMessage: '“{skuName}” is sold out now. Please choose other tickets or another time.',
      values: { skuName },
    };
  const left = getAdjustedQuantityAvailable(now);
  if (left >= qty) return undefined;
  return {
    id: 'tickets.too-few',
    defaultMessage: '“{skuName}” has only {tickets} left. Please choose fewer.',
    values: { skuName, tickets: counted(left, 'ticket') },
  };
};
