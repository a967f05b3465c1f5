import { queryParams } from '@/core/util/queryParams';
import { urls } from '../service.urls';
import { getGAId, getSessionId } from '../session.cookies';
import { type SiteMetricsResponse, transformProductOrder } from '../transforms/search/orderCounts';
import type { Id, OneOrMany } from '../types/values';
import { _headers, getJson, headers, postForRecord, postOptions, send } from './core';

/** Reports what a shopper looks at. The body of the response says nothing. */
export const userActions = async (sessionId: string, userId: string, body: object): Promise<Response> => {
  const [user, session] = [userId, sessionId].map(encodeURIComponent);
  return send(`${urls().USER_ACTIONS}/${user}/${session}`, postOptions(body));
};

export type PromotionViews = { promotions?: Record<string, number> };

export const getPromotionViews = async ({
  promoIds,
  actionType,
  session_id = getSessionId(),
  ga_id = getGAId(),
}: {
  promoIds?: OneOrMany<Id>;
  actionType?: string;
  session_id?: string;
  ga_id?: string;
}): Promise<PromotionViews> => {
  if (!promoIds) throw new Error('At lease one promoId is required in query');
  const query = queryParams({ promo_id: promoIds, session_id, ga_id, action_type: actionType });
  return getJson(`${urls().PROMOTION_VIEWS}?${query}`, { headers });
};

/** How often products and ticket types were ordered within the last day. */
export const getProductOrder = async (query: {
  productId?: OneOrMany<Id>;
  skuId?: OneOrMany<Id>;
  productType?: string;
}) => {
  if (!query) throw new Error('query is required');
  const { productId = [], skuId = [], productType } = query;
  const ProductParameters = {
    PeriodInDays: 1,
    ProductTypes: { '@ProductTypeCode': productType ?? '' },
    Products: [productId].flat().map((id) => ({ '@ProductId': id })),
    Skus: [skuId].flat().map((id) => ({ '@SkuId': id })),
  };
  const response = await postForRecord<SiteMetricsResponse>(
    urls().SITE_METRICS,
    'SiteMetricsResponse',
    { SiteMetricsRequest: { ProductParameters } },
    _headers(productType),
  );
  return transformProductOrder(query, { SiteMetricsResponse: response });
};

/** How often products, or those of a type, were looked at lately: on their own page or, with "pqp", at their tickets. */
export const getProductViews = async ({
  productId,
  productType,
  timeSpanSeconds = 5400,
  actionType,
}: {
  productId?: OneOrMany<Id>;
  productType?: string;
  timeSpanSeconds?: number;
  actionType?: string;
}) => {
  if (!productId && !productType) throw new Error('one of productId or productType is required in query');
  const { PRODUCT_VIEWS, PRODUCT_TYPE_VIEWS } = urls();
  const type = actionType === 'pqp' ? 'pqp' : 'pdp';
  const query = queryParams({
    action_type: type,
    time_span_seconds: timeSpanSeconds,
    product_id: productId,
    product_type: productType,
  });
  const result = await getJson<{ count?: Record<Id, number> | number }>(
    `${productId ? PRODUCT_VIEWS : PRODUCT_TYPE_VIEWS}?${query}`,
    { headers: _headers(productType) },
  );
  return { type, result };
};
