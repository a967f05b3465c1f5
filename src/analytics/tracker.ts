import type { I13nModel } from '@/core/instrumentation';

/**
 * The app's one channel to analytics. Nothing is sent yet: without a visitor every call is dropped, and no visitor is
 * created so far.
 */
export const AnalyticsTracker = {
  createVisitor(): void {},
  trackScreenView(_view: { screenName?: string; screenParams?: Readonly<Record<string, unknown>> }): void {},
  trackEvent(_event: I13nModel): void {},
  trackCheckout(_checkout: {
    eventData?: Readonly<Record<string, unknown>>;
    eventLabel?: unknown;
    eventAction?: string;
    nonInteraction?: boolean;
    productAction?: string;
  }): void {},
  trackTransaction(_purchase: { eventData: Readonly<Record<string, unknown>>; confirmationNumber?: string }): void {},
  trackException(_exception: { exceptionDescription: string; isExceptionFatal?: boolean }): void {},
  trackFKLExperimentsReportingIds(_ids?: string): void {},
};
