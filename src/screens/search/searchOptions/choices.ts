import type { Id } from '@/api/types/values';
import type { SortId } from '@/core/config/sortNames';
import { useDispatch, useSelector } from '@/core/store/hooks';
import {
  setFilterSearchResults,
  setSearchParams,
} from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { getFilter, getSortId } from '@/shop/search/requestSearchResults/searchState.selectors';
import { Modal } from '@/ui';
import { runAfterInteractions } from '@/ui/interactions';

/** One filter of the results, whatever control shows it. */
export const useFilter = (id: Id, category: string) => {
  const dispatch = useDispatch();
  const checked = useSelector((state) => getFilter(state)({ id, category }) !== undefined);
  return {
    checked,
    toggle: () => void dispatch(setFilterSearchResults({ filters: [{ id, category, checked: !checked }] })),
  };
};

/** One order of the results. Its choice closes the sheet, once the shopper has seen it taken. */
export const useSort = (sortId: SortId) => {
  const dispatch = useDispatch();
  const current = useSelector((state) => getSortId(state)());
  const choose = async () => {
    if (sortId) await dispatch(setSearchParams({ sortId }));
    runAfterInteractions(() => Modal.dismiss(), 500);
  };
  return { isSelected: sortId === current || (isPriceOfWeb(sortId) && isPriceOfWeb(current)), choose };
};

/** The web site has one control for both. */
const isPriceOfWeb = (sortId?: SortId) => sortId === 'priceWWWLowToHigh' || sortId === 'priceWWWHighToLow';
