import type { StoreApi } from '@/core/actionKit';
import { maxSearchWindow, productSpecificKeys } from '@/core/config/productTypeConfig.readers';
import type { ProductType } from '@/core/config/productTypes';
import { searchWidgetForm } from '@/core/forms/forms.selectors';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { setFilterSingleDaySearchResults } from './requestSearchResults/requestSearchResults.actions';
import { setDateRange } from './searchWidget/searchDates.actions';
import { searchableLinkDates } from './searchWidget/searchWidget.selectors';

interface LinkedSearch {
  productType?: ProductType;
  /** As YYYYMMDD. */
  startDate?: string;
  endDate?: string;
  /** Of hotels. */
  roomQty?: number;
}

/**
 * Results and pages of products search for the dates of their type's form. So what a link names goes there before its
 * page opens; dates that cannot be searched for are passed over.
 */
export const takeLinkedSearch =
  ({ productType, roomQty, ...params }: LinkedSearch) =>
  ({ dispatch, getState }: StoreApi): void => {
    if (!productType) return;
    const dates = searchableLinkDates(getState(), { productType, params }, maxSearchWindow(productType));
    if (!dates) return;
    const { startDate, endDate } = dates;
    const formSelector = searchWidgetForm(productType);
    dispatch(setDateRange({ formSelector, startDate: startDate.toApi(), endDate: endDate.toApi() }));
    // All but hotels begin with the day that was chosen last.
    if (productType !== 'HOTEL') dispatch(setFilterSingleDaySearchResults({ selectedDate: startDate }));
    const picker = productSpecificKeys(productType)?.widgetCategory;
    if (picker && roomQty) dispatch(changeQuantity({ id: picker, newCount: roomQty }));
  };
