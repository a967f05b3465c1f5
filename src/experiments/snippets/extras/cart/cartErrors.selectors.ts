import { FILTER_ERROR_CODES, PRICE_CHANGE_ERROR_CODES } from '@/api/api.constants';
import { getRawMessages } from '@/api/records/messages';
import type { ErrorRecord } from '@/api/types/errors';
import { createSelector } from '@/core/selectors';
import type { AppState } from '@/core/store/state';
import { firstOfEach } from '@/core/util/firstOfEach';
import { memoizeEach } from '@/core/util/memoizeEach';
import { cartErrorsSelector } from '@/shop/cart/cart.selectors';

/*
 * The errors of the cart as one message with a title and a footer, and as it is reported.
 */

export const PRICE_CHANGE_TITLE = 'The price of one or more of your items has changed.';
export const ERROR_TITLE = 'Important information.';
export const PRICE_CHANGE_FOOTER = 'See the order summary on the right for your new total.';

export const cartErrorMessage = (state: AppState): string =>
  cartErrorsSelector(state).at(-1)?.messageDef.defaultMessage ?? '';

const hasCodeOf =
  (codes: object) =>
  ({ code }: ErrorRecord): boolean =>
    Object.values(codes).includes(code);

/** Each text once, without the errors beside which others say more. */
export const filteredCartErrors = createSelector([cartErrorsSelector], (errors) => {
  const isLeftOut = hasCodeOf(FILTER_ERROR_CODES);
  return firstOfEach(
    errors.filter((error) => !isLeftOut(error)),
    ({ messageDef }) => messageDef.defaultMessage,
  );
});

export const hasPriceChanged = (state: AppState): boolean =>
  cartErrorsSelector(state).some(hasCodeOf(PRICE_CHANGE_ERROR_CODES));

export const cartErrorTitle = (state: AppState): string => (hasPriceChanged(state) ? PRICE_CHANGE_TITLE : ERROR_TITLE);

export const cartErrorFooter = (state: AppState): string | undefined =>
  hasPriceChanged(state) ? PRICE_CHANGE_FOOTER : undefined;

interface Impression {
  category?: string;
  impressionType: string;
  formatMessage: Parameters<typeof getRawMessages>[1];
}

export const cartErrorsImpressionModelSelector = createSelector([cartErrorsSelector], (errors) =>
  memoizeEach(
    ({ category = 'Cart', impressionType, formatMessage }: Impression) => ({
      category,
      action: `impression:${impressionType}`,
      label: getRawMessages(errors, formatMessage).join('; '),
    }),
    ({ category, impressionType }) => `${category}\n${impressionType}`,
  ),
);
