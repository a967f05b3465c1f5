import type { MerchandisingResult } from '@/api/dromethApi';
import { isAwaited } from '@/api/search.fetchStates';
import type { Product } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  distinctIds,
  distinctProducts,
  itemsOf,
  type ListItem,
  listsByCode,
} from '@/shop/catalog/requestMerchList/requestMerchList.selectors';

/** A list, or a list of lists. */
interface ListTree<Entry = unknown> {
  code?: string;
  name?: string;
  link?: string;
  label?: string;
  items: readonly Entry[];
}

export const isFetching = ({ merchList }: AppState): boolean => isAwaited(merchList.fetchState);

const productsById = (state: AppState) => state.merchList.refInfoById;

export const getRefInfoByIdFactory = createSelector(
  [productsById],
  (products) =>
    (productId: Id): Product | undefined =>
      products[productId],
);

export const getMerchListByCodeFactory = createSelector(
  [listsByCode],
  (lists) =>
    (code: string): MerchandisingResult | undefined =>
      lists[code],
);

type Transform = (product?: Product) => object;

/** Gives a list with its products, as they are or as `transform` makes them. The first transform for a code counts. */
export const getMerchListFactory = createSelector([listsByCode, productsById], (lists, products) => {
  const treeOf = (list: MerchandisingResult, transform?: Transform): ListTree => {
    const { '@Code': code, '@Name': name, Children } = list;
    if (Children?.MerchandisingResult)
      return { code, name, items: Children.MerchandisingResult.map((child) => treeOf(child, transform)) };
    return {
      ...headOf(list),
      items: itemsOf(list).map((item) => {
        const refInfo = products[item['@ProductId'] ?? ''];
        return { ...item, ...(transform ? transform(refInfo) : { refInfo }) };
      }),
    };
  };

  const treeWith = memoizeEach(
    ({ code, transform }: { code: string; transform?: Transform }) => {
      const list = lists[code];
      return list ? treeOf(list, transform) : EMPTY_LIST;
    },
    ({ code }) => code,
  );
  return (code: string, transform?: Transform) => treeWith({ code, transform });
});

/** Gives the lists within a list, each with its products in the order of their ranks. */
export const getRankedRefProductsForNestedMerchList = createSelector([listsByCode, productsById], (lists, products) =>
  memoizeEach((code: string): readonly ListTree<Product>[] => {
    const groups = lists[code]?.Children?.MerchandisingResult?.filter(({ Items }) => Items?.Item);
    if (!groups) return EMPTY_LIST;
    return groups.map((group) => ({
      ...headOf(group),
      items: distinctProducts(inOrderOfRank(itemsOf(group))).flatMap(
        (item) => products[item['@ProductId'] ?? ''] ?? [],
      ),
    }));
  }),
);

const dateRanges = createSelector([listsByCode], (lists) =>
  memoizeEach((code: string): { startDate?: string; endDate?: string } => {
    const groups = Object.values(lists).flatMap((list) => list.Children?.MerchandisingResult ?? [list]);
    const group = groups.find((list) => list['@Code'] === code);
    const dates = itemsOf(group)
      .flatMap((item) => item['@StartDate'] || [])
      .sort();
    return dates.length > 0 ? { startDate: dates[0], endDate: dates.at(-1) } : EMPTY_RECORD;
  }),
);

/** The first and the last day for which a list has something. */
export const getDateRangeByMerchListCode = (state: AppState, { merchListCode }: { merchListCode: string }) =>
  dateRanges(state)(merchListCode);

/** By code: what each list is called, and its products in the order of their ranks with their offers. */
export const getRankedRefProductsByMerchListCodes = createSelector([listsByCode, productsById], (lists, products) =>
  Object.fromEntries(
    Object.entries(lists)
      .filter(([, list]) => itemsOf(list).length > 0)
      .map(([code, list]) => {
        const items = distinctProducts(inOrderOfRank(itemsOf(list))).map(({ '@ProductId': id = '', Promotions }) => ({
          ...products[id],
          ...(Promotions && { Promotions }),
        }));
        return [code, { name: list['@Name'], items }];
      }),
  ),
);

const rankedProducts = createSelector([distinctIds, productsById], (idsOf, products) =>
  memoizeEach((code: string): readonly (Product | undefined)[] => idsOf(code).map((id) => products[id])),
);

export const getProductRefInfoByRank = (state: AppState, code: string) => rankedProducts(state)(code);

/** The list of all that is on sale of a product type. */
export const getMerchListNameByProductType = (state: AppState, { productType }: { productType: ProductType }) =>
  listsByCode(state)[`${productType}CurrentProducts`];

export const getTransportationOffer = (state: AppState): ListItem | undefined =>
  itemsOf(listsByCode(state)['guestInfo.transportation'])[0];

const headOf = (list: MerchandisingResult) => ({
  code: list['@Code'],
  name: list['@Name'],
  link: list['@MoreProductsLink'],
  label: list['@MoreProductsLinkLabel'],
});

const inOrderOfRank = (items: readonly ListItem[]) =>
  [...items].sort((a, b) => (a['@Rank'] ?? Infinity) - (b['@Rank'] ?? Infinity) || 0);
