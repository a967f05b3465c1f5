import { isRecord } from '@/core/util/isRecord';

export type Fields = Readonly<Record<string, unknown>>;

/** Where a wizard stands. A move begins with the old step fading out; `hasArrived` once the new one is shown. */
export interface StepMoves {
  readonly index: number;
  /** What the last forward move gave to the pages after it. */
  readonly handedOn?: Fields;
  readonly move?: {
    readonly isForward: boolean;
    readonly leadsTo: number;
    readonly handedOn?: Fields;
    readonly hasArrived: boolean;
  };
}

export type StepEvent =
  | { type: 'next'; from: number; arg?: number | Fields }
  | { type: 'back'; arg?: number }
  | { type: 'fadedOut' }
  | { type: 'fadedIn' };

/**
 * Each `next` leads to the step after the page that called it, however late the call comes. So two taps lead to one step,
 * and a booking that ends after the shopper went back still shows its confirmation.
 */
export const stepMoves = (state: StepMoves, event: StepEvent): StepMoves => {
  const { index, move } = state;
  switch (event.type) {
    case 'next': {
      const handedOn = isRecord(event.arg) ? event.arg : undefined;
      const leadsTo = typeof event.arg === 'number' ? event.arg : event.from + 1;
      if (move?.isForward && !move.hasArrived) return handedOn ? { ...state, move: { ...move, handedOn } } : state;
      if (move?.isForward || leadsTo <= index) return handedOn && leadsTo >= index ? { ...state, handedOn } : state;
      return { ...state, move: { isForward: true, leadsTo, handedOn, hasArrived: false } };
    }
    case 'back': {
      if (move || index === 0) return state;
      const leadsTo = typeof event.arg === 'number' ? event.arg : index - 1;
      return { ...state, move: { isForward: false, leadsTo, handedOn: state.handedOn, hasArrived: false } };
    }
    case 'fadedOut':
      return move ? { index: move.leadsTo, handedOn: move.handedOn, move: { ...move, hasArrived: true } } : state;
    case 'fadedIn':
      return { ...state, move: undefined };
  }
};
