import { EMPTY_LIST } from '@/core/util/empty';
import { queryParams } from '@/core/util/queryParams';
import { urls } from '../service.urls';
import { ResponseCache } from './cache';
import { logger, send } from './core';

export type AirportSuggestion = { code?: string; name?: string; city?: string };

export type AirportSuggestions =
  readonly AirportSuggestion[] | { suggestions?: readonly AirportSuggestion[]; query?: string | null };

const suggestions = new ResponseCache<AirportSuggestions>();

export const getAirportCodeSuggestions = async ({ query }: { query?: string }): Promise<AirportSuggestions> => {
  if (!query) return { suggestions: [], query: null };
  return suggestions.load(query, async () => {
    const url = `${urls().AIRPORT_SUGGESTIONS}?${queryParams({ q: query })}`;
    const text = await (await send(url, { credentials: 'same-origin' })).text();
    logger.info('RESOLVED JSON FROM RESULT');
    // A script that calls a function with the list: "back([…]);"
    return text ? JSON.parse(text.slice(5, -2)) : EMPTY_LIST;
  });
};
