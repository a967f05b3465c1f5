import { getInsiderPricingEligible } from '@/api/records/product.helpers';
import type { Guests, Room } from '@/api/types/bookings';
import type { OrderItem } from '@/api/types/orderItems';
import type { RoomCriteria } from '@/api/types/searches';
import type { Id, ServiceDateTime } from '@/api/types/values';
import { deepEqual } from '@/core/util/deepEqual';
import { EMPTY_LIST } from '@/core/util/empty';
import { LruCache } from '@/core/util/lruCache';
import { add, subtract } from '@/core/util/money';
import { roomItem } from '@/shop/search/searchWidget/hotelRooms.occupancy';
import { cartItemPromotionsSelector } from './cartItem.selectors';

export interface RoomPricing {
  roomId?: Id;
  /** Without what further persons cost. */
  dailyRates: { date?: ServiceDateTime; price: number }[];
  nightlySum: number;
  /** For all of them and the whole stay. */
  extraPersonCharge: number;
  extraPersonChargePerNightPerPerson: number;
  taxesAndFees: number;
}

const lastPricings = new LruCache<{ rooms: readonly Room[]; pricing: readonly RoomPricing[] }>({ max: 20 });

/** What each room of a hotel's line costs. Every response brings the line anew: the same list is given while it says the same. */
export const detailedHotelPricingSelector = (item: OrderItem): readonly RoomPricing[] => {
  const rooms = item.BookingDetails?.Rooms?.Room ?? EMPTY_LIST;
  const itemId = item['@ItemId'] ?? '';
  const held = lastPricings.get(itemId);
  if (held?.rooms === rooms) return held.pricing;
  const pricing = held && deepEqual(held.rooms, rooms) ? held.pricing : rooms.map(pricingOf);
  lastPricings.set(itemId, { rooms, pricing });
  return pricing;
};

const pricingOf = ({ '@Id': roomId, Pricing = {} }: Room): RoomPricing => {
  const { Price, Fee, Tax, NightPricing: nights = [], ExtraPersonCount: count = 0 } = Pricing;
  const extraPersonCharge = Pricing.ExtraPersonCharge ?? 0;
  return {
    roomId,
    dailyRates: nights.map(({ Date: date, Pricing: night }) => ({
      date,
      price: subtract(night?.Price, night?.ExtraPersonCharge),
    })),
    nightlySum: subtract(Price, extraPersonCharge),
    extraPersonCharge,
    extraPersonChargePerNightPerPerson: extraPersonCharge / (count * nights.length || Infinity),
    taxesAndFees: add(Fee, Tax),
  };
};

/** For the whole stay in all rooms. It comes on top of their nightly rates. */
export const sumExtraPersonCharges = (item: OrderItem): number =>
  add(...detailedHotelPricingSelector(item).map(({ extraPersonCharge }) => extraPersonCharge));

/** Who stays in the rooms of a hotel's line: what to search for to find others for the same guests. */
export const roomInfoOf = ({ BookingDetails }: OrderItem): RoomCriteria[] =>
  (BookingDetails?.Rooms?.Room ?? []).map(({ Guests: guests }) => roomOfGuests(guests));

/** Who stays in the rooms of a hotel's line once one of them is given up. */
export const filteredRoomInfo = (item: OrderItem, roomIndex: number): RoomCriteria[] =>
  roomInfoOf(item).filter((_, index) => index !== roomIndex);

/** Whether a hotel's line is sold at the price for members. */
export const hasMemberPrice = (item: OrderItem): boolean =>
  cartItemPromotionsSelector(item).some(({ Name }) => getInsiderPricingEligible({ PromotionName: Name }));

export const roomOfGuests = ({ AdultGuest = [], ChildGuest = [] }: Guests = {}): RoomCriteria =>
  roomItem(
    AdultGuest.length,
    ChildGuest.map(({ Age }) => ({ '@Age': Number(Age) || 0 })),
  );
