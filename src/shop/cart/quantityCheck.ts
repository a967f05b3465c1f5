import { ProductInfo } from '@/api/api.constants';
import { getSearchResults } from '@/api/dromethApi';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import type { SkuQuantity } from '@/api/types/orders';
import type { SearchQuery } from '@/api/types/searches';
import type { StoreApi } from '@/core/actionKit';
import { PRODUCT_TYPE } from '@/core/config/productTypes';
import type { AppState } from '@/core/store/state';
import { loadedSkusQuerySelector } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { cartItemsSkuQuantitiesSelector } from './cart.selectors';
import { isHotelItem, productTypeForCartItem, quantityForCartItem } from './lines/cartItem.selectors';

export interface QuantityCheck {
  skuQuantities: readonly SkuQuantity[];
  /** The search that has found the new entries. By default the one for the ticket types on screen. */
  originalQuery?: SearchQuery;
  /** Takes whatever the service finds, in any quantity. */
  skipFilter?: boolean;
  shouldUpdateQuanityForHotels?: boolean;
  /** Whether entries in a new quantity are searched for again at all. */
  updateQuantities?: boolean;
  /** They then stay in their places, not behind the others. */
  keepsOrder?: boolean;
}

/** What has become of an entry. */
export interface CheckedEntry {
  entry: SkuQuantity;
  /** The entry itself, what the service offers in its quantity, or nothing. */
  offers: readonly SkuQuantity[];
}

/**
 * The service knows each quantity of a ticket type under an id of its own. So every entry whose quantity is new is
 * searched for again. Entries that need no search come first, and hotel rooms that may not be searched last.
 */
export const checkQuantities = async (
  state: AppState,
  {
    skuQuantities,
    originalQuery = loadedSkusQuerySelector(state),
    skipFilter = false,
    shouldUpdateQuanityForHotels = true,
    updateQuantities = true,
    keepsOrder = false,
  }: QuantityCheck,
): Promise<CheckedEntry[]> => {
  const held = cartItemsSkuQuantitiesSelector(state);
  const heldQuantities = new Map(held.map(({ sku, qty }) => [equivalencyKey(sku), qty]));
  const isUnchanged = (entry: SkuQuantity) => {
    const { sku, qty } = entry;
    if (!updateQuantities || held.includes(entry)) return true;
    const productType = productTypeForCartItem(sku);
    if (productType === PRODUCT_TYPE.AIR || productType === PRODUCT_TYPE.RESTAURANT) return true;
    const isInQuantity = !sku.Availability || (quantityForCartItem(sku) ?? 0) === qty;
    return isInQuantity && heldQuantities.get(equivalencyKey(sku)) === qty;
  };
  const isKeptRoom = ({ sku }: SkuQuantity) => !shouldUpdateQuanityForHotels && isHotelItem(sku);

  const search = async (entry: SkuQuantity): Promise<CheckedEntry> => {
    const rows = await findInQuantity(entry, originalQuery);
    const offers = rows.map((sku) => ({ sku, qty: quantityForCartItem(sku) }));
    const isWanted = ({ sku, qty }: SkuQuantity) =>
      equivalencyKey(sku) === equivalencyKey(entry.sku) && qty === entry.qty;
    return { entry, offers: skipFilter ? offers : offers.filter(isWanted) };
  };

  const asTheyAre = (entries: readonly SkuQuantity[]) => entries.map((entry) => ({ entry, offers: [entry] }));
  const changed = skuQuantities.filter((entry) => !isUnchanged(entry));
  const checked = [
    ...asTheyAre(skuQuantities.filter(isUnchanged)),
    ...(await Promise.all(changed.filter((entry) => !isKeptRoom(entry)).map(search))),
    ...asTheyAre(changed.filter(isKeptRoom)),
  ];
  if (!keepsOrder) return checked;
  return checked.sort((a, b) => skuQuantities.indexOf(a.entry) - skuQuantities.indexOf(b.entry));
};

const findInQuantity = async ({ sku, qty }: SkuQuantity, originalQuery?: SearchQuery) => {
  const productType = productTypeForCartItem(sku);
  const { orderItems = [] } = await getSearchResults(
    {
      ...originalQuery,
      productInfoFlags: ProductInfo.Flags.CustomerRating,
      skuId: sku['@SkuId'],
      productId: undefined,
      quantity: qty,
      // Since the last try, others may have bought them.
      noCache: true,
      ...(productType === PRODUCT_TYPE.HOTEL && { aggregateLevel: 'SKU', ignoreAggregate: false }),
    },
    productType,
  );
  return orderItems;
};

export const _getSkusWithQuantityEncodedInKeys = async ({
  getState,
  ...check
}: QuantityCheck & Pick<StoreApi, 'getState'>): Promise<SkuQuantity[]> =>
  (await checkQuantities(getState(), check)).flatMap(({ offers }) => offers);
