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

const local: PersistenceRule = { _exp: '30d', _medium: { session: false } };
const session: PersistenceRule = { _exp: '30d', _medium: { session: true } };
const localWithCookie = (cookie: string, isDay = false): PersistenceRule => ({
  _exp: '30d',
  _medium: { session: false, cookie, isDay },
});

const searchDates = {
  startDateValue: localWithCookie('CHECKINDATE', true),
  endDateValue: localWithCookie('CHECKOUTDATE', true),
};

const stateConfig: PersistenceRules = {
  connection: { server: session },
  myAccount: session,
  cart: {
    '@CartId': localWithCookie('CART_UUID'),
    Total: session,
    BalanceDue: session,
    paymentType: local,
    PayPal: session,
    GiftCards: session,
    EnteredPromoCode: session,
    unconfirmedBooking: session,
  },
  confirmation: session,
  browse: {
    recentProducts: { products: local },
    skuQuantities: local,
    skuSeating: local,
  },
  search: {
    requestSearch: { sortId: session, selectedDate: { _exp: '30d', _medium: { session: true, isDay: true } } },
  },
  favoritedProducts: session,
  ui: {
    toggle: { homeHotelWidget: session, fts: session },
    forms: {
      billing: {
        errors: session,
        meta: session,
        values: {
          promoCode: session,
          email: session,
          ccCountry: session,
          ccFirstName: session,
          ccLastName: session,
          ccPostalCode: session,
        },
      },
      guestInfo: session,
      fullTextSearch: session,
    },
    quantitySelect: { components: { hotelSearchWidget: localWithCookie('numRooms') } },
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
  defaults: local,
  versionKey: 'meta.state.version',
  expiresKey: 'meta.persistence.expires',
  stateConfig,
};
