import type { fetch } from './fetch';
import type { AppState } from './store/state';

/**
 * Where an action stands on its way to the reducers. One whose payload is a promise reaches them twice: as "start",
 * without a payload, then as "next" with the value or as "throw" with the reason. An action without a mark is a "next".
 */
export type Phase = 'start' | 'next' | 'throw';

/** Any action, as reducers and the store's middlewares see it. */
export interface Action<Type extends string = string> {
  type: Type;
  payload?: unknown;
  meta?: unknown;
  error?: boolean;
  phase?: Phase;
}

/** What a creator makes: the payload can be a promise. */
export interface PayloadAction<Payload, Meta = undefined, Type extends string = string> extends Action<Type> {
  payload: Payload;
  meta: Meta;
}

/** An error as failed calls throw it. What stands in `errors` came from outside: look before you read it. */
export interface ActionError extends Error {
  errors?: unknown;
  httpResponseCode?: number;
}

export interface StartedAction<Meta = unknown> extends Action {
  payload?: undefined;
  meta: Meta;
}

export interface FailedAction<Meta = unknown> extends PayloadAction<ActionError, Meta> {
  error: true;
  phase: 'throw';
}

interface DoneAction<Payload, Meta> extends PayloadAction<Payload, Meta> {
  error?: undefined;
}

/** A function action: dispatched, it gets the store API, and what it returns is dispatched in its place. */
export type Thunk<Result = Dispatchable> = (api: StoreApi) => Result;

export interface StoreApi {
  dispatch: Dispatch;
  getState: () => AppState;
  fetch: typeof fetch;
  /** Has the state written to the device at once. Resolves when it is, or soon if the storage hangs. */
  saveNow: () => Promise<void>;
}

export type Dispatchable = Action | ((api: StoreApi) => Dispatchable) | PromiseLike<Dispatchable> | void | null;

export type Dispatch = <Dispatched extends Dispatchable>(action: Dispatched) => DispatchResult<Dispatched>;

/**
 * What dispatching gives: a plain action gives itself, one with a promise payload a promise of its last phase (test its
 * `error`; the dispatch itself never rejects), a function or a promise what its result gives.
 */
export type DispatchResult<Dispatched> = Dispatched extends (api: StoreApi) => infer Result
  ? DispatchResult<Result>
  : Dispatched extends PromiseLike<infer Value>
    ? Promise<Awaited<DispatchResult<Value>>>
    : Dispatched extends PayloadAction<infer Payload, infer Meta>
      ? Settled<Dispatched, Extract<Payload, PromiseLike<unknown>>, Exclude<Payload, PromiseLike<unknown>>, Meta>
      : Dispatched extends Action
        ? Dispatched
        : Action;

type Settled<Dispatched, Promised, Plain, Meta> = [Promised] extends [never]
  ? Dispatched
  : | Promise<DoneAction<Awaited<Promised>, Meta> | FailedAction<Meta>>
    | ([Plain] extends [never] ? never : PayloadAction<Plain, Meta>);

/**
 * The action with which a creator's payload reaches the `next` handlers, for creators of every kind. For those of plain
 * actions it is the same as `ReturnType`.
 */
export type ActionOf<Creator extends (...args: never[]) => unknown> = Arriving<ReturnType<Creator>>;

type Arriving<Created> = Created extends PromiseLike<infer Result> | ((api: StoreApi) => infer Result)
  ? Arriving<Result>
  : Created extends PayloadAction<infer Payload, infer Meta, infer Type>
    ? PayloadAction<Exclude<Awaited<Payload>, Error>, Meta, Type>
    : Created;

/** The actions of all creators that a module exports: `ActionsOf<typeof actions>`. */
export type ActionsOf<Exports> = {
  [Name in keyof Exports]: Exports[Name] extends (...args: never[]) => unknown ? Typed<ActionOf<Exports[Name]>> : never;
}[keyof Exports];

/** Leaves out what functions give that dispatch actions of several types, or none. */
type Typed<Made> = Made extends Action ? (string extends Made['type'] ? never : Made) : never;

export type Reducer<State> = (state: State | undefined, action: Action) => State;

type Handler<State, Received extends Action> = (state: State, action: Received) => State;

export interface PhaseHandlers<State, Received extends Action = Action> {
  start?: Handler<State, StartedAction<Received['meta']>>;
  next?: Handler<State, Received>;
  throw?: Handler<State, FailedAction<Received['meta']>>;
}

/** The handlers of one action type: one for each phase, or a single one for all of them. */
export type Handlers<State, Received extends Action = Action> =
  Handler<State, Received> | PhaseHandlers<State, Received>;

/** A record of action types, each equal to its name. */
export function createConstants<Name extends string>(...names: Name[]): { readonly [Key in Name]: Key };
export function createConstants(...names: string[]): Record<string, string> {
  return Object.fromEntries(names.map((name) => [name, name]));
}

/**
 * A creator of actions of one type. `payload` and `meta` are each applied to all that the creator is called with. One
 * without `payload` takes nothing; in a snippet, which no compiler reads, its first argument is the payload.
 */
export function createAction<Type extends string>(type: Type): () => PayloadAction<undefined, undefined, Type>;
export function createAction<Type extends string, Args extends unknown[], Payload, Meta = undefined>(
  type: Type,
  payload: (...args: Args) => Payload,
  meta?: (...args: Args) => Meta,
): (...args: Args) => PayloadAction<Payload, Meta, Type>;
export function createAction(
  type: string,
  payload: (...args: unknown[]) => unknown = (first) => first,
  meta?: (...args: unknown[]) => unknown,
) {
  return (...args: unknown[]): Action => withPayload(type, payload(...args), meta?.(...args));
}

/** What the function of a thunk takes before the store API. */
type OwnArguments<Run extends (...args: never[]) => unknown> =
  Parameters<Run> extends [...infer Own, StoreApi] ? Own : Required<Parameters<Run>>;

/**
 * A creator of function actions: dispatched, they call `run` with the creator's arguments and then the store API, and
 * its result is the payload of an action of this type. An argument of `run` can be undefined but not left out, since
 * the store API would take its place.
 */
export function createActionThunk<Type extends string, Run extends (...args: never[]) => unknown, Meta = undefined>(
  type: Type,
  run: Run,
  meta?: (...args: OwnArguments<Run>) => Meta,
): (...args: OwnArguments<Run>) => Thunk<PayloadAction<ReturnType<Run>, Meta, Type>>;
export function createActionThunk(
  type: string,
  run: (...args: unknown[]) => unknown,
  meta?: (...args: unknown[]) => unknown,
) {
  return (...args: unknown[]) =>
    (api: StoreApi): Action => {
      const metaOfCall = meta?.(...args);
      try {
        return withPayload(type, run(...args, api), metaOfCall);
      } catch (reason) {
        return failed(type, reason, metaOfCall);
      }
    };
}

const withPayload = (type: string, payload: unknown, meta: unknown): Action =>
  payload instanceof Error ? failed(type, payload, meta) : { type, payload, meta };

const failed = (type: string, payload: unknown, meta: unknown): Action => ({
  type,
  payload,
  meta,
  error: true,
  phase: 'throw',
});

/** For functions that have nothing to dispatch in their place. */
export const NOOP: Action = { type: 'NOOP' };

/** The actions of a call in progress: its start, and the two ways in which it can end. Further fields go along. */
export const phases = {
  start: (action: Action): Action => ({ ...action, payload: undefined, phase: 'start' }),
  next: (action: Action, payload: unknown): Action => ({ ...action, payload }),
  throw: (action: Action, reason: unknown): Action => ({ ...action, payload: reason, error: true, phase: 'throw' }),
};

type OfType<Handled, Type> = Handled extends Action ? (Type extends Handled['type'] ? Handled : never) : never;

/**
 * A reducer that looks up its handlers by the action's type, and keeps the state for every other type. `Handled` names
 * the actions, so that each handler gets what its creator makes. Without it, payloads are unknown.
 */
export function handleActions<State, Handled extends Action = Action>(
  handlersByType: { readonly [Type in Handled['type']]?: Handlers<State, OfType<Handled, Type>> },
  initialState: State,
): Reducer<State>;
export function handleActions<State>(handlersByType: object, initialState: State): Reducer<State> {
  const byType = new Map<string, Handler<State, Action> | { [Each in Phase]?: Handler<State, Action> }>(
    Object.entries(handlersByType),
  );

  return (state = initialState, action) => {
    const handlers = byType.get(action.type);
    const handler = typeof handlers === 'function' ? handlers : handlers?.[action.phase ?? 'next'];
    return handler ? handler(state, action) : state;
  };
}

export const handleAction = <State>(type: string, handlers: Handlers<State>, initialState: State): Reducer<State> =>
  handleActions<State>({ [type]: handlers }, initialState);
