import type { Fields } from '@/analytics/fields';
import type { I13nModel } from '@/core/instrumentation';
import { createLogger } from '@/core/logger/logger';
import { memoizeEach } from '@/core/util/memoizeEach';
import {
  type Callbacks,
  eventName,
  eventTypes,
  getDataLayer,
  getEmitter,
  optionsFrom,
  tell,
  trackEvent,
} from '../reports/dataLayer';
import { trackClick } from './clicks';
import { impressionEvent, productImpressionEvent, queueSearchResultImpression } from './impressions';

const logger = createLogger('orbel-app-adnz-native.analytics.instrumentation');

export const defaultPageviewDelayMs = 50;

export const NodeEnv = { get: () => 'production' };

interface Payload {
  readonly i13nModel?: I13nModel;
  readonly i13nNode?: { getMergedModel(): I13nModel };
  readonly changedTo?: unknown;
  readonly dataLayerValues?: Fields;
}

/** The model of the control's surroundings, overlaid with its own. */
export const getI13nModel = ({ i13nModel, i13nNode }: Payload = {}): I13nModel => ({
  ...i13nNode?.getMergedModel(),
  ...i13nModel,
});

/** Of the calls within `ms`, the first runs at once, and the last when the time is up. */
const throttle = (ms: number) => {
  let isWaiting = false;
  let last: (() => void) | undefined;

  const run = (call: () => void) => {
    if (isWaiting) {
      last = call;
      return;
    }
    isWaiting = true;
    setTimeout(() => {
      const next = last;
      isWaiting = false;
      last = undefined;
      if (next) run(next);
    }, ms);
    call();
  };
  return run;
};

const throttleOf = memoizeEach(
  ({ ms }: { group: string; ms: number }) => throttle(ms),
  ({ group }) => group,
);

const enterViewport = (payload: Payload, callbacks: Callbacks = []): void => {
  const model = getI13nModel(payload);
  const { impressionType, productData, throttle: { group, ms } = {} } = model;

  if (impressionType === 'searchResult' && productData) {
    queueSearchResultImpression({ model, callbacks });
  } else if ((impressionType === 'recentlySeen' || impressionType === 'merchList') && productData) {
    trackEvent(productImpressionEvent(model), optionsFrom(model, callbacks));
  } else if (impressionType === 'default') {
    const send = () =>
      trackEvent(impressionEvent(model), optionsFrom(model, callbacks, [eventTypes.DEFAULT_IMPRESSION]));
    if (group && ms) throttleOf({ group, ms })(send);
    else send();
  } else {
    tell(callbacks, []);
  }
};

const change = (payload: Payload, callbacks: Callbacks = []): void => {
  const model = getI13nModel(payload);
  const { changeType, category, label = payload.changedTo, nonInteraction = false } = model;
  if (!changeType) return tell(callbacks, []);
  trackEvent({ event: eventName('change', model), category, label, nonInteraction }, optionsFrom(model, callbacks));
};

const impression = (payload: Payload, callbacks: Callbacks = []): void => {
  const model = getI13nModel(payload);
  delete getDataLayer().isSearchResultsPage;
  const event = model.impressionType === 'merchList' ? productImpressionEvent(model) : impressionEvent(model);
  trackEvent(event, optionsFrom(model, callbacks));
};

let scriptsLoaded = false;

/** Tells whether the tag scripts are there. */
export const setInitialized = (loaded: boolean): void => {
  scriptsLoaded = loaded;
};

const trackPageview = (values: Fields = {}, callbacks: Callbacks = []): void => {
  const layer = Object.assign(getDataLayer(), values);
  if (scriptsLoaded) {
    layer.events = [];
    getEmitter().emit(eventTypes.PAGEVIEW, layer.pageTitle, layer);
  } else if (globalThis.loadTealium && globalThis.loadGtm) {
    globalThis.loadTealium();
    globalThis.loadGtm();
    setInitialized(true);
  } else {
    const missing = 'GTM and/or Tealium scripts not found!';
    logger.error(missing);
    return tell(callbacks, [], layer, missing);
  }
  logger.debug(`sent pageview! (${layer.pageTitle})`);
  tell(callbacks, [], layer);
};

/** For a framework that calls these as the shopper moves about; the app itself reports through its tracker. */
export const instrumentationPlugin = {
  name: 'instrumentation',
  eventHandlers: {
    click: (payload: Payload, callbacks?: Callbacks) => trackClick(getI13nModel(payload), callbacks),
    enterViewport,
    change,
    impression,
    pageview: ({ dataLayerValues }: Payload = {}, callbacks?: Callbacks) =>
      void setTimeout(() => trackPageview(dataLayerValues, callbacks), defaultPageviewDelayMs),
  },
};
