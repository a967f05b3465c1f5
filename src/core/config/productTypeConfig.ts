import { addDays, getPacificOrbelDate, type OrbelDate } from '@/core/dates';
import { envInfo } from '@/core/environment/envInfo';
import { MILLIS_IN } from '@/core/util/time';
import { hotelOperators, showProducer, tourAreas } from './marketData';
import type { ProductType } from './productTypes';
import { type SortId, sortNames } from './sortNames';

/** How one product type is searched for, listed and shown. */
export interface ProductTypeConfig {
  searchWidget: SearchWidgetConfig;
  productDetails: {
    /** First part of the type's paths, in the app and in shared links. */
    baseUrl: string;
    highlightedReviewsPhraseQueries?: ReviewPhrase[];
    productMetricsPeriodInDays?: number;
  };
  searchResults?: {
    /** What the web site calls the page. */
    routeName: string;
    /** The merchandising list to search when nothing else names one. */
    merchList?: string;
    crossSell?: { code: string; type: string };
    showDetails?: boolean;
  };
  sortOptions?: { label: string; value: SortId }[];
  searchFilters?: SearchFilter[];
  /** Results are shown for one day at a time. */
  singleDaySearch?: boolean;
  /** Shown in place of the times of a day that has none. */
  unavailableMessage?: string;
  /** From how few left a product counts as nearly sold out. */
  lowestCapacity?: { limit: number };
  /** Which rows count down to their last chance to buy. */
  deadlineTimer?: { enabled: boolean; cutoffSeconds: number; timersToShow: number };
  featuredRatings?: { rating: string; text: string }[];
  highlightedReviewsPhrases?: ReviewPhrase[];
  /** Words for a rating above `value`, highest first. */
  ratingLevels?: { value: number; message: string }[];
  /** Dollars, for one order. */
  orderProcessingFee?: number;
  /** How often the time for held seats can be extended. */
  maxRelocks?: number;
  lowViews?: number;
  soldPercentLimit?: number;
  supportsMultiNameChoice?: boolean;
  searchCategories?: { value: number | string }[];
  // Only experiments read these.
  customBuyButtonMessage?: string;
  childOnlyMessage?: string;
  extendedSearchMaxSpread?: number;
  hideSingleDaySearch?: boolean;
}

export interface SearchWidgetConfig {
  /** What a new search starts from. */
  default: {
    sortId: SortId;
    category: SearchFilter;
    startDate: OrbelDate;
    endDate: OrbelDate;
    keys: { startFieldKey: string; endFieldKey: string; widgetCategory?: string };
    filterCode?: string;
    roomQty?: number;
    EndDateTimespan: number;
    StartDaysInFuture: number;
  };
  /** Limits, in days. */
  param: {
    MaxSearchWindow: number;
    MaxDaysInFuture?: number;
    AllowSameDayEndDate?: boolean;
    // Hotels spell two of their limits in their own way, and only experiments read them.
    allowSameDayEndDate?: boolean;
    EndDateTimeSpan?: number;
  };
}

export interface SearchFilter {
  label: string;
  value: number | string;
  category?: string;
  urlPath?: string;
}

interface ReviewPhrase {
  name: string;
  searchPhrase: string;
}

/** The city's day, by which the results are listed. */
const daysFromToday = (days: number) => addDays(getPacificOrbelDate({ atMidnight: true }), days);

const allCategories: SearchFilter = { label: 'All Categories', value: '', urlPath: 'all' };

const searchWidget: SearchWidgetConfig = {
  default: {
    sortId: 'popular',
    category: allCategories,
    startDate: daysFromToday(0),
    endDate: daysFromToday(7),
    keys: { startFieldKey: 'startDate', endFieldKey: 'endDate' },
    filterCode: '0',
    EndDateTimespan: 7,
    StartDaysInFuture: 0,
  },
  param: { MaxSearchWindow: 31, MaxDaysInFuture: 730, AllowSameDayEndDate: true },
};

const hotelSearchWidget: SearchWidgetConfig = {
  default: {
    sortId: 'popular',
    category: allCategories,
    startDate: daysFromToday(0),
    endDate: daysFromToday(2),
    keys: { startFieldKey: 'startDate', endFieldKey: 'endDate', widgetCategory: 'hotelSearchWidget' },
    roomQty: 1,
    EndDateTimespan: 1,
    StartDaysInFuture: 7,
  },
  param: { MaxSearchWindow: 14, allowSameDayEndDate: false, EndDateTimeSpan: 2 },
};

/** What all types have that are sold for a date. */
const soldByDate = {
  deadlineTimer: { enabled: true, cutoffSeconds: MILLIS_IN.d / MILLIS_IN.s, timersToShow: 1 },
  customBuyButtonMessage: 'BUY NOW',
  childOnlyMessage: 'BUY NOW',
  extendedSearchMaxSpread: 31,
};
const lowestCapacity = { limit: 13 };

const sortOptions = (...ids: SortId[]) => ids.map((id) => ({ label: sortNames[id], value: id }));

const filters = (category: string, rows: readonly (readonly [label: string, value: number | string])[]) =>
  rows.map(([label, value]): SearchFilter => ({ label, value, category }));

const showReviewPhrases = [
  { name: 'amazing show', searchPhrase: 'show' },
  { name: 'great seats', searchPhrase: 'seats' },
];

export const productTypeConfig = {
  ATTRACTION: {
    searchWidget,
    productDetails: { baseUrl: 'ardenza-attractions' },
    searchResults: { routeName: 'attractionSearchResults', merchList: 'Mobile_Attractions_Search' },
    sortOptions: sortOptions('popular', 'price', 'price-high-to-low', 'name', 'customer-rating'),
    searchFilters: filters('Attraction type', [
      ['All Categories', 'any'],
      ['Exhibit', 1050],
      ['Museum', 1051],
      ['Thrill Ride', 1054],
      ['Shooting Range', 1055],
      ['Observation Tower/Ride', 1056],
      ['Zipline', 1281],
      ['Pass', 1286],
    ]),
    singleDaySearch: true,
    unavailableMessage: 'Sold Out/Unavailable',
    lowestCapacity,
    ...soldByDate,
    featuredRatings: [
      { rating: 'CustomerService', text: 'Customer Service' },
      { rating: 'AccuracyOfDescription', text: 'Accuracy Of Description' },
    ],
  },
  SPA: { searchWidget, productDetails: { baseUrl: 'ardenza-spas' } },
  BAR: { searchWidget, productDetails: { baseUrl: 'ardenza-bars' } },
  POOL_CLUB: { searchWidget, productDetails: { baseUrl: 'ardenza-pool-clubs' } },
  GAY_CLUB: { searchWidget, productDetails: { baseUrl: 'ardenza-gay-clubs' } },
  STRIP_CLUB: { searchWidget, productDetails: { baseUrl: 'ardenza-strip-clubs' } },
  SPORTS_BOOK: { searchWidget, productDetails: { baseUrl: 'ardenza-sportsbooks' } },
  CLUB: {
    searchWidget,
    productDetails: { baseUrl: 'ardenza-clubs' },
    searchResults: { routeName: 'clubSearchResults' },
    sortOptions: sortOptions('popular', 'price', 'price-high-to-low', 'name', 'vibe', 'customer-rating'),
    unavailableMessage: 'Sold Out/Unavailable',
    lowestCapacity,
    ...soldByDate,
    featuredRatings: [
      { rating: 'Music', text: 'Music' },
      { rating: 'EntryConvenience', text: 'Entry convenience' },
      { rating: 'Ambiance', text: 'Ambiance' },
    ],
  },
  TOUR: {
    searchWidget,
    productDetails: { baseUrl: 'ardenza-tours' },
    searchResults: { routeName: 'tourSearchResults', merchList: 'azd_all_tours' },
    sortOptions: sortOptions('popular', 'price', 'price-high-to-low', 'name', 'transportation-type', 'tour-location'),
    searchFilters: filters('Ardenza Tour Areas', [
      ['All Destinations', ''],
      ...tourAreas.map(({ label, value }) => [label, value] as const),
    ]),
    singleDaySearch: true,
    unavailableMessage: 'Sold Out/Unavailable',
    lowestCapacity,
    ...soldByDate,
    featuredRatings: [
      { rating: 'TimelinessOfPickup', text: 'Timeliness of pickup' },
      { rating: 'GuideQuality', text: 'Guide quality' },
      { rating: 'TourVehicleQuality', text: 'Tour vehicle quality' },
    ],
  },
  SHOW: {
    searchWidget,
    productDetails: { baseUrl: 'ardenza-shows', highlightedReviewsPhraseQueries: showReviewPhrases },
    searchResults: { routeName: 'showSearchResults', merchList: 'Mobile Show Search' },
    sortOptions: sortOptions('popular', 'price', 'price-high-to-low', 'name', 'genre', 'customer-rating'),
    searchFilters: [
      allCategories,
      ...filters('SHOWCATEGORIES', [
        ['Adult', 263],
        [showProducer.label, showProducer.value],
        ['Comedy', 259],
        ['Concerts', 257],
        ['Hypnosis', 265],
        ['Impersonators', 254],
        ['Magic', 260],
        ['Musicals', 1023],
        ['Production', 255],
        ['Tribute', 256],
        ['Variety', 1025],
        ['Ardenza Picks', 1306],
      ]),
    ],
    singleDaySearch: true,
    unavailableMessage: 'No Performance',
    lowestCapacity,
    ...soldByDate,
    featuredRatings: [
      { rating: 'ViewOfStage', text: 'View Of Stage' },
      { rating: 'TheaterQuality', text: 'Theater Quality' },
      { rating: 'SpecialEffects', text: 'Special Effects' },
      { rating: 'SoundQuality', text: 'Sound Quality' },
    ],
    highlightedReviewsPhrases: showReviewPhrases,
    orderProcessingFee: 2.95,
    maxRelocks: 3,
    lowViews: envInfo.type === 'production' ? 15_000 : 1,
    soldPercentLimit: 0,
  },
  HOTEL: {
    searchWidget: hotelSearchWidget,
    productDetails: {
      baseUrl: 'ardenza-hotels',
      highlightedReviewsPhraseQueries: [
        { name: 'location was perfect', searchPhrase: 'location' },
        { name: 'beautiful rooms', searchPhrase: 'room' },
      ],
    },
    searchResults: {
      routeName: 'hotelSearchResults',
      merchList: 'Control Hotel Search',
      crossSell: { code: 'sponsoredListings.HOTEL', type: 'AVAILABILITY_SEARCH' },
      showDetails: false,
    },
    sortOptions: sortOptions('popular', 'price', 'price-high-to-low', 'hotel-name', 'star-rating', 'customer-rating'),
    searchFilters: [
      ...filters('HOTEL', [['All Hotels', 'any']]),
      ...filters('HOTEL_LOCATION', [
        ['On The Strip', 'strip'],
        ['Off Strip', 'offStrip'],
      ]),
      ...filters('AMENITIES', [['Free Parking', '1312']]),
      ...filters(
        'PROVIDER',
        hotelOperators.map(({ label, id }) => [label, id] as const),
      ),
      ...filters('STAR_RATING', [
        ['3 Star', '3stars'],
        ['4 Star', '4stars'],
        ['5 Star', '5stars'],
      ]),
    ],
    unavailableMessage: 'No Vacancy',
    lowestCapacity: { limit: 10 },
    ...soldByDate,
    featuredRatings: [
      { rating: 'RoomQuality', text: 'Room quality' },
      { rating: 'HotelLocation', text: 'Hotel location' },
      { rating: 'OverallAmenities', text: 'Overall amenities' },
      { rating: 'Casino', text: 'Casino' },
      { rating: 'Pool', text: 'Pool' },
    ],
    ratingLevels: [
      { value: 9.5, message: 'Exceptional' },
      { value: 9, message: 'Wonderful' },
      { value: 8, message: 'Excellent' },
      { value: 7.5, message: 'Very Good' },
      { value: 6, message: 'Good' },
    ],
  },
  SHOPPING: { searchWidget, productDetails: { baseUrl: 'ardenza-shopping', productMetricsPeriodInDays: 2 } },
  POOL: { searchWidget, productDetails: { baseUrl: 'ardenza-pools', productMetricsPeriodInDays: 2 } },
  RESTAURANT: {
    searchWidget,
    productDetails: { baseUrl: 'ardenza-restaurants' },
    searchResults: { routeName: 'restaurantSearchResults' },
    sortOptions: [],
    hideSingleDaySearch: true,
  },
} satisfies { [Type in ProductType]?: ProductTypeConfig };
