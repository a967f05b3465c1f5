/** The vocabulary of what is reported; the values are sent as written. */
export const ACTIONS = {
  CLICK: 'click',
  IMPRESSION: 'impression',
  CHANGE: 'change',
  FOCUS: 'focus',
  SUBMIT: 'submit',
} as const;

export const LABELS = { OPEN: 'open', CLOSE: 'close' } as const;

export const TYPES = {
  QUANTITY_SELECT: 'quantitySelect',
  MAP: 'map',
  REVIEWS: 'reviews',
  DESCRIPTION: 'description',
  HOTEL_AMENITIES: 'hotelAmenities',
  FILTER: 'Filter',
  LINK: 'Link',
  DATEPICKER: 'datePicker',
  HAMBURGER_MENU: 'HamburgerMenu',
  SEARCH_RESULTS: 'searchResults',
  BUTTON: 'Button',
  ORDER_HISTORY: 'orderHistory',
} as const;

/** What happened to a product, by the numbers of enhanced e-commerce. */
export const PRODUCT_ACTION = {
  DETAIL: 1,
  CLICK: 2,
  ADD: 3,
  REMOVE: 4,
  CHECKOUT: 5,
  CHECKOUT_OPTION: 6,
  PURCHASE: 7,
  REFUND: 8,
} as const;

export const ILLEGAL_PARAMS = ['AnimatedValue'] as const;
