import { at, type Json, type JsonRecord, list, textAt } from './json';
import type { State } from './state';

export interface ServiceRequest {
  method: string;
  host: string;
  /** As sent, with the slash it begins with and none at its end. */
  path: string;
  query: URLSearchParams;
  /** Names in lower case. */
  headers: Readonly<Record<string, string>>;
  cookies: Readonly<Record<string, string>>;
  /** As sent. */
  text: string;
  /** Parsed where it is JSON, the whole envelope's body where it is SOAP. */
  body: Json;
  soap?: { call: string; header: Json };
  /** What stands under the root record that the route names. */
  root: JsonRecord;
  /** Session id of the `ClientInfo` tags, or of the query. */
  session: string;
  /** The shopper as item ids name them. */
  owner: string;
  /** When it arrived, by the sandbox's clock. */
  now: number;
  /** For what the real service would not like, though it gets a response: journeys and tests check that there is none. */
  problems: string[];
}

/** Makes the response from request and state alone. A refusal is thrown before anything in the state has changed. */
export type Handler = (request: ServiceRequest, state: State) => Json | Reply;

export interface Route {
  /** Name in the log and for faults; the element of a SOAP request. */
  call: string;
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** How the path ends, or what it looks like. The call's name unless told otherwise. */
  path?: string | RegExp;
  /** A content type that the caller must accept, for routes that would take too much by their path. */
  accepts?: string;
  soap?: boolean;
  /** Root record of the request. */
  request?: string;
  /** Paths that must stand in it. */
  needs?: readonly string[];
  /** Whether `ClientInfo` with a session id must stand in it. */
  clientInfo?: boolean;
  /** Root record of the response, under which the handler's result is sent. */
  response?: string;
  handle: Handler;
}

/** For responses that are no JSON record, or have another status than 200. */
export class Reply {
  constructor(
    readonly content: {
      status?: number;
      type?: string;
      headers?: Readonly<Record<string, string>>;
      body?: string | Uint8Array;
    },
  ) {}
}

/** The service refuses a request: an error record on the root of its response. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

export const errorRecord = (code: string, text: string) => ({ '@Code': code, $: text });

/** The session id that a request names, in its tags or in its query. */
export const sessionOf = (root: Json, query: URLSearchParams): string => {
  const tag = list(at(root, 'ClientInfo.Tags.Tag')).find((entry) => textAt(entry, 'Key') === 'session_id');
  return textAt(tag, 'Value') || (query.get('session_id') ?? '');
};
