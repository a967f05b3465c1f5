import type { ProductType } from '@/core/config/productTypes';
import type { AppState } from '@/core/store/state';
import { EMPTY_RECORD } from '@/core/util/empty';
import { memoizeEach } from '@/core/util/memoizeEach';
import { type FormSelector, type FormState, type FormValues, makeForms, STATUS } from './forms.constants';

const emptyForm: FormState = Object.freeze({
  values: EMPTY_RECORD,
  errors: EMPTY_RECORD,
  errorsSeen: EMPTY_RECORD,
  meta: Object.freeze({ status: STATUS.AWAITING_INPUT, id: -1 }),
});

const emptyForms = Object.freeze(makeForms(() => emptyForm));

/** All forms by name. Snippets also read them before there are any. */
export const forms = (state: AppState) => state.ui?.forms ?? emptyForms;

export const billingForm: FormSelector = (state) => forms(state).billing;
export const guestInfoForm: FormSelector = (state) => forms(state).guestInfo;
export const loginForm: FormSelector = (state) => forms(state).login;
export const profileForm: FormSelector = (state) => forms(state).profile;
export const skuForm: FormSelector = (state) => forms(state).sku;
export const fullTextSearchForm: FormSelector = (state) => forms(state).fullTextSearch;

export const travelInsuranceForm: FormSelector = (state) => forms(state).travelInsurance;
export const signupForm: FormSelector = (state) => forms(state).signup;
export const forgotPasswordForm: FormSelector = (state) => forms(state).forgotPassword;

/** The form of a product type's search: always the same function for a type. A type without a search has an empty one. */
export const searchWidgetForm = memoizeEach((productType: ProductType): FormSelector => (state) => {
  const byName: Readonly<Record<string, FormState>> = forms(state);
  return byName[`${productType}:searchWidget`] ?? emptyForm;
});

// One field

interface Field {
  /** Scripts of experiments can name a form that does not exist. */
  formSelector: FormSelector | undefined;
  fieldKey: string;
}

const formOf = (state: AppState, { formSelector }: Field): FormState => formSelector?.(state) ?? emptyForm;

export const formFieldValueSelector = (state: AppState, field: Field): unknown =>
  formOf(state, field).values[field.fieldKey];

export const formFieldErrorsSelector = (state: AppState, field: Field): unknown =>
  formOf(state, field).errors[field.fieldKey];

/** What a field holds, as a text; the empty one when it holds nothing. */
export const fieldText = (values: FormValues, fieldKey: string): string => String(values[fieldKey] ?? '');

/**
 * What a field holds, as requests send it: nothing while nobody has touched it, the empty text once it was emptied.
 * Keyboards put a blank behind the word that they suggest, which is left out. Not for passwords.
 */
export const typedText = (values: FormValues, fieldKey: string): string | undefined =>
  fieldKey in values ? fieldText(values, fieldKey).trim() : undefined;

export const FULL_TEXT_SEARCH_QUERY_FIELD_KEY = 'ftsQuery';
export const PRODUCT_FULL_TEXT_SEARCH_QUERY_FIELD_KEY = 'productSearchFTS';

export const fullTextSearchQueryValue = (
  state: AppState,
  { fieldKey = FULL_TEXT_SEARCH_QUERY_FIELD_KEY }: { fieldKey?: string } = {},
): unknown => fullTextSearchForm(state).values[fieldKey];
