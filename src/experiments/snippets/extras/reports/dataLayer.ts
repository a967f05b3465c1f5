import type { Fields } from '@/analytics/fields';
import { untypedEventBus } from '@/core/eventBus';
import type { I13nModel } from '@/core/instrumentation';
import { createLogger } from '@/core/logger/logger';

const logger = createLogger('orbel-app-adnz-native.analytics.instrumentation');

export const defaultAsyncDelayMs = 30;

/** Topics of the emitter. */
export const eventTypes = Object.freeze({
  PAGEVIEW: 'pageview',
  PUSH_PRODUCT_IMPRESSIONS: 'push_product_impressions',
  DEFAULT_IMPRESSION: 'default_impression',
});

type Callback = (event?: Fields, errors?: unknown) => void;
export type Callbacks = Callback | readonly Callback[];

/** What tag scripts read: the events so far, and fields of the page. */
interface DataLayer extends Record<string, unknown> {
  events: Fields[];
}

type Emitter = Pick<typeof untypedEventBus, 'on' | 'emit'>;

declare global {
  var utag_data: DataLayer | undefined;
  var analyticsEmitter: Emitter | undefined;
  var loadTealium: (() => void) | undefined;
  var loadGtm: (() => void) | undefined;
}

/** It has a global name because tag scripts listen too. */
export const getEmitter = (): Emitter => (globalThis.analyticsEmitter ??= untypedEventBus);
getEmitter();

export const getDataLayer = (): DataLayer => (globalThis.utag_data ??= { events: [] });

export const concatArrayOuter = (list: readonly unknown[]): string => list.join('|--|');

interface PushOptions {
  /** Pushes in spite of errors. */
  forcePush?: boolean;
  asyncPush?: boolean;
  asyncDelayMs?: number;
  /** Told to the emitter's listeners. */
  topics?: readonly string[];
  callbacks?: Callbacks;
}

/** Puts an event into the data layer. One that lacks its name, label or category stays out. */
export const trackEvent = (
  data: Fields | undefined,
  {
    forcePush = false,
    asyncPush = true,
    asyncDelayMs = defaultAsyncDelayMs,
    topics = [],
    callbacks = [],
  }: PushOptions = {},
): void => {
  if (!data) return tell(callbacks, topics, undefined, ['Not truthy']);
  if (Object.keys(data).length === 0) return tell(callbacks, topics, data, ['Empty']);

  const { label, category, ...others } = data;
  const event: Fields = { nonInteraction: true, ...defined({ ga_label: label, ga_category: category, ...others }) };
  const errors = [
    !event.event && 'No Event',
    event.ga_label === undefined && 'No label',
    event.ga_category === undefined && 'No category',
  ].filter(Boolean);

  if (errors.length > 0 && !forcePush) {
    logger.warn('failed sending event!', { eventData: event, errors });
    return tell(callbacks, topics, event, errors);
  }

  const push = () => {
    getDataLayer().events.push(event);
    if (errors.length > 0) logger.warn('forced sending event!', { eventData: event, errors });
    else logger.debug('sent event!');
    tell(callbacks, topics, event, errors);
  };
  if (asyncPush) setTimeout(push, asyncDelayMs);
  else push();
};

/** Hands an event to whoever waits for it: the emitter's listeners and the callbacks of the call. */
export const tell = (callbacks: Callbacks, topics: readonly string[], event?: Fields, errors?: unknown): void => {
  const layer = getDataLayer();
  topics.forEach((topic) => getEmitter().emit(topic, layer.pageTitle, layer, { event, errors }));
  [callbacks].flat().forEach((callback) => callback(event, errors));
};

const defined = (fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

export const optionsFrom = (
  { asyncPush, asyncDelayMs }: I13nModel,
  callbacks: Callbacks,
  topics?: string[],
): PushOptions => ({
  asyncPush,
  asyncDelayMs,
  topics,
  callbacks,
});
export const eventName = (kind: string, { action, type }: I13nModel) => action ?? `${kind}:${type}`;
