export type MaskKind =
  'credit-card' | 'custom' | 'only-numbers' | 'cel-phone' | 'zip-code' | 'datetime' | 'money' | 'cpf' | 'cnpj';

export interface MaskOptions {
  /** Whose card it is: they group their digits differently. */
  issuer?: 'amex' | 'visa-or-mastercard';
  /** The pattern of the kind "custom": 9 stands for a digit, A a letter, S either, * anything. */
  mask?: string;
}

const PATTERNS: Partial<Record<MaskKind, string>> = {
  'credit-card': '9999 9999 9999 9999',
  'zip-code': '99999-999',
  'cel-phone': '(99) 99999-9999',
  datetime: '99/99/9999 99:99:99',
  cpf: '999.999.999-99',
  cnpj: '99.999.999/9999-99',
};

const patternOf = (kind: MaskKind, { issuer, mask }: MaskOptions): string | undefined => {
  if (kind === 'custom') return mask;
  return kind === 'credit-card' && issuer === 'amex' ? '9999 999999 99999' : PATTERNS[kind];
};

const SLOTS: Readonly<Record<string, RegExp>> = { 9: /\d/, A: /[a-z]/i, S: /[a-z\d]/i, '*': /./ };

/** The text as its kind is written. What fits nowhere is left out; a text that is still short ends with a typed one. */
export const toMasked = (kind: MaskKind, text: string, options: MaskOptions = {}): string => {
  const pattern = patternOf(kind, options);
  if (pattern === undefined) return kind === 'only-numbers' ? text.replace(/\D/g, '') : text;

  let masked = '';
  let separator = '';
  let next = 0;
  for (const slot of pattern) {
    const fits = SLOTS[slot];
    if (!fits) {
      separator += slot;
      if (text[next] === slot) next += 1;
      continue;
    }
    while (next < text.length && !fits.test(text.charAt(next))) next += 1;
    if (next >= text.length) break;
    // Written only now, so that a separator at the end never stands in the way of deleting.
    masked += separator + text.charAt(next);
    separator = '';
    next += 1;
  }
  return masked;
};

/** What stands between the separators, piece by piece: ["4111", "1111", …]. */
export const toRaw = (kind: MaskKind, text: string, options: MaskOptions = {}): string[] => {
  const pieces = kind === 'custom' ? /[^a-z\d]+/i : /\D+/;
  return toMasked(kind, text, options).split(pieces).filter(Boolean);
};
