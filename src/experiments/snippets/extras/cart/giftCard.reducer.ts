import type { GiftCardCatalogue } from '@/api/dromethApi';
import type { Id } from '@/api/types/values';
import { type ActionOf, handleActions } from '@/core/actionKit';
import { createLogger } from '@/core/logger/logger';
import { logOnly } from '@/core/store/failures';
import type { getGiftCards } from './giftCard.actions';
import { CONSTANTS } from './giftCard.constants';

type GiftCardSku = NonNullable<GiftCardCatalogue['skus']>[number];

/** The gift cards on sale: those whose value the shopper picks, then the others by their price. */
interface GiftCardState {
  productId: Id | null;
  productName: string | null;
  skus: readonly GiftCardSku[];
  skusById: Readonly<Record<string, GiftCardSku>>;
}

declare module '@/core/store/state' {
  interface SearchState {
    giftCard: GiftCardState;
  }
}

const logger = createLogger('orbel-app-retail-travel.giftCard.reducer');

export const giftCardReducer = handleActions<GiftCardState, ActionOf<typeof getGiftCards>>(
  {
    [CONSTANTS.GET_GIFT_CARDS]: {
      start: logOnly(logger.log, 'started receiving gift card results'),
      next: (_, { payload }) => {
        logger.log('done receiving gift card results');
        const { productId = null, productName = null, skus = [] } = payload;
        return {
          productId,
          productName,
          skus: [...skus].sort((a, b) => (a.price ?? 0) - (b.price ?? 0)),
          skusById: Object.fromEntries(skus.map((sku) => [sku.skuId, sku])),
        };
      },
      throw: logOnly(logger.error, 'error receiving gift card results'),
    },
  },
  { productId: null, productName: null, skus: [], skusById: {} },
);
