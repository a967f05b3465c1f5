import type { Message } from '@/platform/messages';

const title = (path: string, defaultMessage: string): Message => ({ id: `pdp.title.${path}`, defaultMessage });

const secondDescription = (path: string, defaultMessage: string): Message => ({
  id: `pdp.secondDesc.${path}`,
  defaultMessage,
});

/** Titles of one type of product. The longest that fits is shown. */
interface Titles {
  short: Message;
  medium: Message;
  long?: Message;
}

const titles: Record<'RESTAURANT' | 'ATTRACTION' | 'TOUR' | 'HOTEL' | 'OTHERS', Titles> & { shortest: Message } = {
  shortest: title('shortest', '{productName} | {domain}'),
  RESTAURANT: {
    short: title('RESTAURANT.short', '{productName} - Restaurant | {domain}'),
    medium: title('RESTAURANT.medium', '{productName} - Restaurant in Ardenza | {domain}'),
  },
  ATTRACTION: {
    short: title('ATTRACTION.short', '{productName} - Ardenza - Tickets | {domain}'),
    medium: title('ATTRACTION.medium', '{productName} - Ardenza - Tickets & Reviews | {domain}'),
    long: title('ATTRACTION.long', '{productName} - Ardenza - Tickets, Photos, & Reviews | {domain}'),
  },
  TOUR: {
    short: title('TOUR.short', '{productName} - Prices | {domain}'),
    medium: title('TOUR.medium', '{productName} - Prices & Reviews | {domain}'),
    long: title('TOUR.long', '{productName} - Prices, Deals & Reviews | {domain}'),
  },
  HOTEL: {
    short: title('HOTEL.short', '{productName} in Ardenza | {domain}'),
    medium: title('HOTEL.medium', '{productName} in Ardenza - Reviews, Videos, Photos | {domain}'),
  },
  OTHERS: {
    short: title('OTHERS.short', '{productName} - Showtimes | {domain}'),
    medium: title('OTHERS.medium', '{productName} - Showtimes & Reviews | {domain}'),
    long: title('OTHERS.long', '{productName} - Showtimes, Deals, & Reviews | {domain}'),
  },
};

/** Titles and descriptions of product pages, which the app's own texts are laid over. */
export const defaultMessages = {
  en: {
    aDefaultMsg: 'test',
    pdp: {
      firstDescription: {
        defaultMessage:
          'Find the best prices on {productName} tickets and get detailed customer reviews, videos, photos, showtimes and more at {domain}.',
      },
      secondDescription: {
        RESTAURANT: {
          sellable: secondDescription(
            'RESTAURANT.sellable',
            'Book reservations, see detailed description, map, photos and videos of {postFix}',
          ),
          nonSellable: secondDescription(
            'RESTAURANT.nonSellable',
            'See detailed description, map, photos and videos of {postFix}',
          ),
          postFix: secondDescription(
            'RESTAURANT.postFix',
            // The blanks inside the branches are part of the text.
            '{prefixRestaurant, select, true {restaurant {productName}.} other {  {postfixRestaurant,   select,   true {{productName} restaurant in Ardenza.}   other {    {makeArdenzay,     select,     true {{productName} in Ardenza.}     other {.}    }   }  } }} {shortDescription}',
          ),
        },
        TOUR: secondDescription(
          'TOUR',
          'Find the best prices on {productName} and get detailed descriptions, customer reviews, video and photos. Find tour dates, times and more at {domain}. {shortDescription}',
        ),
        HOTEL: secondDescription(
          'HOTEL',
          'Find the best prices on {productName} in Ardenza and get detailed customer reviews, videos, photos and more at {domain}. {shortDescription}',
        ),
        OTHERS: secondDescription('OTHERS', '{shortDescription}'),
      },
      title: titles,
    },
  },
};
