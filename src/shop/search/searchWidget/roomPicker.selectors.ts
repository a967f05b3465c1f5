import type { RoomCriteria } from '@/api/types/searches';
import { productSpecificKeys } from '@/core/config/productTypeConfig.readers';
import type { AppState } from '@/core/store/state';
import { getQuantityByIdWithMin } from '@/core/uiSlices/quantitySelect.selectors';
import { getBasicRoomFromQty } from './hotelRooms.occupancy';

/** How many rooms the shopper looks for. */
export const getRoomCount = (state: AppState): number =>
  getQuantityByIdWithMin(state)(productSpecificKeys('HOTEL')?.widgetCategory ?? '', 1);

/** The rooms that the shopper looks for, as a search names them: for two adults each. */
export const getRooms = (state: AppState): RoomCriteria[] | undefined => getBasicRoomFromQty(getRoomCount(state));
