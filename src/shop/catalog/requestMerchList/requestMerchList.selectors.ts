import type { MerchandisingResult } from '@/api/dromethApi';
import type { Id } from '@/api/types/values';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { EMPTY_LIST } from '@/core/util/empty';
import { firstOfEach } from '@/core/util/firstOfEach';
import { memoizeEach } from '@/core/util/memoizeEach';

export type ListItem = NonNullable<NonNullable<MerchandisingResult['Items']>['Item']>[number];

export const listsByCode = (state: AppState) => state.merchList.merchListsByCode;

export const distinctIds = createSelector([listsByCode], (lists) =>
  memoizeEach((code: string): readonly Id[] =>
    distinctProducts(itemsOf(lists[code])).flatMap((item) => item['@ProductId'] ?? []),
  ),
);

/** The products on a list, in its own order. */
export const getDistinctMerchListItemIds = (state: AppState, code: string) => distinctIds(state)(code);

export const itemsOf = (list?: MerchandisingResult): readonly ListItem[] => list?.Items?.Item ?? EMPTY_LIST;

export const distinctProducts = (items: readonly ListItem[]) =>
  firstOfEach(items, (item) => String(item['@ProductId']));
