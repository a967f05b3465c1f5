import type { Reducer } from '@/core/actionKit';

/** Where a web page stands. */
export interface RoutingLocation {
  pathname?: string;
  search?: string;
  query?: Readonly<Record<string, string>>;
  key?: string;
}

export interface RoutingState {
  locationBeforeTransitions: RoutingLocation | null;
}

declare module '@/core/store/state' {
  interface AppState {
    /** The app has no address bar, so there is no location; flows shared with web pages look for one all the same. */
    routing: RoutingState;
  }
}

const nowhere: RoutingState = { locationBeforeTransitions: null };

export const routingReducer: Reducer<RoutingState> = (state = nowhere) => state;
