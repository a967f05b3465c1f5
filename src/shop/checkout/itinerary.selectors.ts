import { getAirHotelComponents, isAirHotelItem } from '@/api/records/orderItem.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import type { AncillaryElement } from '@/api/types/products';
import type { ServiceDateTime } from '@/api/types/values';
import { orbelDateFromServerString, printServerDateTime } from '@/core/dates';
import { firstAirJourneySegment, lastAirJourneyFirstSegment } from '@/shop/cart/airCart.selectors';
import { isTripInsuranceItem } from '@/shop/cart/lines/cartItem.selectors';
import { cityName } from '@/shop/catalog/ancillaryData/ancillaryData.selectors';

/** What the shopper does on a day. */
export type DayOfItinerary = [day: string, activities: string[]];

/** An order tells its days when it holds more than one thing to do. */
export const shouldShowItinerary = (items: readonly OrderItem[]): boolean =>
  items.length > 1 || items.some(isAirHotelItem);

/** The days of an order with what is booked for each. With the list of airports, the flight back names its city. */
export const getItinerary = (items: readonly OrderItem[], airports?: readonly AncillaryElement[]): DayOfItinerary[] => {
  const days = new Map<string, string[]>();
  const add = (date: ServiceDateTime | undefined, activity: string, isFirst = false) => {
    if (!date) return;
    const day = orbelDateFromServerString(date).toApi();
    const others = days.get(day) ?? [];
    days.set(day, isFirst ? [activity, ...others] : [...others, activity]);
  };

  items
    .filter((item) => !isAirHotelItem(item) && !isTripInsuranceItem(item))
    .flatMap(eventsOf)
    .filter(({ date }) => date)
    .sort((a, b) => timeOf(a) - timeOf(b))
    .forEach(({ date, activity }) => add(date, activity));

  for (const { hotelItem, airItem } of items.filter(isAirHotelItem).map(getAirHotelComponents)) {
    const { Departure: outbound } = firstAirJourneySegment(airItem);
    const homeCity = cityName(airports, outbound?.Airport);
    // The shopper arrives before all else and leaves after it, whatever the hours say.
    add(hotelItem.StartDate, checkIn(hotelItem), true);
    add(outbound?.Date, 'Fly to Ardenza', true);
    add(hotelItem.EndDate, checkOut(hotelItem));
    add(lastAirJourneyFirstSegment(airItem)?.Departure?.Date, `Fly back ${homeCity ? `to ${homeCity}` : 'home'}`);
  }
  return [...days]
    .sort(byDay)
    .map(([day, activities]) => [printServerDateTime(day, { excludeTime: true }), activities]);
};

const byDay = ([a]: DayOfItinerary, [b]: DayOfItinerary) => a.localeCompare(b);

interface Event {
  date?: ServiceDateTime;
  activity: string;
}

const timeOf = ({ date }: Event): number => orbelDateFromServerString(date).getTime();

const checkIn = (hotel: OrderItem) => `Check-in to ${hotel['@ProductName']}`;
const checkOut = (hotel: OrderItem) => `Check-out of ${hotel['@ProductName']}`;

const eventsOf = (item: OrderItem): Event[] => {
  const { StartDate: date, '@ProductTypeCode': type, '@ProductName': name } = item;
  switch (type) {
    case 'HOTEL':
      return [
        { date, activity: checkIn(item) },
        { date: item.EndDate, activity: checkOut(item) },
      ];
    case 'SHOW':
      return [{ date, activity: `Go to ${name} Show` }];
    case 'CLUB':
      return [{ date, activity: `Go to ${name} Nightclub` }];
    case 'TOUR':
      return [{ date, activity: `Take ${name} Tour` }];
    case 'RESTAURANT':
      return [{ date, activity: `Dinner at ${name} Restaurant` }];
    case 'AIR':
      return [{ date, activity: 'Fly to Ardenza' }];
    default:
      return [{ date, activity: `Enjoy ${name}` }];
  }
};
