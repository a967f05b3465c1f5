import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import type { StoreApi } from '@/core/actionKit';
import { productSpecificKeys } from '@/core/config/productTypeConfig.readers';
import { OrbelDate } from '@/core/dates';
import { getQuantityByIdWithMin } from '@/core/uiSlices/quantitySelect.selectors';
import { DatePickerManager } from '@/ui/dates/datePicker';

/** Asks for the dates and the rooms of a stay, and gives them as the hotels' results take them. */
export const pickStay = (
  { getState }: Pick<StoreApi, 'getState'>,
  onPick: (stay: { productType: 'HOTEL'; startDate: string; endDate: string; roomQty: number }) => void,
) =>
  DatePickerManager.show({
    productType: 'HOTEL',
    onConfirm: ({ startDate, endDate }) => {
      const picker = productSpecificKeys('HOTEL')?.widgetCategory ?? '';
      AnalyticsTracker.trackEvent({
        type: TYPES.LINK,
        category: 'NativeHomePage',
        action: ACTIONS.CLICK,
        label: 'HOTEL',
      });
      onPick({
        productType: 'HOTEL',
        startDate: OrbelDate.fromApi(startDate).toUrl(),
        endDate: OrbelDate.fromApi(endDate).toUrl(),
        roomQty: getQuantityByIdWithMin(getState())(picker, 1),
      });
    },
  });
