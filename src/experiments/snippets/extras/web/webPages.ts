import { pageLocation } from '@/core/environment/pageLocation';
import { storeHolder } from '@/core/store/storeHolder';
import { uppercaseFirst } from '@/core/util/text';
import { replace, type RouterLocation } from '@/core/webPage/routerActions';
import { CONFIG_APP_ROOT } from './webConfig';

/** How reports call a page of the web site. */
interface PageName {
  readonly title: string;
  readonly type?: string;
  readonly category?: string;
}

/** `word` is that of the product type, `name` the product as it stands in an address. */
type PageOf = (word: string, name: string, query: string) => PageName;

const mobilePath = () => `/mobile${pageLocation.pathname}`;
const list: PageOf = (word) => ({ title: `/mobile/${word}s/`, type: 'category' });
const seats: PageOf = (word, name) => ({ title: `/mobile/selectseat/${word}/${name}`, category: `${word}s` });

const pages = {
  home: () => ({ title: 'mobile/homepage' }),
  list,
  otherDates: (word, name, query) => (query ? { title: mobilePath() } : list(word, name, query)),
  hotels: (word) => ({ title: mobilePath(), type: 'category', category: `Mobile ${uppercaseFirst(word)} Landing` }),
  results: (word) => ({
    title: `/mobile/searchresults/${word}/general`,
    type: 'product-search',
    category: `${word}s`,
  }),
  foundWords: (_word, _name, query) => ({
    title: `/searchresults/sitesearch?q=${query}&search_cat=predictiveResults`,
  }),
  details: (word, name) => ({
    title: `/mobile/${word === 'hotel' ? 'searchresults' : 'selectdate'}/${word}/general/selected/${name}`,
    type: 'pdp',
    category: `${word}s`,
  }),
  productAlone: () => ({ title: mobilePath(), type: 'pdp' }),
  tickets: (word, name) => ({ title: `/mobile/selectticket/${word}/${name}`, type: 'pqp', category: `${word}s` }),
  seats,
  chosenSeats: (word, name, query) => {
    const page = seats(word, name, query);
    return { ...page, title: `${page.title}/confirm` };
  },
  billing: () => ({ title: '/mobile/billing', type: 'cart' }),
  login: () => ({ title: '/mobile/mb/app/zovoru/bookmarkable/com.ardenza.marlix.mobile.myaccountloginpage' }),
  confirmation: () => ({ title: '/mobile/confirmation', type: 'order-complete' }),
  thingsToDo: () => ({ title: '/mobile/things-to-do', category: 'Mobile Things To Do Landing' }),
  campaign: () => ({ title: mobilePath() }),
  other: () => ({ title: pageLocation.pathname }),
} satisfies Record<string, PageOf>;

const { ATTRACTION, CLUB, HOTEL, RESTAURANT, SHOW, TOUR, staticPages, landingPage, THINGS_TO_DO } = CONFIG_APP_ROOT;

export const productPageRoute = staticPages.productLanding.routeName;

type Page = readonly [PageOf, word?: string];

const pagesOfTickets = ([word, config]: [string, typeof SHOW | typeof TOUR]): [string | undefined, Page][] => [
  [config.searchResults?.routeName, [pages.results, word]],
  [config.productDetails.routeName, [pages.details, word]],
  [config.skuSelection.routeName, [pages.tickets, word]],
  [config.productLinePage.routeName, [pages.list, word]],
  [`${config.productLinePage.routeName}-change-params`, [pages.otherDates, word]],
];

const pagesByRoute = new Map<string | undefined, Page>([
  ...Object.entries({ attraction: ATTRACTION, club: CLUB, show: SHOW, tour: TOUR }).flatMap(pagesOfTickets),
  [SHOW.seatSelection.routeName, [pages.seats, 'show']],
  [SHOW.seatSelection.confirmRouteName, [pages.chosenSeats, 'show']],
  [HOTEL.searchResults?.routeName, [pages.results, 'hotel']],
  [HOTEL.productDetails.routeName, [pages.details, 'hotel']],
  [HOTEL.productLinePage.routeName, [pages.hotels, 'hotel']],
  [RESTAURANT.productDetails.routeName, [pages.details, 'restaurant']],
  ['resorts', [pages.list, 'hotel']],
  ['ardenzatraveldeals', [pages.list, 'hotel']],
  ['root', [pages.home]],
  ['fullTextSearchResults', [pages.foundWords]],
  ['billing', [pages.billing]],
  ['billingLogin', [pages.login]],
  ['confirmation', [pages.confirmation]],
  [productPageRoute, [pages.productAlone]],
  [landingPage.routeName, [pages.campaign]],
  [THINGS_TO_DO.routeName, [pages.thingsToDo]],
]);

/** What reports call a page, and its address. Without a route it goes by its path. */
export const getPageData = (
  productName = '',
  routeName?: string,
  { queryText = '' }: { queryText?: string } = {},
): PageName & { url: string } => {
  const [page, word = ''] = pagesByRoute.get(routeName) ?? [routeName ? pages.other : pages.campaign];
  const name = encodeURIComponent(productName)
    .replaceAll('%20', '+')
    .replace(/%c3%aa/i, 'e')
    .toLowerCase();
  return { ...page(word, name, queryText), url: pageLocation.href };
};

export const isAbsoluteUrl = (url: string): boolean => /^([a-z]+:)?\/\//i.test(url);

/** "/a/b" of an address with a host. */
export const getRelativePath = (url: string): string => {
  const [, ...path] = url.slice(url.indexOf('//') + 2).split('/');
  return `/${path.join('/')}`;
};

/** Replaces the route by the same one without some of its query. */
export const removeQuery = (location: Exclude<RouterLocation, string>, ...names: string[]): void => {
  const kept = Object.entries(location.query ?? {}).filter(([name]) => !names.includes(name));
  storeHolder.store?.dispatch(replace({ ...location, query: Object.fromEntries(kept) }));
};
