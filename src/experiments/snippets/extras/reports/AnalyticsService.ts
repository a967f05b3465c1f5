import { userActions } from '@/api/dromethApi';
import type { Id } from '@/api/types/values';
import { createLogger } from '@/core/logger/logger';

const logger = createLogger('orbel-app-retail-travel.services.AnalyticsService');

export interface UserAction {
  readonly sessionId: string;
  readonly userId: string;
  readonly host?: string;
  readonly pageType?: unknown;
  readonly productIds?: readonly Id[];
  readonly promoIds?: readonly Id[];
  readonly featuredPromoIds?: readonly Id[];
  readonly extraFields?: Readonly<Record<string, unknown>>;
}

/** Tells the seller which products and promotions a shopper has seen. Scripts of experiments get this module as it is. */
export const trackUserAction = (action: UserAction): Promise<Response> => {
  const { sessionId, userId, productIds, promoIds, featuredPromoIds } = action;
  const body = {
    page_type: action.pageType,
    host: action.host,
    ...action.extraFields,
    ...(productIds && { product_id: productIds }),
    ...(promoIds && { promo_id: promoIds }),
    ...(featuredPromoIds && { featured_promo_id: featuredPromoIds }),
  };
  logger.debug('Sending data to the Analytics Service', userId, body);
  return userActions(sessionId, userId, body);
};
