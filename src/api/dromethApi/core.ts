import type { ActionError } from '@/core/actionKit';
import { compareClocks } from '@/core/dates';
import { fetch, type FetchOptions } from '@/core/fetch';
import { createLogger } from '@/core/logger/logger';
import { isRecord } from '@/core/util/isRecord';
import { objectWalker } from '@/core/util/object.walker';
import { REQUEST_METHOD } from '../api.constants';
import { getApiQueryStringParams, QS_WHITELIST } from '../api.queryQualifications';
import { NO_RESPONSE, transformErrors } from '../transforms/errors';
import { mendResponse } from '../transforms/mendResponse';
import type { ServiceError, WithErrors } from '../types/errors';

/*
 * What all calls of the seller's service share: how a request is sent, and its response checked.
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
 * Sends a request and gives the response once its status is a good one. A failure is logged with `failureText`, which by
 * default names the address without its query.
 */
export const send = async (
  url: string,
  options?: FetchOptions,
  failureText = `Something went wrong while fetching data from: ${url.replace(/\?.*/s, '')}`,
  fetchImpl = fetch,
): Promise<Response> => {
  try {
    const response = await _checkForValidResponse(await fetchImpl(url, options));
    // Any other can come from a cache, with the time of then.
    if (options?.method === REQUEST_METHOD.POST) compareClocks(response.headers.get('Date'));
    return response;
  } catch (error) {
    logger.error(failureText, error);
    throw error;
  }
};

/** The record that a response holds. The service can send `null` in place of one without members. */
export const readJson = async <Body extends object>(response: Response): Promise<Body> =>
  mendResponse((await response.json()) ?? {});

export const getJson = async <Body extends object>(
  url: string,
  options?: RequestInit,
  fetchImpl?: typeof fetch,
): Promise<Body> => readJson(await send(url, options, undefined, fetchImpl));

/** For `send` and `fetch`, when `postJson` does not do. */
export const postOptions = (body: object, sentHeaders = headers): RequestInit => ({
  method: REQUEST_METHOD.POST,
  headers: sentHeaders,
  body: JSON.stringify(body),
});

export const postJson = async <Body extends object>(
  url: string,
  body: object,
  sentHeaders?: Headers,
  failureText?: string,
): Promise<Body> => readJson(await send(url, postOptions(body, sentHeaders), failureText));

/**
 * For most requests. Gives the record that the response holds under its name, or throws the `Errors` of that record: a
 * refusal comes with a good status.
 */
export const postForRecord = async <Named extends WithErrors>(
  url: string,
  name: string,
  body: object,
  sentHeaders?: Headers,
): Promise<Named | undefined> => {
  const response = await postJson<{ [name: string]: Named | undefined }>(url, body, sentHeaders);
  return _checkApiResponseForErrors(response[name]);
};

/**
 * For searches, seats and quantities, whose callers look for `Errors` themselves: here only the status counts. It sends
 * the product type of shows, unless it is given other headers. It logs a response that is no JSON, so never use it where
 * the response holds a secret.
 */
export const $post = async <Body extends object>(
  url: string,
  body: object,
  sentHeaders = _headers('show'),
): Promise<Body> => {
  const response = await send(url, postOptions(body, sentHeaders));
  try {
    return await readJson(response);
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
 * Gives the named record of a response back, or throws the errors of all its records when it has `Errors` itself. Those
 * that stand on nested records alone are for the caller to look at: the service has accepted the request.
 */
export const _checkApiResponseForErrors = <Response>(response: Response, extraFields?: object): Response => {
  if (!hasErrors(response)) return response;
  throw responseError(collectErrors(response), extraFields);
};

/**
 * Gives the named record of a response back, or throws its errors. Without a response it throws, too: an order that
 * nobody confirms has not been made.
 */
export const requireResponse = <Response>(response: Response, extraFields?: object): NonNullable<Response> => {
  if (!response) throw responseError([{ '@Code': NO_RESPONSE, $: 'Undefined response object.' }], extraFields);
  return _checkApiResponseForErrors(response, extraFields);
};

const responseError = (errors: readonly ServiceError[], extraFields?: object) =>
  callError('API response has errors.', { errors: transformErrors(errors), ...extraFields });

const hasErrors = (value: unknown): value is Required<WithErrors> => isRecord(value) && Boolean(value.Errors);

/** In the order of the levels, so the response's own come first. Each names the record that it was found on. */
const collectErrors = (response: object): ServiceError[] => {
  const errors: ServiceError[] = [];
  objectWalker(response, {
    branch: (name, { parent }) => {
      if (name !== 'Errors' || !hasErrors(parent)) return;
      for (const error of [parent.Errors.Error ?? []].flat()) errors.push({ ...error, parent });
    },
  });
  return errors;
};
