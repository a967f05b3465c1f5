import { LruCache } from '@/core/util/lruCache';
import { MILLIS_IN } from '@/core/util/time';
import type { ReviewStatisticsResult } from '../transforms/reviews';
import type { FullTextResult, Suggestions } from '../transforms/search/fullText';
import type { SearchResponse } from '../transforms/search/results';
import type { AncillaryElement, RecentProducts } from '../types/products';
import type { SearchResult } from '../types/searches';
import { _checkApiResponseForErrors, logger } from './core';

/*
 * A response can be in a cache and in the store at once, so nobody changes it after its call has handed it on.
 */

/** Caches the last ten responses to one kind of call for an hour. Equal requests share the pending one. */
export class ResponseCache<Result> extends LruCache<Result> {
  private readonly pending = new Map<string, Promise<Result>>();

  constructor() {
    super({ max: 10, maxAge: MILLIS_IN.h });
  }

  /** The response cached under the key, or that of `request`. A failed one is never cached. */
  async load(
    key: string,
    request: () => Promise<Result>,
    isCacheable: (response: Result) => boolean = Boolean,
  ): Promise<Result> {
    const held = this.get(key) || this.pending.get(key);
    if (held) return held;
    const response = request();
    this.pending.set(key, response);
    try {
      const loaded = await response;
      if (isCacheable(loaded)) this.set(key, loaded);
      return loaded;
    } finally {
      this.pending.delete(key);
    }
  }
}

/** Others look into these, too; a cache that only its call needs stands beside the call. Keys are JSON texts of queries. */
export const cache = {
  results: new ResponseCache<SearchResult>(),
  optimizedResults: new ResponseCache<{ SearchResponse?: SearchResponse }>(),
  fullTextSearchResults: new ResponseCache<FullTextResult>(),
  suggestions: new ResponseCache<Suggestions>(),
  ancillaryData: new ResponseCache<AncillaryElement[] | undefined>(),
  recentProducts: new ResponseCache<RecentProducts>(),
  reviewStatistics: new ResponseCache<ReviewStatisticsResult>(),
};

/** The result of `resultsFn` for a query, from the cache when it can. `name` stands for the function in the log. */
export const getCacheableResults = async <Query extends { noCache?: boolean }, Response>(
  query: Query,
  {
    cacheObj,
    resultsFn,
    name,
    checkResponseForErrorsFn = _checkApiResponseForErrors,
    conditionsFn,
  }: {
    cacheObj: ResponseCache<Response>;
    resultsFn: (query: Query) => Promise<Response>;
    name: string;
    checkResponseForErrorsFn?: (response: Response) => unknown;
    conditionsFn?: (response: Response) => boolean;
  },
): Promise<Response> => {
  if (query.noCache) return resultsFn(query);

  const request = async () => {
    const response = await resultsFn(query).catch((error: unknown) => {
      logger.error(`Something went wrong while fetching data with ${name}`, error);
      throw error;
    });
    logger.info(`${name}: RESOLVED JSON FROM RESULT`);
    checkResponseForErrorsFn(response);
    return response;
  };
  return cacheObj.load(JSON.stringify(query), request, conditionsFn);
};
