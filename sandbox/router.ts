import { at, isRecord, type Json, type JsonRecord, merge, textAt } from './json';
import { errorRecord, Refusal, Reply, type Route, type ServiceRequest } from './service';
import { analyticsRoutes } from './services/analytics';
import { catalogRoutes } from './services/catalog';
import { experimentRoutes } from './services/experiments';
import { mediaRoutes } from './services/media';
import { merchandisingRoutes } from './services/merchandising';
import { orderRoutes } from './services/orders';
import { paymentRoutes } from './services/payments';
import { profileRoutes } from './services/profile';
import { reviewRoutes } from './services/reviews';
import { searchRoutes } from './services/search';
import { seatRoutes } from './services/seats';
import { sellerRoutes } from './services/seller';
import { textRoutes } from './services/text';
import type { Fault, State } from './state';

/** Each service's table. The first route that fits handles a request, so the ones that take nearly everything stand last. */
const routes: readonly Route[] = [
  ...searchRoutes,
  ...textRoutes,
  ...catalogRoutes,
  ...seatRoutes,
  ...merchandisingRoutes,
  ...orderRoutes,
  ...paymentRoutes,
  ...profileRoutes,
  ...experimentRoutes,
  ...analyticsRoutes,
  ...reviewRoutes,
  ...mediaRoutes,
  ...sellerRoutes,
];

const fits = (route: Route, { method, path, headers, soap }: ServiceRequest) => {
  if (soap) return route.soap && route.call === soap.call;
  if (route.soap || (route.method ?? 'POST') !== method) return false;
  if (route.accepts && !headers.accept?.includes(route.accepts)) return false;
  const expected = route.path ?? route.call;
  return typeof expected === 'string' ? path.endsWith(`/${expected}`) : expected.test(path);
};

export const routeFor = (request: ServiceRequest): Route | undefined => routes.find((route) => fits(route, request));

/** What is wrong with the form of a request, if anything. */
const formProblem = (route: Route, request: ServiceRequest): string | undefined => {
  if (route.request && !isRecord(at(request.body, route.request))) return `No ${route.request}`;
  const missing = route.needs?.find((path) => at(request.root, path) === undefined);
  if (missing) return `No ${missing} in ${route.request ?? 'the request'}`;
  return route.clientInfo && !request.session ? 'No session_id in ClientInfo' : undefined;
};

const failed = (status: number, errors: readonly { code: string; text: string }[]) => {
  const body = JSON.stringify({ Error: errors.map(({ code, text }) => errorRecord(code, text)) });
  return new Reply({ status, type: 'application/json', body });
};

/** The response to a request: a record with its root name on it, or a reply of its own form. */
export const responseTo = (
  route: Route | undefined,
  request: ServiceRequest,
  state: State,
  fault?: Fault,
): Json | Reply => {
  if (!route) {
    request.problems.push(`Nothing handles ${request.method} ${request.path}`);
    return failed(404, [{ code: '400', text: 'Unknown path' }]);
  }
  const problem = formProblem(route, request);
  if (problem) {
    request.problems.push(problem);
    return failed(400, [{ code: '400', text: problem }]);
  }
  const { status, raw, errors } = fault ?? {};
  if (raw !== undefined) return new Reply({ status, type: 'text/html', body: raw });
  if (status) return failed(status, errors ?? [{ code: '400', text: 'Out of order' }]);
  if (errors) return withErrors(route, request, state, errors);
  const content = wrapped(route, () => route.handle(request, state));
  return fault?.merge && !(content instanceof Reply) ? merge(content, fault.merge) : content;
};

const wrapped = ({ response }: Route, work: () => Json | Reply): Json | Reply => {
  const named = (content: Json) => (response ? { [response]: content } : content);
  try {
    const content = work();
    return content instanceof Reply ? content : named(content);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return named({ Errors: { Error: [errorRecord(error.code, error.message)] } });
  }
};

/** Errors on the root refuse the call; an error on a product's line needs the response in which that line stands. */
const withErrors = (
  route: Route,
  request: ServiceRequest,
  state: State,
  errors: NonNullable<Fault['errors']>,
): Json | Reply => {
  const onLines = errors.filter(({ product }) => product !== undefined);
  const onRoot = errors.filter(({ product }) => product === undefined).map(({ code, text }) => errorRecord(code, text));
  const Errors = onRoot.length ? { Error: onRoot } : {};
  if (!onLines.length) return wrapped(route, () => ({ Errors }));
  const { log, hits, faults, ...held } = state;
  const content = route.handle(request, { ...structuredClone(held), log, hits, faults });
  if (content instanceof Reply || !isRecord(content)) return content;
  const marked = (value: Json): Json => {
    if (Array.isArray(value)) return value.map(marked);
    if (!isRecord(value)) return value;
    const inner = Object.fromEntries(Object.entries(value).map(([name, member]) => [name, marked(member)]));
    const own = onLines.filter(
      ({ product }) => textAt(value, '@ItemId') && textAt(value, '@ProductId') === `${product}`,
    );
    return own.length ? { ...inner, Errors: { Error: own.map(({ code, text }) => errorRecord(code, text)) } } : inner;
  };
  return wrapped(route, () => ({ ...(marked(content) as JsonRecord), Errors }));
};
