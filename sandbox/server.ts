import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { text as readText } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { type Controls, controlsOf, nowOf, overHttp } from './controls';
import { isRecord, type Json, type JsonRecord, textAt } from './json';
import { responseTo, routeFor } from './router';
import { Reply, type Route, type ServiceRequest, sessionOf } from './service';
import { readEnvelope, writeEnvelope } from './soap';
import { type Fault, freshState, type LogEntry, type State } from './state';

export interface SandboxOptions {
  /** 0 takes a free one. */
  port?: number;
  /** Folder of the web export. Without it the services run alone. */
  web?: string;
  /** Lets the process end while the sandbox still listens. */
  background?: boolean;
  /** Told of every request with its response. */
  onResponse?: (entry: LogEntry) => void;
}

export interface Sandbox {
  /** "http://127.0.0.1:8090" */
  origin: string;
  controls: Controls;
  close: () => Promise<void>;
}

/** Starts the stand-in for all outside services, on this machine only. */
export const startSandbox = async ({
  port = 0,
  web,
  background,
  onResponse,
}: SandboxOptions = {}): Promise<Sandbox> => {
  const state = freshState();
  const controls = controlsOf(state);
  const server = createServer((request, response) => {
    respond(request, response).catch((error: unknown) => {
      response
        .writeHead(500, { 'Content-Type': 'text/plain' })
        .end(String(error instanceof Error ? error.stack : error));
    });
  });

  const respond = async (request: IncomingMessage, response: ServerResponse) => {
    response.setHeader('Date', new Date(nowOf(state)).toUTCString());
    // A caller that leaves a response unread would be held open by its connection.
    if (background) response.shouldKeepAlive = false;
    allowOrigin(request, response);
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    const url = new URL(request.url ?? '/', 'http://sandbox');
    const [first = '', ...rest] = url.pathname.slice(1).split('/');
    if (first === '_sandbox') return steer(controls, request, response, url);
    if (!first.includes('.') || !rest.length) return sendFile(response, web, url.pathname);
    return serve(
      state,
      request,
      response,
      { host: first, path: `/${rest.join('/')}`, query: url.searchParams },
      onResponse,
    );
  };

  if (background) server.unref().on('connection', (socket) => socket.unref());
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, '127.0.0.1', resolve);
  });
  const address = server.address();
  const taken = typeof address === 'object' && address ? address.port : port;
  const close = () =>
    new Promise<void>((resolve) => {
      server.close(() => resolve());
      server.closeAllConnections();
    });
  return { origin: `http://127.0.0.1:${taken}`, controls, close };
};

/** Pages of this machine may read the responses (the development server has a port of its own); no others. */
const allowOrigin = ({ headers }: IncomingMessage, response: ServerResponse) => {
  if (!headers.origin || !/^https?:\/\/(localhost|127\.0\.0\.1|10\.0\.2\.2)(:\d+)?$/.test(headers.origin)) return;
  response.setHeader('Access-Control-Allow-Origin', headers.origin);
  response.setHeader('Access-Control-Allow-Credentials', 'true');
  response.setHeader('Access-Control-Expose-Headers', 'Date');
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE');
  response.setHeader('Access-Control-Allow-Headers', headers['access-control-request-headers'] ?? '');
  response.setHeader('Vary', 'Origin');
};

/** Laid out for people, who look at the state in a browser. */
const sendJson = (response: ServerResponse, status: number, body: unknown) =>
  response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(body, undefined, 2));

const steer = async (controls: Controls, request: IncomingMessage, response: ServerResponse, url: URL) => {
  const control = overHttp[`${request.method} ${url.pathname.replace('/_sandbox/', '')}`];
  if (!control) return sendJson(response, 404, { error: 'No such control' });
  try {
    return sendJson(response, 200, control(controls, await readText(request), url.searchParams) ?? {});
  } catch (error) {
    return sendJson(response, 400, { error: String(error) });
  }
};

const contentTypes: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

/** A file of the web export, or its start page: the app finds its way from there. */
const sendFile = async (response: ServerResponse, web: string | undefined, path: string) => {
  const send = async (file: string) => {
    const content = await readFile(join(web ?? '', file));
    const type = contentTypes[extname(file)] ?? 'application/octet-stream';
    // Named by its content, a file never changes: the browser keeps it, and a script in its compiled form.
    const isFinal = /[.-][\da-f]{32}\.\w+$/.test(file);
    response
      .writeHead(200, { 'Content-Type': type, ...(isFinal && { 'Cache-Control': 'max-age=31536000, immutable' }) })
      .end(content);
  };
  try {
    if (!web) throw new Error('No web export');
    await send(normalize(decoded(path))).catch(() => send('index.html'));
  } catch {
    response
      .writeHead(404, { 'Content-Type': 'text/plain' })
      .end('The services run; there is no web export beside them.');
  }
};

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** One call to an outside service: worked out on arrival, unless a fault says otherwise, also when its response is late. */
const serve = async (
  state: State,
  incoming: IncomingMessage,
  response: ServerResponse,
  target: Pick<ServiceRequest, 'host' | 'path' | 'query'>,
  onResponse: SandboxOptions['onResponse'],
) => {
  const request = readRequest(incoming, await readText(incoming), target, nowOf(state));
  const route = routeFor(request);
  const call = request.soap?.call ?? route?.call ?? request.path.split('/').at(-1) ?? '';
  const entry: LogEntry = {
    n: state.log.length + 1,
    at: new Date(request.now).toISOString(),
    call,
    method: request.method,
    host: request.host,
    path: request.path,
    query: Object.fromEntries(request.query),
    headers: request.headers,
    body: request.body,
    status: 0,
    ...(request.soap && { account: textAt(request.soap.header, 'Security.UsernameToken.Username') }),
  };
  state.log.push(entry);
  const fault = takeFault(state, call);
  const work = async () => {
    if (fault?.workMs) await wait(fault.workMs, undefined, { ref: false });
    const reply = respondTo(route, request, state, fault);
    if (request.problems.length) entry.problem = request.problems.join('; ');
    return reply;
  };
  const working = fault?.hangUp || fault?.redirect ? undefined : work();
  const isBroken = fault?.hangUp || fault?.loseResponse === true;
  const gateway = typeof fault?.loseResponse === 'number' ? new Reply({ status: fault.loseResponse }) : undefined;
  const reply = isBroken ? undefined : (gateway ?? (await working));
  const { status = 200, type = 'text/plain', headers, body } = reply?.content ?? {};
  entry.status = isBroken ? 0 : fault?.redirect ? 307 : status;
  onResponse?.(entry);
  if (fault?.delayMs) await wait(fault.delayMs, undefined, { ref: false });
  await fault?.until;
  if (isBroken) return incoming.socket.destroy();
  // After a 302 a browser would ask again with GET.
  if (fault?.redirect) return response.writeHead(307, { Location: fault.redirect }).end();
  return response.writeHead(status, { 'Content-Type': type, ...headers }).end(body);
};

/** A mistake in the sandbox itself is told like one in a request. */
const respondTo = (route: Route | undefined, request: ServiceRequest, state: State, fault?: Fault): Reply => {
  try {
    return asReply(responseTo(route, request, state, fault), request);
  } catch (error) {
    const body = String(error instanceof Error ? error.stack : error);
    request.problems.push(body);
    return new Reply({ status: 500, body });
  }
};

const asReply = (content: Json | Reply, { soap }: ServiceRequest): Reply => {
  if (content instanceof Reply) return content;
  return soap
    ? new Reply({ type: 'text/xml; charset=utf-8', body: writeEnvelope(content) })
    : new Reply({ type: 'application/json', body: JSON.stringify(content) });
};

const readRequest = (
  { method = 'GET', headers }: IncomingMessage,
  text: string,
  target: Pick<ServiceRequest, 'host' | 'path' | 'query'>,
  now: number,
): ServiceRequest => {
  const path = target.path.replace(/\/$/, '');
  const { soap, body } = readBody(text);
  // The main search wraps its one request in a list.
  const [record] = Array.isArray(body) ? body : [body];
  const [root] = isRecord(record) ? Object.values(record) : [];
  const session = sessionOf(root, target.query);
  return {
    method,
    host: target.host,
    path,
    query: target.query,
    headers: Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)])),
    cookies: readCookies(headers.cookie ?? ''),
    text,
    body,
    ...(soap && { soap }),
    root: isRecord(root) ? root : {},
    session,
    owner: session.replace(/\W/g, '').slice(0, 4),
    now,
    problems: [],
  };
};

const readBody = (text: string): { body: Json; soap?: ServiceRequest['soap'] } => {
  try {
    if (!text.startsWith('<')) return { body: JSON.parse(text) };
    const { header, call, body } = readEnvelope(text);
    const record: JsonRecord = { [call]: body };
    return { body: record, soap: { call, header } };
  } catch {
    return { body: text };
  }
};

const readCookies = (text: string) =>
  Object.fromEntries(
    text
      .split(/;\s*/)
      .filter(Boolean)
      .map((pair) => [pair.replace(/=.*/, ''), decoded(pair.replace(/^[^=]*=?/, ''))]),
  );

/** The first fault set for this call, once the calls that it lets pass are through. */
const takeFault = (state: State, call: string): Fault | undefined => {
  const fault = state.faults.find((held) => held.call === call && (held.times ?? 1) > 0);
  if (!fault) return undefined;
  if (fault.skip) {
    fault.skip -= 1;
    return undefined;
  }
  fault.times = (fault.times ?? 1) - 1;
  return fault;
};
