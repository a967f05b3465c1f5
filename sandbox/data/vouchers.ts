import type { Promo } from '../state';

/** Balances. All have 16 digits: shorter all-digit numbers would lose their order as keys. */
export const giftCards: Record<string, number> = {
  '6000000000000050': 50,
  '6000000000000020': 20,
  '6000000000001000': 1000,
  '6000000000000000': 0,
};

export const promos: Record<string, Promo> = {
  SAVE: { dollars: 10 },
  HALF: { percent: 50 },
  BIG: { dollars: 100, minimum: 500 },
  OLD: { dollars: 10, expired: true },
};
