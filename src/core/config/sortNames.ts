/** What the sorts of search results are called, by sort id. */
export const sortNames = {
  popular: 'Popular',
  'price-no-title': 'Price',
  priceWWWLowToHigh: 'Price',
  priceWWWHighToLow: 'Price',
  price: 'Price - Low to High',
  'price-high-to-low': 'Price - High to Low',
  name: 'Name',
  'hotel-name': 'Hotel Name',
  location: 'Location',
  genre: 'Genre',
  'customer-rating': 'Customer Rating',
  'star-rating': 'Star Rating',
  vibe: 'Vibe',
  'transportation-type': 'Transportation Type',
  'tour-location': 'Tour Location',
  cuisine: 'Cuisine',
  'price-range': 'Price Range',
} as const;

export type SortId = keyof typeof sortNames;
