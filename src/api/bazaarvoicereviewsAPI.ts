import { envInfo } from '@/core/environment/envInfo';
import { fetch } from '@/core/fetch';
import { createLogger } from '@/core/logger/logger';
import { reviewsAltPassKey, reviewsAltSiteLabel, reviewsApiHost, reviewsPassKey } from '@/core/settings';
import { formatNumber } from '@/core/util/number.formatter';
import { ResponseCache } from './dromethApi/cache';
import { readJson } from './dromethApi/core';
import {
  _transformReviewStatistics,
  type ProductStatistics,
  type ReviewStatistics,
  type ReviewStatisticsResult,
  statisticsOf,
} from './transforms/reviews';
import type { Id, OneOrMany } from './types/values';

/*
 * Shoppers' reviews, from the outside service that collects them.
 */

const logger = createLogger('orbel-app-retail-travel.apis.bazaarvoicereviewsAPI');

const baseURL = `https://${reviewsApiHost}`;

export interface Review {
  nickname?: string;
  userLocation?: string;
  reviewDate?: string;
  review?: string;
  rating?: number;
  title?: string;
}

export interface ReviewedProduct {
  ReviewStatistics: ReviewStatistics;
  /** How many good reviews hold each of the query's phrases. */
  Phrases: Record<string, number | undefined>;
  TotalReviewCount?: number;
  /** "4.5" */
  AverageOverallRating: string;
  Reviews?: Review[];
}

export interface ProductReviews {
  /** How many reviews there are here. */
  TotalResults?: number;
  Products?: Record<string, ReviewedProduct>;
}

const reviewResults = new ResponseCache<ProductReviews>();

/** The latest reviews of one product, up to 100, with its figures. */
export const getProductReviews = async ({
  productId,
  limit = 20,
  phrases,
}: {
  productId?: OneOrMany<Id>;
  limit?: number;
  phrases?: readonly string[];
}): Promise<ProductReviews> => {
  if (!productId) return {};
  if (Array.isArray(productId)) {
    logger.error(
      'getProductReviews within BazaarVoiceReviewsAPI only accepts a single productId.For an array of products, use getReviewStatistics',
    );
    return {};
  }
  return reviewResults.load(JSON.stringify({ limit, productId, phrases }), async () => {
    const most = Math.max(1, Math.min(limit, 100));
    const filter = `filter=ProductId:${encodeURIComponent(productId)}&limit=${most}`;
    const [response, counts] = await Promise.all([
      request<ReviewsResponse>('reviews', WITH_PRODUCTS, filter).catch(failedFor(productId)),
      phrases && getPhraseData(productId, phrases),
    ]);
    return _transformCustomerReviews(response, most, counts);
  });
};

/** How many reviews that rate the product 3 or better hold each phrase. */
export const getPhraseData = async (
  productId: Id,
  phrases: readonly string[],
): Promise<Record<string, number | undefined>> => {
  const filter = `filter=ProductId:${encodeURIComponent(productId)}&Filter=IsRatingsOnly:false&Filter=Rating:gte:3&limit=1`;
  const count = async (phrase: string) => {
    const response = await request<ReviewsResponse>('reviews', '', `${filter}&Search=${encodeURIComponent(phrase)}`);
    return [phrase, response.TotalResults];
  };
  return Object.fromEntries(await Promise.all(phrases.map(count)));
};

const reviewStatistics = new ResponseCache<ReviewStatisticsResult>();

/** The figures of many products, requested in groups of at most 20. @public */
export const getReviewStatistics = async ({
  productId,
  limit = 20,
}: {
  productId?: OneOrMany<Id>;
  limit?: number;
}): Promise<ReviewStatisticsResult> => {
  const ids = [productId || []].flat().map(encodeURIComponent);
  if (ids.length === 0) return {};
  const size = Math.max(1, Math.min(limit, 20, ids.length));
  const groups = Array.from({ length: Math.ceil(ids.length / size) }, (_, group) =>
    ids.slice(group * size, (group + 1) * size).join(','),
  );
  return reviewStatistics.load(JSON.stringify({ limit, productId }), async () => {
    const statisticsOfGroup = (group: string) =>
      request<{ Results?: ProductStatistics[] }>('products', WITH_PRODUCTS, `filter=Id:${group}&limit=${size}`).catch(
        failedFor(group),
      );
    const products = (await Promise.all(groups.map(statisticsOfGroup))).flatMap(({ Results = [] }) => Results);
    return { TotalResults: products.length, ..._transformReviewStatistics(products) };
  });
};

// Requests

const WITH_PRODUCTS = '&Include=Products';

/** Values in the filter must be encoded already. */
const request = async <Body extends object>(
  resource: 'reviews' | 'products',
  include: string,
  filter: string,
): Promise<Body> => {
  const site = envInfo.host?.split('.').at(-2);
  const key = site === reviewsAltSiteLabel ? reviewsAltPassKey : reviewsPassKey;
  const query = `apiversion=5.4&Stats=Reviews${include}&passkey=${key}&${filter}`;
  const response = await fetch(`${baseURL}/data/${resource}.json?${query}`);
  if (!response.ok) throw new Error(`Bad server response: ${await response.text()}`);
  return readJson(response);
};

const failedFor = (ids: Id) => (error: unknown) => {
  logger.error(`Something went wrong while fetching data from: ${baseURL}`, ids, error);
  throw error;
};

// Responses

type ServiceReview = {
  ProductId?: Id;
  UserNickname?: string;
  UserLocation?: string;
  SubmissionTime?: string;
  ReviewText?: string;
  Rating?: number;
  Title?: string;
};

type ReviewsResponse = {
  TotalResults?: number;
  Results?: ServiceReview[];
  Includes?: { Products?: Record<string, ProductStatistics> };
};

export const _transformCustomerReviews = (
  { TotalResults = 0, Results = [], Includes }: ReviewsResponse,
  most = 20,
  phrases: Record<string, number | undefined> = {},
): ProductReviews => {
  const taken = Results.slice(0, Math.min(TotalResults, most));
  const reviewsOf = (id: string) => taken.filter(({ ProductId }) => String(ProductId) === id).map(toReview);
  const products = Object.entries(Includes?.Products ?? {}).map(([id, product]): [string, ReviewedProduct] => {
    const Reviews = reviewsOf(id);
    return [
      id,
      {
        ReviewStatistics: statisticsOf(product),
        Phrases: phrases,
        TotalReviewCount: product.TotalReviewCount,
        AverageOverallRating: formatNumber(product.ReviewStatistics?.AverageOverallRating, 1),
        ...(Reviews.length > 0 && { Reviews }),
      },
    ];
  });
  return { TotalResults: taken.length, Products: Object.fromEntries(products) };
};

const toReview = (review: ServiceReview): Review => ({
  nickname: review.UserNickname,
  userLocation: review.UserLocation,
  reviewDate: review.SubmissionTime,
  review: review.ReviewText?.trim(),
  rating: review.Rating,
  title: review.Title,
});
