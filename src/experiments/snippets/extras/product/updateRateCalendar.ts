import type { RoomCriteria } from '@/api/types/searches';
import type { Id } from '@/api/types/values';
import type { StoreApi } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import { addDays, LONG_MONTH_NAMES } from '@/core/dates';
import { fieldText } from '@/core/forms/forms.selectors';
import { getSearchMerchListByProductType } from '@/shop/search/requestSearchResults/searchState.selectors';
import { getDateRange } from '@/shop/search/searchWidget/dateRange';
import { shouldShowMemberDeals } from '../account/myAccount.selectors';
import { searchWidgetFormValues } from '../pages/forms.selectors';
import { getRateCalendar } from './requestRateCalendar.actions';

/** Requests the prices of a hotel around the stay that stands in a search form. */
export const updateRateCalendar =
  ({
    roomInfo,
    numberOfMonths,
    productId,
    formId,
    defaultMerchList,
    productType,
  }: {
    roomInfo?: readonly RoomCriteria[];
    numberOfMonths?: number;
    productId: Id;
    formId: ProductType;
    defaultMerchList?: string;
    productType?: ProductType;
  }) =>
  ({ getState }: StoreApi) => {
    const state = getState();
    const values = searchWidgetFormValues(state, { id: formId });
    const { startDate: start } = getDateRange(state, { productType: formId });
    const end = start && addDays(start, Number(fieldText(values, 'numNights')));
    return getRateCalendar({
      productId,
      startDateTime: start?.toApi(true),
      endDateTime: end?.toApi(true),
      numberOfMonths,
      startMonth: start && LONG_MONTH_NAMES[start.getMonth()]?.toUpperCase(),
      startYear: start?.getFullYear(),
      memberDeal: shouldShowMemberDeals(state),
      inventoryUnit: roomInfo,
      skuId: fieldText(values, 'roomType'),
      reset: true,
      merchList: getSearchMerchListByProductType(state)({ productType, defaultMerchList }),
    });
  };
