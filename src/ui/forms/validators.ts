import { removeNonDigits } from '@/core/util/text';
import { checks } from '@/platform/checks';
import type { Message } from '@/platform/messages';
import { isGiven, textOrEmpty, type Validate } from './fieldProps';

type Values = Record<string, unknown>;

/** What a rule makes of its options. */
interface Rule {
  passes: (value: unknown) => boolean;
  /** The name of its message in the screen's table, where it is not its own. */
  key?: string;
  /** For the message. */
  values?: Values;
}

interface Comparison extends Values {
  compareTo?: unknown;
  parseVal?: (value: unknown) => unknown;
  formatDate?: (date: unknown) => unknown;
}

/** Each takes its own options out and leaves the others to the message. */
const rules = {
  required: ({ restricted = '', ...values }: Values & { restricted?: unknown }): Rule => ({
    passes: (value) => Boolean(value) && (restricted === '' || value !== restricted),
    values,
  }),
  isLength: ({ min = 1, max, ...values }: Values & { min?: number; max?: number }): Rule => ({
    passes: (value) => isWithin(textOrEmpty(value).length, min, max),
    key: 'length',
    values: { min, max, ...values },
  }),
  isPassword: (values: Values): Rule => ({
    passes: (value) => PASSWORD.test(textOrEmpty(value)),
    key: 'password',
    values,
  }),
  equals: ({ target = '', ...values }: Values & { target?: unknown }): Rule => ({
    passes: (value) => value === target,
    values,
  }),
  email: (values: Values): Rule => ({ passes: (value) => checks.isEmail(textOrEmpty(value)), values }),
  properName: ({ min = 1, max = 30, ...values }: Values & { min?: number; max?: number }): Rule => ({
    passes: (value) => isWithin(textOrEmpty(value).normalize().replace(NO_LATIN_LETTER, '').length, min, max),
    values: { min, max, ...values },
  }),
  firstAndLastName: (values: Values): Rule => ({
    passes: (value) => {
      const [first = '', last = '', ...more] = textOrEmpty(value).trim().split(' ');
      return first.length >= 1 && last.length >= 2 && more.length === 0;
    },
    values,
  }),
  /** What airlines can print. */
  cleanAirTravelerName: (values: Values): Rule => ({
    passes: (value) => /^[\x20-\x7f]*$/.test(withoutAccents(textOrEmpty(value))),
    values,
  }),
  properAirTravelerName: ({ min = 1, ...values }: Values & { min?: number }): Rule => ({
    passes: (value) => lettersOf(withoutAccents(textOrEmpty(value))).length >= min,
    values,
  }),
  phone: ({ min = 7, max = 20, ...values }: Values & { min?: number; max?: number }): Rule => ({
    passes: (value) =>
      /^[\d\s()+.-]*$/.test(textOrEmpty(value)) && isWithin(removeNonDigits(textOrEmpty(value)).length, min, max),
    values: { min, max, ...values },
  }),
  /** The month counts from 0. */
  ccExpMonth: ({ year, ...values }: Values & { year?: unknown }): Rule => ({
    passes: (value) => !year || new Date(Number(year), Number(value) + 1, 0, 23, 59, 59).getTime() >= Date.now(),
    values,
  }),
  ccCvn: ({ min = 3, max = 4, ...values }: Values & { min?: number; max?: number }): Rule => ({
    passes: (value) => /^[+-]?\d+$/.test(textOrEmpty(value)) && isWithin(textOrEmpty(value).length, min, max),
    values: { min, max, ...values },
  }),
  creditCard: (values: Values): Rule => ({
    passes: (value) => {
      const digits = removeNonDigits(textOrEmpty(value));
      return TEST_CARD.test(digits) || checks.isCreditCard(digits);
    },
    values,
  }),
  postalCode: ({ country = '', ...values }: Values & { country?: unknown }): Rule => ({
    passes: (value) => (country === 'US' ? /\d{5}([ -]?\d{4})?/ : /.{2,20}/).test(textOrEmpty(value)),
    values: { country, ...values },
  }),
  isDate: ({ pattern = DATE, ...values }: Values & { pattern?: RegExp }): Rule => ({
    passes: (value) => textOrEmpty(value).search(pattern) >= 0,
    values: { pattern, ...values },
  }),
  dateAfter: (options: Comparison): Rule => comparison(options, (date, limit) => !(date < limit)),
  dateBefore: (options: Comparison): Rule => comparison(options, (date, limit) => !(date > limit)),
  airportCode: ({ selectedAirportCode, ...values }: Values & { selectedAirportCode?: unknown }): Rule => ({
    passes: (value) => Boolean(selectedAirportCode) || textOrEmpty(value).length >= 2,
    values,
  }),
};

type Rules = typeof rules;
type RuleName = keyof Rules;

/** Called with a value, it gives the message of the first rule that fails, or the empty text. */
export type RuleList = Validate & {
  /** Adds the rule. `msg` takes the place of its message in the table. */
  readonly [Name in RuleName]: (options?: Parameters<Rules[Name]>[0] & { msg?: Message }) => RuleList;
} & { readonly isValidChildAge: () => RuleList };

/** By the names of the rules; those of `isLength` and `isPassword` are "length" and "password". */
type RuleMessages = Readonly<
  Partial<Record<Exclude<RuleName, 'isLength' | 'isPassword'> | 'length' | 'password', Message>>
>;

/**
 * For a screen: what this gives starts a new list of rules at each call.
 *
 *     const validators = makeValidators(formatMessage, messages);
 *     <TextField validate={validators().required().properName({ min: 2 })} … />
 */
export function makeValidators(
  formatMessage: (message: Message, values: Values) => string,
  messages: RuleMessages,
): () => RuleList;
export function makeValidators(
  formatMessage: (message: Message, values: Values) => string,
  messages: Readonly<Record<string, Message | undefined>>,
): () => unknown {
  return () => {
    const tests: Validate[] = [];
    const list = (value: unknown) => {
      for (const test of tests) {
        const error = test(value);
        if (error) return error;
      }
      return '';
    };

    const add = (test: Validate) => {
      tests.push(test);
      return list;
    };

    const adding = Object.entries<(options: Values) => Rule>(rules).map(([name, rule]) => [
      name,
      ({ msg, ...options }: Values & { msg?: Message } = {}) => {
        const { passes, key = name, values = {} } = rule(options);
        return add((value) => (passes(value) ? '' : formatMessage(msg ?? messages[key] ?? UNNAMED, values)));
      },
    ]);
    return Object.assign(list, Object.fromEntries(adding), {
      isValidChildAge: () => add((value) => (isChildAge(value) ? '' : 'Please select an age')),
    });
  };
}

/** For a rule that the screen's table has forgotten: an error that tells little is better than a form that just stays. */
const UNNAMED: Message = { id: 'forms.error.unnamed', defaultMessage: 'Please check this field.' };

const PASSWORD = /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[!@#$%^&*()-])[\da-zA-Z!@#$%^&*()-]{7,}/;

/** The numbers with which the service's test bookings are paid. */
const TEST_CARD = /54[01][2-8]9{12}/;

/** Month, day and year, also with the invisible marks that some phones write into dates. */
const DATE = /\u200e?\d\d?\u200e?\/\u200e?\d\d?\u200e?\/\u200e?\d{4}/;

const isWithin = (length: number, min: number, max = Infinity) => length >= min && length <= max;

/** Letters with accents and the like are letters, too: "Lê", "Öz" and "Đỗ" are whole names. */
const NO_LATIN_LETTER = /[^a-zÀ-ɏḀ-ỿ]/gi;

const lettersOf = (text: string) => text.replace(/[^a-z]/gi, '');

const withoutAccents = (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

const isChildAge = (value: unknown) => isGiven(value) && Number(value) >= 0;

const comparison = (
  { compareTo, parseVal = (value) => value, formatDate = (date) => date, ...values }: Comparison,
  isInOrder: (date: number | string, limit: number | string) => boolean,
): Rule => {
  const limit = plain(compareTo);
  return {
    passes: (value) => {
      const date = plain(parseVal(value));
      return limit === undefined || date === undefined || isInOrder(date, limit);
    },
    values: { compareTo: limit === undefined ? undefined : formatDate(compareTo), ...values },
  };
};

/** What `<` compares: dates tell their instant. */
const plain = (value: unknown): number | string | undefined => {
  const held: unknown = value instanceof Object ? value.valueOf() : value;
  return typeof held === 'number' || typeof held === 'string' ? held : undefined;
};
