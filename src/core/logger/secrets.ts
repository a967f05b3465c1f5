import { isRecord } from '../util/isRecord';

const HIDDEN = '***';

const SECRET_NAMES = new Set(
  [
    'password',
    'newPassword',
    'accessToken',
    'secondaryToken',
    'thirdPartyToken',
    'identityToken',
    'token',
    'resetKey',
    'ccNumber',
    'ccCvv',
    'cvn',
    'giftCard',
    'giftCards',
    'giftCardNum',
    'giftCardNumber',
    'paymentToken',
    'payPalUrl',
    'nonce',
  ].map((name) => name.toLowerCase()),
);

/** Some actions carry a card's number bare, as it was typed. */
const BARE_CARD_NUMBER = /^(\d[ -]*){13,}$/;

/** The address of a page where a payment is approved. */
const URL_WITH_TOKEN = /[?&]\w*token=/i;

/**
 * A value as it may be printed: passwords, tokens and card data at any depth are hidden in a copy. A value without any
 * is returned as it is.
 */
export const withoutSecrets = (value: unknown): unknown => {
  try {
    return holdsSecret(value, new Set()) ? copyWithoutSecrets(value, new Map()) : value;
  } catch {
    return '(unreadable)';
  }
};

const isSecretName = (name: unknown) =>
  typeof name === 'string' && SECRET_NAMES.has(name.replace(/^@/, '').toLowerCase());

const isSecretText = (value: unknown) =>
  typeof value === 'string' && (BARE_CARD_NUMBER.test(value) || URL_WITH_TOKEN.test(value));

type Members = Readonly<Record<string, unknown>>;

/** Records, lists and errors are looked into; dates and other objects with a nature of their own are not. */
const membersOf = (value: unknown): Members | undefined => {
  if (value instanceof Error) return { ...value, cause: value.cause };
  return Array.isArray(value) || isRecord(value) ? { ...value } : undefined;
};

const isSecret = (name: string, members: Members) => {
  const value = members[name];
  if (value === undefined || value === null || value === '') return false;
  return isSecretName(name) || isSecretText(value) || (name === 'value' && isSecretName(members.fieldKey));
};

const holdsSecret = (value: unknown, seen: Set<unknown>): boolean => {
  if (isSecretText(value)) return true;
  const members = membersOf(value);
  if (!members || seen.has(value)) return false;
  seen.add(value);
  return Object.keys(members).some((name) => isSecret(name, members) || holdsSecret(members[name], seen));
};

const copyWithoutSecrets = (value: unknown, copies: Map<unknown, object>): unknown => {
  if (isSecretText(value)) return HIDDEN;
  const members = membersOf(value);
  if (!members) return value;
  const made = copies.get(value);
  if (made) return made;
  const copy = emptyLike(value);
  copies.set(value, copy);
  for (const name of Object.keys(members)) {
    const shown = isSecret(name, members) ? HIDDEN : copyWithoutSecrets(members[name], copies);
    Object.defineProperty(copy, name, { value: shown, enumerable: true, configurable: true, writable: true });
  }
  return copy;
};

const emptyLike = (value: unknown): object => {
  if (Array.isArray(value)) return [];
  if (!(value instanceof Error)) return {};
  const copy = new Error(value.message);
  copy.name = value.name;
  copy.stack = value.stack;
  return copy;
};
