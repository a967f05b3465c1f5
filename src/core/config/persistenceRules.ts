/** A value of the state that is kept on the device. */
export interface PersistenceRule {
  /** A count and a unit. Only that of `defaults` counts: the saved state ends as a whole, so long after its last save. */
  _exp: string;
  _medium: {
    /** Kept in the part that is sealed, together with all that belongs to the shopper. */
    session: boolean;
    /** The value is the start of a day on the phone's clock, in milliseconds: kept as the day that it names. */
    isDay?: boolean;
    /** Also set as this cookie. */
    cookie?: string;
  };
}

/** Mirrors the state tree; what no rule names ends with the run. */
export interface PersistenceRules {
  readonly [name: string]: PersistenceRule | PersistenceRules;
}

const plain: PersistenceRule = { _exp: '30d', _medium: { session: false } };
const sealed: PersistenceRule = { _exp: '30d', _medium: { session: true } };
const plainWithCookie = (cookie: string, isDay = false): PersistenceRule => ({
  _exp: '30d',
  _medium: { session: false, cookie, isDay },
});

const searchDates = {
  startDateValue: plainWithCookie('CHECKINDATE', true),
  endDateValue: plainWithCookie('CHECKOUTDATE', true),
};

const stateConfig: PersistenceRules = {
  connection: { server: sealed },
  myAccount: sealed,
  cart: {
    '@CartId': plainWithCookie('CART_UUID'),
    Total: sealed,
    BalanceDue: sealed,
    paymentType: plain,
    PayPal: sealed,
    GiftCards: sealed,
    EnteredPromoCode: sealed,
    heldPromoCodes: sealed,
    unconfirmedBooking: sealed,
  },
  confirmation: sealed,
  browse: {
    recentProducts: { products: plain },
    skuQuantities: plain,
    skuSeating: plain,
  },
  search: {
    requestSearch: { sortId: sealed, selectedDate: { _exp: '30d', _medium: { session: true, isDay: true } } },
  },
  favoritedProducts: sealed,
  ui: {
    toggle: { homeHotelWidget: sealed, fts: sealed },
    forms: {
      billing: {
        errors: sealed,
        meta: sealed,
        values: {
          promoCode: sealed,
          email: sealed,
          ccCountry: sealed,
          ccFirstName: sealed,
          ccLastName: sealed,
          ccPostalCode: sealed,
        },
      },
      guestInfo: sealed,
      fullTextSearch: sealed,
    },
    quantitySelect: { components: { hotelSearchWidget: plainWithCookie('numRooms') } },
    searchWidget: {
      ATTRACTION: searchDates,
      CLUB: searchDates,
      SHOW: searchDates,
      TOUR: searchDates,
      HOTEL: searchDates,
      LEGACY: searchDates,
    },
  },
};

export const persistence = {
  /** The name of the saved state on the device. */
  key: 'adnz-native',
  defaults: plain,
  versionKey: 'meta.state.version',
  expiresKey: 'meta.persistence.expires',
  stateConfig,
};
