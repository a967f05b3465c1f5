import { appLabel } from './app.label';

const english = {
  home: {
    links: { shows: 'SHOWS', hotels: 'HOTELS', tours: 'TOURS', airHotel: 'AIR + HOTEL' },
  },
  searchResults: {
    show: { title: 'Discount Show Tickets' },
    hotel: { title: 'Ardenza Hotels' },
    attraction: { title: 'Discount Attraction Tickets' },
    club: { title: 'Ardenza Clubs' },
    tour: { title: 'Discount Tour Tickets' },
    restaurant: { title: 'Ardenza Restaurants' },
  },
  billing: { title: 'Checkout' },
};

/** The app's own texts, by language. */
export const appMessages = { en: { ...appLabel, ...english } };
