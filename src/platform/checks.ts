import isCreditCard from 'validator/lib/isCreditCard';
import isEmail from 'validator/lib/isEmail';

export const checks = {
  isEmail: (text: string): boolean => isEmail(text),
  /** A number in the format of a known issuer, with the right check digit. */
  isCreditCard: (digits: string): boolean => isCreditCard(digits),
};
