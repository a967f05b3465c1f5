import { textIfGiven } from '@/analytics/fields';
import { getSessionId } from '@/api/session.cookies';
import type { Id } from '@/api/types/values';
import { CookieJar } from '@/core/environment/cookies';
import { envInfo } from '@/core/environment/envInfo';
import { isRecord } from '@/core/util/isRecord';
import { trackUserAction, type UserAction } from './AnalyticsService';
import { eventTypes, getEmitter } from './dataLayer';

export const defaultUserIdCookieName = '_ga';

const cookies = new CookieJar();

/** A failed request is in the log already, and nobody waits for a report. */
const report = (action: Partial<UserAction>): void => {
  const userId = textIfGiven(cookies.get(defaultUserIdCookieName)) ?? 'anonymous';
  trackUserAction({ sessionId: getSessionId(), userId, host: envInfo.hostname, ...action }).catch(() => undefined);
};

export const handleProductDetailsPageview = ({
  productId,
  promoId,
  pageType,
}: {
  productId?: Id;
  promoId?: Id;
  pageType?: string;
}): void =>
  report({
    pageType,
    productIds: productId ? [String(productId)] : undefined,
    promoIds: promoId ? [String(promoId)] : undefined,
  });

/** Reports the search results that come into view, from now on. Called twice, it reports them twice. */
export const initProductImpressionsTracking = (): void => {
  getEmitter().on(eventTypes.PUSH_PRODUCT_IMPRESSIONS, (_title, page, pushed) => {
    const event = isRecord(pushed) && isRecord(pushed.event) ? pushed.event : {};
    const { page_type, search_product_code } = isRecord(page) ? page : {};
    report({
      productIds: idsIn(event.product_id),
      promoIds: idsIn(event.product_promo),
      featuredPromoIds: idsIn(event.product_featured_promo),
      pageType: page_type,
      extraFields: { product_type: search_product_code },
    });
  });
};

/** Of a list in which some products have no entry. */
const idsIn = (list: unknown): string[] => (Array.isArray(list) ? list.flatMap((id) => textIfGiven(id) ?? []) : []);
