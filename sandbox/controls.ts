import { setTimeout as wait } from 'node:timers/promises';
import { type Item, itemIdOf } from './ids';
import { type Json, merge } from './json';
import { offersIn } from './records/order';
import { holdSeats } from './services/seats';
import { type Fault, freshState, type LogEntry, type State, type Switches } from './state';
import { addDays, type CityTime, cityTime, momentOf } from './time';

interface ClockSetting {
  /** What the city's clocks show from now on; they run on unless `frozen`. */
  cityTime?: CityTime;
  frozen?: boolean;
  offsetMs?: number;
}

export interface CartSetting {
  /** The cart that the app holds; a new one without it. */
  cartId?: string;
  items: readonly (Pick<Item, 'sku' | 'start' | 'end' | 'rooms' | 'memberDeal'> & { qty: number })[];
}

/** What tests steer the stand-in with, in their own process or over HTTP. */
export type Controls = ReturnType<typeof controlsOf>;

export const nowOf = ({ clock }: State): number => clock.frozenAt ?? Date.now() + clock.offsetMs;

export const controlsOf = (state: State) => ({
  /** Sample state, real clock, no faults, empty log. */
  reset: () => {
    Object.assign(state, freshState());
  },

  setClock: ({ cityTime: shown, frozen, offsetMs = 0 }: ClockSetting) => {
    const moment = shown === undefined ? Date.now() + offsetMs : momentOf(shown);
    state.clock = { offsetMs: moment - Date.now(), ...(frozen && { frozenAt: moment }) };
    return { cityTime: cityTime(nowOf(state)) };
  },

  /** The value at a path such as ["skus", 1011, "price"]. */
  read: (path: readonly (string | number)[]) => path.reduce<unknown>(memberOf, state),

  /** Changes it; a record is merged into the one that stands there. */
  change: (path: readonly (string | number)[], value: Json) => {
    const name = path.at(-1);
    const holder = path.slice(0, -1).reduce<unknown>(memberOf, state);
    if (name === undefined || typeof holder !== 'object' || holder === null)
      throw new Error(`No place ${path.join('.')}`);
    Reflect.set(holder, name, merge(memberOf(holder, name), value));
  },

  setSwitches: (switches: Partial<Switches>) => Object.assign(state.switches, switches),

  /** A cart without the screens, or new lines for the cart that the app holds. */
  fillCart: ({ cartId = `SANDBOX-${++state.serial}`, items }: CartSetting) => {
    const lines = items.map(({ qty, rooms, end, ...item }) => {
      const stays = state.products[state.skus[item.sku]?.productId ?? 0]?.type === 'HOTEL';
      const stay = { end: end ?? `${addDays(item.start, 1)}T00:00:00`, rooms: rooms ?? Array(qty).fill(twoAdults) };
      return itemIdOf({ ...item, quantity: qty, owner: 'test', ...(stays && stay) });
    });
    const cart = { id: cartId, items: lines, guests: {} };
    state.carts[cartId.toUpperCase()] = cart;
    for (const offer of offersIn(cart, state)) if (offer.sku.sections) holdSeats(offer, state, nowOf(state));
    return { cartId };
  },

  addFault: (fault: Fault) => {
    state.faults.push({ times: 1, skip: 0, ...fault });
  },

  /** A fault whose response comes when the returned function is called, however long a busy machine takes until then. */
  holdBack: (fault: Fault): (() => void) => {
    let respond = () => {};
    const until = new Promise<void>((resolve) => (respond = resolve));
    state.faults.push({ times: 1, skip: 0, ...fault, until });
    return respond;
  },

  clearFaults: () => {
    state.faults = [];
  },

  /** What the app sent, oldest first. */
  requests: (call?: string): readonly LogEntry[] => state.log.filter((entry) => !call || entry.call === call),

  /** Waits until the app has sent this call so many times. */
  arrival: async (call: string, times = 1): Promise<void> => {
    while (state.log.filter((entry) => entry.call === call).length < times) await wait(5, undefined, { ref: false });
  },

  hits: () => state.hits,

  /** How many carts have been paid. */
  ordersBooked: (): number => Object.values(state.carts).filter(({ booked }) => booked).length,
});

/** The same over HTTP: method and last segment of the path. Settings stand in the body, as JSON. */
export const overHttp: Record<string, (controls: Controls, body: string, query: URLSearchParams) => unknown> = {
  'POST reset': (controls) => controls.reset(),
  'PUT clock': (controls, body) => controls.setClock(JSON.parse(body)),
  'GET state': (controls, _, query) => controls.read(query.get('path')?.split('.') ?? []),
  'PATCH state': (controls, body) => {
    const { path, value } = JSON.parse(body);
    controls.change(path, value);
  },
  'PUT switches': (controls, body) => controls.setSwitches(JSON.parse(body)),
  'POST carts': (controls, body) => controls.fillCart(JSON.parse(body)),
  'POST faults': (controls, body) => controls.addFault(JSON.parse(body)),
  'DELETE faults': (controls) => controls.clearFaults(),
  'GET requests': (controls, _, query) => controls.requests(query.get('call') ?? undefined),
  'GET hits': (controls) => controls.hits(),
};

const twoAdults = { adults: 2, childAges: [] };

const memberOf = (holder: unknown, name: string | number): unknown =>
  typeof holder === 'object' && holder !== null ? Reflect.get(holder, name) : undefined;
