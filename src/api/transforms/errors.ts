import type { ActionError } from '@/core/actionKit';
import { orderHelpIntlPhoneNumber, orderHelpPhoneNumber } from '@/core/settings';
import { isRecord } from '@/core/util/isRecord';
import { ERROR_CODES, PRETTY_ORDER_ITEM_NAME, PRICE_CHANGE_ERROR_CODES } from '../api.constants';
import { UNREACHABLE_TEXT } from '../records/messages';
import type { ErrorRecord, MessageDefinition, ServiceError } from '../types/errors';

/** The service's errors in words for the shopper. Show them through `errorText`, which fills the placeholders. */
export const transformErrors = (errors?: readonly ServiceError[] | null): ErrorRecord[] =>
  (errors ?? []).map((error) => (transforms.get(String(error['@Code'])) ?? inServiceWords)(error));

/** For the `errors` of a failed call: when no response came through, they can be anything, such as an error page. */
export const isErrorRecord = (entry: unknown): entry is ErrorRecord => isRecord(entry) && isRecord(entry.messageDef);

/** The code of the client's own record for a response that lacks what was asked for. */
export const NO_RESPONSE = -1;

/**
 * The records of a refusal by the service itself; nothing for a request that never reached it, or lost its response. Only
 * the service's own have a code: a lost booking has a record without one.
 */
export const recordsOfRefusal = ({ errors, httpResponseCode }: ActionError): ErrorRecord[] | undefined => {
  if (httpResponseCode || !Array.isArray(errors)) return undefined;
  const records = errors.filter(isErrorRecord).filter(({ code }) => code !== undefined && code !== NO_RESPONSE);
  return records.length > 0 ? records : undefined;
};

/** Whether the service takes an access token for over, whatever the phone's clock says of it. Only words tell that. */
export const refusesToken = (error: ActionError): boolean =>
  recordsOfRefusal(error)?.some(({ messageDef, systemMessage }) =>
    /token/i.test(`${systemMessage} ${messageDef.defaultMessage}`),
  ) === true;

/** Whether the service has refused a cart since it is booked. */
export const isBookedAlready = (errors?: readonly ErrorRecord[]): boolean =>
  errors?.some(({ code }) => code === ERROR_CODES.CART_ALREADY_BOOKED) === true;

/** Whether it is among them that something costs more or less than before. */
export const hasPriceChange = (errors: readonly ErrorRecord[]): boolean =>
  errors.some(({ code }) => priceChangeCodes.includes(String(code)));

const priceChangeCodes: readonly string[] = Object.values(PRICE_CHANGE_ERROR_CODES);

/** A failure that the app has found itself, in the form of those of the service. */
export const errorWithRecords = (errors: readonly ErrorRecord[]): ActionError =>
  Object.assign(new Error(errors[0]?.messageDef.defaultMessage), { errors });

/** The same, told in a text of its own. */
export const errorWithText = (id: string, defaultMessage: string): ActionError =>
  errorWithRecords([{ messageDef: { id, defaultMessage } }]);

/** The same, told as the service's error with this code is. It can be about an item. */
export const errorWithCode = (code: string, parent?: ServiceError['parent']): ActionError =>
  errorWithRecords(transformErrors([{ '@Code': code, parent }]));

const describe = ({ '@Code': code, parent }: ServiceError, message: MessageDefinition): ErrorRecord => ({
  code,
  messageDef: { id: `api-${code}`, ...message },
  itemKey: parent?.['@EquivalencyKey'],
});

const describeWithCause = (error: ServiceError, message: MessageDefinition): ErrorRecord => ({
  ...describe(error, message),
  systemMessage: error.$,
});

/** The service writes for developers, but what stands before the first colon can be shown. */
const inServiceWords = (error: ServiceError) =>
  describe(error, { defaultMessage: beforeColon(error.$ || error.Description) });

const beforeColon = (text = '') => text.replace(/:.*/s, '');

export const ORDER_BY_PHONE = `This is embarrassing, but we are unable to process your order. We're sorry. Please call us at ${orderHelpPhoneNumber} (United States) or ${orderHelpIntlPhoneNumber} (international) to complete your order.`;

const bookingFailed = (error: ServiceError) =>
  describeWithCause(error, { id: 'api-booking-error', defaultMessage: ORDER_BY_PHONE });

const orderInvalid = (error: ServiceError) =>
  error.$ === 'There was an unexpected problem while booking' ? bookingFailed(error) : inServiceWords(error);

/** Of a package, only the flight can be gone; its hotel is named so that another flight can be found for it. */
const itemInvalid = (error: ServiceError) => {
  const { parent } = error;
  if (parent?.['@xsi.type'] !== 'PackageOrderItem' || !error.$?.includes('Item no longer available')) {
    return inServiceWords(error);
  }
  const hotel = parent.Components?.OrderItem?.find((item) => item['@ProductTypeCode'] === 'HOTEL');
  return describeWithCause(error, {
    id: 'api-flight-availability-error',
    defaultMessage:
      'The flight portion of your package has sold out and is no longer available. Please select another option.',
    values: {
      orderItemType: parent['@xsi.type'],
      hotelProductId: hotel?.['@ProductId'],
      hotelItemKey: hotel?.['@ItemId'],
    },
  });
};

const priceChanged = (error: ServiceError) =>
  describe(error, {
    defaultMessage: 'Some prices in the cart have changed.',
    values: { orderItemName: (PRETTY_ORDER_ITEM_NAME[error.parent?.['@xsi.type'] ?? ''] ?? 'item').toLowerCase() },
  });

const invalidData = (error: ServiceError) => {
  if (error.$ === 'Identity token invalid in UserProfileInfo') {
    return describeWithCause(error, {
      id: `api-identity-expired-${error['@Code']}`,
      defaultMessage: 'Your session has expired or is invalid. Please sign in again.',
    });
  }
  if (error.$?.includes('Cannot book more than available inventory')) {
    return describeWithCause(error, {
      id: 'api-item-availability-error',
      defaultMessage:
        "You're attempting to book more than the maximum allowed quantity for <b>{skuName}</b> in a single transaction. If you're booking for a group please give us a call and we'll help you out.",
      values: { skuName: error.parent?.['@SkuName'] ?? 'the selected item' },
    });
  }
  return inServiceWords(error);
};

const transforms = new Map<string, (error: ServiceError) => ErrorRecord>([
  [String(NO_RESPONSE), (error) => describeWithCause(error, { defaultMessage: UNREACHABLE_TEXT })],
  [ERROR_CODES.ORDER_SERVICE, bookingFailed],
  [ERROR_CODES.TRANSACTION, (error) => describe(error, { defaultMessage: beforeColon(error.$) })],
  [ERROR_CODES.ORDER_VALIDATION, orderInvalid],
  [ERROR_CODES.ITEM_VALIDATON, itemInvalid],
  [ERROR_CODES.PRICE_CHANGE, priceChanged],
  [ERROR_CODES.FEE_CHANGE, priceChanged],
  [ERROR_CODES.TAX_CHANGE, priceChanged],
  [ERROR_CODES.TOTAL_CHANGE, priceChanged],
  [
    ERROR_CODES.ITEM_NOT_AVAIL,
    (error) =>
      describeWithCause(error, {
        defaultMessage:
          'The item {productName} is no longer available on your selected date and/or time. Please try a different date or time.',
        values: { productName: error.parent?.['@ProductName'] ?? 'unknown' },
      }),
  ],
  [
    ERROR_CODES.CART_ALREADY_BOOKED,
    (error) =>
      describeWithCause(error, {
        defaultMessage:
          "You've already booked the products in your cart. Please check your email for the confirmation details.",
      }),
  ],
  [ERROR_CODES.SYSTEM, (error) => describeWithCause(error, { defaultMessage: 'A system error has occurred.' })],
  [ERROR_CODES.INVALID_DATA, invalidData],
]);
