import { fetch } from '@/core/fetch';
import { queryParams } from '@/core/util/queryParams';
import { urls } from '../service.urls';
import {
  type FullTextResult,
  type Suggestions,
  type TextDocument,
  transformFTSToOrderItems,
} from '../transforms/search/fullText';
import { cache } from './cache';
import { _headers, getJson, logger, readJson, send } from './core';

export const getFullTextSearchResultList = async ({
  text,
  filter,
  startAtIndex = 0,
  productType,
}: {
  text?: string;
  filter?: string;
  startAtIndex?: number;
  productType?: string;
}): Promise<FullTextResult> => {
  if (!text) throw new Error('A search term is required');
  return cache.fullTextSearchResults.load(JSON.stringify({ text, filter, startAtIndex }), async () => {
    const query = queryParams({ start: startAtIndex, q: text, fq: filter });
    const response = await send(`${urls().SEARCH_TEXT}?${query}`, { headers: _headers(productType) });
    const body = await readJson<{
      TextSearchResponse?: { Docs?: { Doc?: TextDocument[] }; Page?: FullTextResult['page'] };
    }>(response);
    return {
      results: body.TextSearchResponse?.Docs?.Doc ?? [],
      page: body.TextSearchResponse?.Page,
      query: text,
      serverTime: response.headers.get('Date') ?? undefined,
    };
  });
};

/** A page of all that is sold of one type, in the service's own order, as the rows of a search. */
export const getDefaultSearchResults = async ({
  productType,
  startAtIndex = 0,
  rows = 10,
}: {
  productType?: string;
  startAtIndex?: number;
  rows?: number;
}) => {
  if (!productType) throw new Error('A product type is required');
  const { results, page } = await getFullTextSearchResultList({
    text: `{!sort="DefaultSearchAvailWeight asc" start=${startAtIndex} rows=${rows}}*:*`,
    filter: `ProductTypeCode:${productType.toUpperCase()} AND DefaultSearchAvailWeight:[1 TO *]`,
    startAtIndex,
    productType,
  });
  return {
    ...transformFTSToOrderItems({ results }),
    page: { totalResults: page?.['@TotalResults'], startAt: page?.['@StartAtResult'], resultsPerPage: rows },
  };
};

export const getFullTextSearchSuggestions = async (
  { query, fieldKey }: { query?: string; fieldKey?: string },
  { fetchImpl = fetch, cacheImpl = cache } = {},
): Promise<Suggestions> => {
  if (!query) return { suggestions: [], query: null };
  const found = await cacheImpl.suggestions.load(query, async () => {
    const url = `${urls().SEARCH_SUGGESTIONS}?${queryParams({ q: query })}`;
    const body = await getJson<{ TextSearchSuggestResponse?: { Docs?: { Doc?: TextDocument[] } } }>(
      url,
      undefined,
      fetchImpl,
    );
    logger.info('getFullTextSearchSuggestions: RESOLVED JSON FROM RESULT');
    return { suggestions: body.TextSearchSuggestResponse?.Docs?.Doc ?? [], query };
  });
  // The same text can be typed into several fields.
  return { ...found, fieldKey };
};

export { getFullTextSearchSuggestions as getFullTextSearchSuggestionList };
