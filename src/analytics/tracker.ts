/** What a control or a screen tells of itself when the shopper uses it. */
export interface AnalyticsEvent {
  readonly category?: string;
  readonly action?: string;
  readonly type?: string;
  readonly label?: unknown;
  readonly value?: unknown;
  /** Place in a list, counted from 1. */
  readonly position?: number;
  readonly productData?: {
    readonly price?: unknown;
    readonly productId?: unknown;
    readonly merchList?: unknown;
    readonly discountAmount?: unknown;
  };
  readonly eventData?: Readonly<Record<string, unknown>>;
  /** A finished hit, sent unchanged in place of everything above. */
  readonly params?: Readonly<Record<string, unknown>>;
}

/**
 * The app's one channel to analytics. Nothing is sent yet: without a visitor every call is dropped, and no visitor is
 * created so far.
 */
export const AnalyticsTracker = {
  createVisitor(): void {},
  trackScreenView(_view: { screenName?: string; screenParams?: Readonly<Record<string, unknown>> }): void {},
  trackEvent(_event: AnalyticsEvent): void {},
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
