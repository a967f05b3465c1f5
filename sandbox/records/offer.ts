import { chance } from '../chance';
import { type Item, stockKeyOf } from '../ids';
import type { Product, Sku } from '../products';
import type { State } from '../state';
import { addMinutes, type CityTime, cityTime, dayOf, isWeekend, nightsOf, weekdayOf } from '../time';
import { seatCounts } from './seating';

/** Something that can be bought: what an item id names, with its ticket or room type and its product. */
export interface Offer {
  item: Item;
  sku: Sku;
  product: Product;
}

export const offerOf = (item: Item | undefined, state: State): Offer | undefined => {
  const sku = item && state.skus[item.sku];
  const product = sku && state.products[sku.productId];
  return product && { item, sku, product };
};

/** The app takes an end that equals the start for a ticket that is good all day. */
export const endOf = ({ item: { start, end }, product: { untimed, minutes = untimed ? 0 : 90 } }: Offer): CityTime =>
  end ?? addMinutes(start, minutes);

/**
 * Tickets or rooms that are gone before anybody books here. What is in demand sells out now and then, and on the same
 * weekdays each week, so that tests can rely on it.
 */
const soldBefore = ({ sku, product: { demand = 0 } }: Offer, start: CityTime): number => {
  if (sku.soldBefore !== undefined || !demand) return sku.soldBefore ?? 0;
  const share =
    demand +
    (isWeekend(start) ? 0.1 : 0) +
    (chance(`${sku.productId} ${weekdayOf(start)} ${start.slice(11)}`) - 0.5) * 1.2;
  return Math.round((sku.capacity ?? 0) * Math.min(1, Math.max(0, share)));
};

/** Of the scarcest night, for a stay. */
export const stockOf = (offer: Offer, { sold }: State): { left: number; capacity: number } => {
  const { item, sku } = offer;
  const starts = item.end ? nightsOf(item.start, item.end).map((night) => `${night}T00:00:00`) : [item.start];
  const seats = sku.sections && seatCounts(offer);
  const gone = starts.map(
    (start) => (seats?.soldBefore ?? soldBefore(offer, start)) + (sold[stockKeyOf(sku.id, start)] ?? 0),
  );
  const capacity = seats?.capacity ?? sku.capacity ?? 0;
  return { left: Math.max(0, capacity - Math.max(0, ...gone)), capacity };
};

/** When tickets stop selling; a hotel sells until its day is over. */
export const cutoffOf = ({ item: { start }, product }: Offer): CityTime => {
  const { cutoffMinutes = 60, salesEnd } = product;
  if (product.type === 'HOTEL' || product.untimed) return `${dayOf(start)}T23:59:00`;
  return salesEnd ? `${dayOf(start)}T${salesEnd}:00` : addMinutes(start, -cutoffMinutes);
};

export const canBeHad = (offer: Offer, state: State, now: number): boolean =>
  stockOf(offer, state).left >= offer.item.quantity && cutoffOf(offer) > cityTime(now);
