import type { Id } from '@/api/types/values';
import { type Action, type ActionOf, type ActionsOf, handleActions } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import { createLogger } from '@/core/logger/logger';
import { EMPTY_LIST } from '@/core/util/empty';
import type { SavedOccupancy } from './hotelRooms.occupancy';
import type * as actions from './searchWidget.actions';
import { CONSTANTS } from './searchWidget.constants';

/** What a shopper chose for a search, apart from its dates. */
export type SearchChoices = SavedOccupancy & {
  categoryId?: string;
  filterCode?: Id;
  roomQty?: Id;
  /** The product to show first. */
  preferredProductId?: Id;
};

interface SavedDates {
  /** In milliseconds, as the phone's clock counts them. */
  startDateValue?: number;
  endDateValue?: number;
}

export type SavedSearch = SearchChoices & SavedDates;

/** The last search of each product type. */
export type SearchWidgetState = {
  readonly [Type in ProductType]?: SavedSearch & { history?: readonly SavedSearch[] };
} & {
  /** The dates of the last search of all. */
  readonly LEGACY?: SavedDates;
  readonly meta?: unknown;
  readonly error?: true;
};

declare module '@/core/store/state' {
  interface UiState {
    searchWidget: SearchWidgetState;
  }
}

const HISTORY_LENGTH = 3;

const logger = createLogger('orbel-reactor.searchWidget.reducer');

/** All fields by name, so that what was not chosen this time replaces an earlier choice. */
const toSaved = (payload: ActionOf<typeof actions.saveSearchWidget>['payload']): SavedSearch => ({
  startDateValue: payload.startDate.getTime(),
  endDateValue: payload.endDate.getTime(),
  categoryId: payload.categoryId,
  filterCode: payload.filterCode,
  roomQty: payload.roomQty,
  preferredProductId: payload.preferredProductId,
  numAdults: payload.numAdults,
  numChildren: payload.numChildren,
  ChildrenAgesRoom1: payload.ChildrenAgesRoom1,
  ChildrenAgesRoom2: payload.ChildrenAgesRoom2,
  ChildrenAgesRoom3: payload.ChildrenAgesRoom3,
  ChildrenAgesRoom4: payload.ChildrenAgesRoom4,
});

const STAY = [
  'startDateValue',
  'endDateValue',
  'roomQty',
  'numAdults',
  'numChildren',
  'ChildrenAgesRoom1',
  'ChildrenAgesRoom2',
  'ChildrenAgesRoom3',
  'ChildrenAgesRoom4',
] as const;

const isSameStay = (a: SavedSearch, b: SavedSearch) => STAY.every((field) => a[field] === b[field]);

const fail = (state: SearchWidgetState, { payload }: Action): SearchWidgetState => {
  logger.error('searchWidget state error', payload);
  return { ...state, meta: payload, error: true };
};

export const searchWidgetReducer = handleActions<SearchWidgetState, ActionsOf<typeof actions>>(
  {
    [CONSTANTS.SEARCHWIDGET_SAVE]: {
      next: (state, { payload }) => {
        logger.log('searchWidget state done');
        const saved = toSaved(payload);
        const { startDateValue, endDateValue } = saved;
        return {
          ...state,
          [payload.productType]: { ...state[payload.productType], ...saved },
          LEGACY: { startDateValue, endDateValue },
        };
      },
      throw: fail,
    },
    [CONSTANTS.SEARCH_HISTORY_SAVE]: {
      next: (state, { payload }) => {
        logger.log('save search history entry');
        const held = state[payload.productType];
        const history = held?.history ?? EMPTY_LIST;
        const entry = toSaved(payload);
        if (history.some((earlier) => isSameStay(earlier, entry))) return state;
        return { ...state, [payload.productType]: { ...held, history: [...history, entry].slice(-HISTORY_LENGTH) } };
      },
      throw: fail,
    },
    [CONSTANTS.REMOVE_SEARCH_HISTORY]: {
      next: (state, { payload: { savedSearchIndex, productType } }) => {
        logger.log('save search history entry');
        const held = state[productType];
        const history = (held?.history ?? []).filter((_, index) => index !== savedSearchIndex);
        return { ...state, [productType]: { ...held, history } };
      },
      throw: fail,
    },
  },
  {},
);
