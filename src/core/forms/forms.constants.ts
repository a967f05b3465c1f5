import { createConstants } from '@/core/actionKit';
import type { AppState } from '@/core/store/state';

/** Where a form stands between being filled in and being used. */
export const STATUS = {
  AWAITING_INPUT: 1,
  /** The fields on screen check themselves now. */
  COMMIT_REQUESTED: 2,
  /** Every field on screen was in order. */
  COMMITTED: 3,
  ERROR: -1,
} as const;

export type FormStatus = (typeof STATUS)[keyof typeof STATUS];

export const CONSTANTS = createConstants(
  'UPDATE_FORM_FIELD_VALUE',
  'OVERWRITE_FORM_VALUES',
  'SET_FORM_FIELD_ERROR',
  'SET_FORM_FIELD_ERROR_SEEN',
  'VALIDATE_FORM',
  'COMMIT_FORM',
  'RESET_FORM',
  'CLEAR_ERRORS',
  'UPDATE_FORM_STATUS',
  'SET_FORM_FOCUSED_FIELD',
);

/** Every form of the app. A form's place is its id, also in what is saved on the device: add new ones at the end. */
export const FORM_NAMES = [
  'billing',
  'guestInfo',
  'login',
  'profile',
  'sku',
  'fullTextSearch',
  'memberDealsSignup',
  'emailSignup',
  'restaurantTableSearch',
  'SHOW:searchWidget',
  'ATTRACTION:searchWidget',
  'TOUR:searchWidget',
  'HOTEL:searchWidget',
  'CLUB:searchWidget',
  'RESTAURANT:searchWidget',
  'AIR_HOTEL:searchWidget',
  'SPA:searchWidget',
  'SPORTS_BOOK:searchWidget',
  'POOL_CLUB:searchWidget',
  'BAR:searchWidget',
  'STRIP_CLUB:searchWidget',
  'GAY_CLUB:searchWidget',
  'POOL:searchWidget',
  'SHOPPING:searchWidget',
  'airportCodeSearch',
  'airportShuttle',
  'travelInsurance',
  'signup',
  'forgotPassword',
  'resetPassword',
] as const;

export type FormName = (typeof FORM_NAMES)[number];

/** A text as a rule, but a field can hold anything. Read texts with `fieldText` of the selectors. */
export type FormValues = Readonly<Record<string, unknown>>;

/** Messages as a rule; the tickets' form keeps a list of message descriptors. */
export type FormErrors = Readonly<Record<string, unknown>>;

export interface FormState {
  /** In the order in which the fields were first filled in. */
  readonly values: FormValues;
  readonly errors: FormErrors;
  /** Errors that were shown once and need not stop the shopper again. */
  readonly errorsSeen: FormErrors;
  readonly meta: {
    readonly status: FormStatus;
    readonly id: number;
    /** The field that has the focus, where fields report it. */
    readonly focus?: string;
  };
}

export type Forms = { readonly [Name in FormName]: FormState };

/** How a form is named everywhere: by the function that reads it. */
export type FormSelector = (state: AppState) => FormState;

/** A record of all forms. */
export function makeForms(make: (id: number, name: FormName) => FormState): Forms;
export function makeForms(make: (id: number, name: FormName) => FormState): Record<string, FormState> {
  return Object.fromEntries(FORM_NAMES.map((name, id) => [name, make(id, name)]));
}

declare module '@/core/store/state' {
  interface UiState {
    forms: Forms;
  }
}
