import type { ActionError } from '@/core/actionKit';
import { fetch } from '@/core/fetch';
import { createLogger } from '@/core/logger/logger';
import { isRecord } from '@/core/util/isRecord';
import { LruCache } from '@/core/util/lruCache';
import { objectWalker } from '@/core/util/object.walker';
import { MILLIS_IN } from '@/core/util/time';
import { REQUEST_METHOD } from '../api.constants';
import { getApiQueryStringParams, QS_WHITELIST } from '../api.queryQualifications';
import { transformErrors } from '../transforms/errors';
import type { ReviewStatisticsResult } from '../transforms/reviews';
import type { SearchResponse } from '../transforms/search';
import type { SearchResult, ServiceError, WithErrors } from '../types';
import type { FullTextResult, Suggestions } from './fullText';
import type { AirportSuggestions, AncillaryElement, CrossSell, RateCalendar, RecentProducts } from './merchandising';

/*
 * What all calls of the seller's service share: how a request is sent and its answer checked, and which answers are
 * kept. An answer can be in a cache and in the store at once, so nobody changes it after its call has handed it on.
 */

/** Never give it a request's body: some hold passwords and card numbers. */
export const logger = createLogger('orbel-app-retail-travel.apis.dromethApi');

// Requests

type Headers = Readonly<Record<string, string>>;

export const headers: Headers = Object.freeze({ Accept: 'application/json', 'Content-Type': 'application/json' });

/** With the product type, by which the service picks its servers. */
export const _headers = (productType?: unknown): Headers =>
  typeof productType === 'string' ? { ...headers, 'Product-Type': productType.toLowerCase() } : headers;

/**
 * Sends a request and gives the answer once its status is a good one. A failure is logged with `failureText`, which by
 * default names the address without its query.
 */
export const send = async (
  url: string,
  options?: RequestInit,
  failureText = `Something went wrong while fetching data from: ${url.replace(/\?.*/s, '')}`,
  fetchImpl = fetch,
): Promise<Response> => {
  try {
    return await _checkForValidResponse(await fetchImpl(url, options));
  } catch (error) {
    logger.error(failureText, error);
    throw error;
  }
};

export const getJson = async <Answer>(url: string, options?: RequestInit, fetchImpl?: typeof fetch): Promise<Answer> =>
  (await send(url, options, undefined, fetchImpl)).json();

export const postJson = async <Answer>(
  url: string,
  body: object,
  sentHeaders = headers,
  failureText?: string,
): Promise<Answer> => {
  const options = { method: REQUEST_METHOD.POST, headers: sentHeaders, body: JSON.stringify(body) };
  return (await send(url, options, failureText)).json();
};

/** Logs an answer that is no JSON too, so never use it where the answer holds a secret. */
export const $post = async <Answer>(url: string, body: object, sentHeaders = _headers('show')): Promise<Answer> => {
  const response = await send(url, {
    method: REQUEST_METHOD.POST,
    headers: sentHeaders,
    body: JSON.stringify(body),
  });
  try {
    return await response.json();
  } catch (error) {
    logger.error(`Something went wrong while fetching data from: ${url}`, error);
    throw error;
  }
};

/** What searches and orders carry behind their address: qualifiers for tests of the service, if any. */
export const qualifierText = (): string => getApiQueryStringParams('qs_qualification', QS_WHITELIST);

// Checks

export const _checkForValidResponse = async (response: Response): Promise<Response> => {
  if (response.ok) return response;
  const body = await readBody(response);
  const errors = isRecord(body) && Array.isArray(body.Error) ? transformErrors(body.Error) : body;
  throw callError(`Bad server response (status code ${response.status}):`, {
    errors,
    httpResponseCode: response.status,
  });
};

/** The body as JSON, as text when it is none, or nothing when it cannot be read. */
const readBody = async (response: Response): Promise<unknown> => {
  let text;
  try {
    text = await response.text();
    return JSON.parse(text);
  } catch {
    return text;
  }
};

const callError = (message: string, fields: Partial<ActionError>): ActionError =>
  Object.assign(new Error(message), fields);

/**
 * Gives the named record of an answer back, or throws the errors of all its records when it has `Errors` itself. Those
 * that stand on nested records alone are for the caller to look at: the service has accepted the request.
 */
export const _checkApiResponseForErrors = <Answer>(answer: Answer, extraFields?: object): Answer => {
  if (!hasErrors(answer)) return answer;
  throw answerError(collectErrors(answer), extraFields);
};

/** The same for calls whose answer must be there: an order that nobody confirms has not been made. */
export const requireAnswer = <Answer>(answer: Answer, extraFields?: object): NonNullable<Answer> => {
  if (!answer) throw answerError([{ '@Code': -1, $: 'Undefined response object.' }], extraFields);
  return _checkApiResponseForErrors(answer, extraFields);
};

const answerError = (errors: readonly ServiceError[], extraFields?: object) =>
  callError('API response has errors.', { errors: transformErrors(errors), ...extraFields });

const hasErrors = (value: unknown): value is Required<WithErrors> => isRecord(value) && Boolean(value.Errors);

/** In the order of the levels, so the answer's own come first. Each names the record that it was found on. */
const collectErrors = (answer: object): ServiceError[] => {
  const errors: ServiceError[] = [];
  objectWalker(answer, {
    branch: (name, { parent }) => {
      if (name !== 'Errors' || !hasErrors(parent)) return;
      for (const error of [parent.Errors.Error ?? []].flat()) errors.push({ ...error, parent });
    },
  });
  return errors;
};

// Answers that are kept

/** Holds the last ten answers to one kind of call for an hour, and lets equal requests that are under way share one. */
export class AnswerCache<Answer> extends LruCache<Answer> {
  private readonly pending = new Map<string, Promise<Answer>>();

  constructor() {
    super({ max: 10, maxAge: MILLIS_IN.h });
  }

  /** What is held under the key, or what `request` brings. A failed answer is never kept. */
  async load(
    key: string,
    request: () => Promise<Answer>,
    isWorthKeeping: (answer: Answer) => boolean = Boolean,
  ): Promise<Answer> {
    const held = this.get(key) || this.pending.get(key);
    if (held) return held;
    const answer = request();
    this.pending.set(key, answer);
    try {
      const loaded = await answer;
      if (isWorthKeeping(loaded)) this.set(key, loaded);
      return loaded;
    } finally {
      this.pending.delete(key);
    }
  }
}

/** By the kind of call; the key is most often the JSON text of the query. */
export const cache = {
  results: new AnswerCache<SearchResult>(),
  optimizedResults: new AnswerCache<{ SearchResponse?: SearchResponse }>(),
  fullTextSearchResults: new AnswerCache<FullTextResult>(),
  suggestions: new AnswerCache<Suggestions>(),
  airports: new AnswerCache<AirportSuggestions>(),
  ancillaryData: new AnswerCache<AncillaryElement[] | undefined>(),
  crossSells: new AnswerCache<CrossSell>(),
  pages: new AnswerCache<string>(),
  rateCalendars: new AnswerCache<RateCalendar>(),
  recentProducts: new AnswerCache<RecentProducts>(),
  reviewStatistics: new AnswerCache<ReviewStatisticsResult>(),
};

/** The answer of `resultsFn` to a query, from the cache when it can. `name` stands for the function in the log. */
export const getCacheableResults = async <Query extends { noCache?: boolean }, Answer>(
  query: Query,
  {
    cacheObj,
    resultsFn,
    name,
    checkResponseForErrorsFn = _checkApiResponseForErrors,
    conditionsFn,
  }: {
    cacheObj: AnswerCache<Answer>;
    resultsFn: (query: Query) => Promise<Answer>;
    name: string;
    checkResponseForErrorsFn?: (answer: Answer) => unknown;
    conditionsFn?: (answer: Answer) => boolean;
  },
): Promise<Answer> => {
  if (query.noCache) return resultsFn(query);

  const request = async () => {
    const answer = await resultsFn(query).catch((error: unknown) => {
      logger.error(`Something went wrong while fetching data with ${name}`, error);
      throw error;
    });
    logger.info(`${name}: RESOLVED JSON FROM RESULT`);
    checkResponseForErrorsFn(answer);
    return answer;
  };
  return cacheObj.load(JSON.stringify(query), request, conditionsFn);
};
