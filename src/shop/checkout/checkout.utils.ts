/** "XXXX-XXXX-XXXX-1111" */
export const obfuscateCard = (cardNumber: unknown): string =>
  typeof cardNumber === 'string' ? `XXXX-XXXX-XXXX-${cardNumber.slice(-4)}` : '';
