import type { I13nModel } from '@/core/instrumentation';
import { createLogger } from '@/core/logger/logger';
import { analyticsTrackingId } from '@/core/settings';
import { deviceStorage } from '@/platform/deviceStorage';
import { getAppId, getAppName, getUpdateVersion, getUserAgent } from './appIdentity';
import { ACTIONS } from './constants';
import type { Fields } from './fields';
import { DEFAULT_EVENT_PARAMS, handleEvent, handleScreenView, pushImpression } from './hits';
import { Visitor } from './measurementProtocol';
import { type BookedOrder, DEFAULT_CHECKOUT_PARAMS, processCheckout, processTransaction } from './purchases';

const logger = createLogger('orbel-app-adnz-native.analytics');

const idKey = 'gaId';

/** The collector takes the form-encoded hits under this name too. */
export const DEFAULT_OPTIONS = { headers: { 'content-type': 'application/json' } };

let visitor: Visitor | undefined;

/** A fault in a report costs the report, never the press or the screen change that it tells of. */
const report = (send: (to: Visitor) => void): void => {
  try {
    if (visitor) send(visitor);
  } catch (reason) {
    logger.error('Could not report', reason);
  }
};

const sendEvent = (fields: Fields) => report((to) => to.event(fields));

/** The app's one channel to analytics. Its operations never throw, and calls before there is a visitor are dropped. */
export const AnalyticsTracker = {
  /** Returns at once: the visitor is there when the device has given the id of earlier starts. */
  createVisitor(): void {
    startVisitor().catch((reason: unknown) => logger.error('No visitor, or one without its settings', reason));
  },

  trackScreenView({ screenName, screenParams }: { screenName?: string; screenParams?: Fields }): void {
    report((to) =>
      handleScreenView({ screenName, applicationName: getAppName(), screenParams }, (fields) => to.screenView(fields)),
    );
  },

  trackEvent({ category, action, type, label, value, position, eventData, productData, params }: I13nModel): void {
    const event = {
      ...DEFAULT_EVENT_PARAMS,
      eventCategory: category,
      eventAction: type ? `${action ?? ''}:${type}` : action,
      eventLabel: label,
      eventValue: value,
      ...(position !== undefined && { pr1ps: position }),
      ...eventData,
    };
    report(() => {
      if (action === ACTIONS.IMPRESSION)
        pushImpression({ ...event, productData }, (fields) =>
          sendEvent({ ...event, ...fields, eventLabel: undefined }),
        );
      else if (params) sendEvent(params);
      else handleEvent({ ...event, productData, action, type }, sendEvent);
    });
  },

  trackCheckout({
    eventData,
    eventLabel,
    eventAction = 'Checkout',
    nonInteraction = true,
    productAction = 'checkout',
  }: {
    eventData?: Parameters<typeof processCheckout>[0];
    eventLabel?: unknown;
    eventAction?: string;
    nonInteraction?: boolean;
    productAction?: string;
  }): void {
    report((to) =>
      to.event({
        ...DEFAULT_CHECKOUT_PARAMS,
        eventLabel,
        eventAction,
        eventCategory: 'Enhance Ecommerce',
        'non-interactionHit': nonInteraction,
        pa: productAction,
        ...processCheckout(eventData).enhanceProductData,
      }),
    );
  },

  trackTransaction({ eventData, confirmationNumber }: { eventData: BookedOrder; confirmationNumber?: string }): void {
    report((to) =>
      to.event({
        eventAction: 'Purchase',
        eventCategory: 'Enhance Ecommerce',
        eventLabel: confirmationNumber,
        transactionId: confirmationNumber,
        ni: true,
        pa: 'purchase',
        ...processTransaction(eventData).enhanceProductData,
      }),
    );
  },

  trackException(exception: { exceptionDescription: string; isExceptionFatal?: boolean }): void {
    report((to) => to.exception({ ...exception }));
  },

  /** The experiments that the shopper takes part in, joined with ",". */
  trackFKLExperimentsReportingIds(ids = ''): void {
    const [first, rest] = cut(ids);
    const [second] = cut(rest);
    report((to) => {
      to.set('cd63', first);
      to.set('cd64', second);
    });
  },
};

const longestDimension = 100;

/** As many ids as fit into one dimension, and the rest. */
const cut = (ids: string): [string, string] => {
  const comma = ids.length < longestDimension ? -1 : ids.lastIndexOf(',', longestDimension);
  return comma < 0 ? [ids, ''] : [ids.slice(0, comma), ids.slice(comma + 1)];
};

const startVisitor = async (): Promise<void> => {
  const stored = await deviceStorage.getItem(idKey);
  logger.log('Current Stored GA ID:', stored);
  const started = new Visitor(analyticsTrackingId, stored, DEFAULT_OPTIONS.headers);
  visitor = started;
  logger.log('Request Visitor ID (GAID):', started.clientId);
  if (stored) {
    logger.log('Previous GA ID, now current:', stored);
  } else {
    logger.log('Saving GA ID:', started.clientId);
    await deviceStorage.setItem(idKey, started.clientId);
    logger.log('Saved GA ID:', started.clientId);
  }

  const version = await getUpdateVersion();
  const settings = {
    applicationId: getAppId(),
    applicationVersion: version,
    applicationName: getAppName(),
    userAgentOverride: getUserAgent(),
    cd165: version,
    cd166: version,
  };
  Object.entries(settings).forEach(([name, value]) => started.set(name, value));
};

/** The id under which analytics knows this phone; nothing before the first start has stored one. */
export const getGaId = async (): Promise<string | undefined> => {
  try {
    return (await deviceStorage.getItem(idKey)) ?? undefined;
  } catch (reason) {
    logger.error(reason);
    return undefined;
  }
};
