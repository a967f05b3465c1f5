import type { MaskOptions } from '@/ui/forms/masks';
import { TextField, type TextFieldProps } from './TextField';

export type CardType = 'visa' | 'mastercard' | 'amex' | 'discover';

export interface CreditCardFieldProps extends TextFieldProps {
  /** Told with each change and on leaving the field. */
  onCardChange?: (type: CardType | undefined) => void;
}

const CARD_TYPES: Readonly<Record<string, CardType>> = { 3: 'amex', 4: 'visa', 5: 'mastercard', 6: 'discover' };

/** Cards of JCB begin with a 3, too, but are as long as most, and have no icon. */
export const cardTypeOf = (text: string): CardType | undefined =>
  text.startsWith('35') ? undefined : CARD_TYPES[text.charAt(0)];

const byIssuer = (text: string): MaskOptions => ({
  issuer: cardTypeOf(text) === 'amex' ? 'amex' : 'visa-or-mastercard',
});

/** Groups the digits as the card does; a form stores them without the spaces. */
export const CreditCardField = ({ onCardChange, onChangeText, onBlur, ...rest }: CreditCardFieldProps) => (
  <TextField
    type="credit-card"
    options={byIssuer}
    {...rest}
    maxLength={19}
    onChangeText={(text) => {
      onChangeText?.(text);
      onCardChange?.(cardTypeOf(text));
    }}
    onBlur={(event) => {
      onBlur?.(event);
      onCardChange?.(cardTypeOf(event.nativeEvent.text));
    }}
  />
);
