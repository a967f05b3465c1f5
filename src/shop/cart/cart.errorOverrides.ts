import { ERROR_CODES, PAYMENT_TYPES } from '@/api/api.constants';
import { isErrorRecord } from '@/api/transforms/errors';
import type { ErrorRecord } from '@/api/types/errors';
import { orderHelpPhoneNumber } from '@/core/settings';
import type { CartState } from './cart.types';

type Overrides = Readonly<Record<string, string | undefined>>;

/** Texts that help the shopper more than the service's own, by error code. */
const errorOverrides: Overrides = {
  [ERROR_CODES.TRANSACTION]: `There was a problem processing your credit card. Please make sure your address and zip code match the address and zip code on your credit card billing statement. Also verify that your credit card number, expiration date and credit card ID# match the information on your credit card, then re-submit your order. If this information is correct, please try another card or call ${orderHelpPhoneNumber}.`,
};

/** A card's address and zip code say nothing to whoever pays by other means. */
const otherPaymentOverrides: Overrides = {
  [ERROR_CODES.TRANSACTION]: `Your payment was declined, and your order was not placed. Please try again, choose another way to pay, or call ${orderHelpPhoneNumber}.`,
};

export const overridesFor = ({ paymentType, BalanceDue }: Pick<CartState, 'paymentType' | 'BalanceDue'>): Overrides =>
  paymentType === PAYMENT_TYPES.CREDIT_CARD && BalanceDue !== 0 ? errorOverrides : otherPaymentOverrides;

const fatalCartError: ErrorRecord = {
  messageDef: { id: 'fatal-cart-error', defaultMessage: 'Sorry, we ran into problems processing your cart.' },
};

/** The errors of a failed call, in our words where we have some. An error page or other text is one fatal error. */
export const _overRideErrorMessages = ({
  errors = [],
  overRides = {},
}: {
  errors?: unknown;
  overRides?: Overrides;
}): ErrorRecord[] => {
  if (!Array.isArray(errors) || !errors.every(isErrorRecord)) return [fatalCartError];
  return errors.map((error) => {
    const defaultMessage = overRides[error.code ?? ''];
    if (defaultMessage === undefined) return error;
    return { ...error, code: `${error.code}-overridden`, messageDef: { ...error.messageDef, defaultMessage } };
  });
};
