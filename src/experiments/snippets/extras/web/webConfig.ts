import { CONFIG_APP_ROOT as APP, getConfigFactory } from '@/core/config/app.config';
import type { ProductTypeConfig } from '@/core/config/productTypeConfig';
import type { OrbelDate } from '@/core/dates';

export { defaultSearchDates } from '@/core/config/productTypeConfig.readers';

/*
 * The configuration of the seller's web site: that of the app, with the names of the site's pages. By these, analytics
 * and the scripts of experiments know a page.
 */

/** The pages for campaigns, by the names of their routes. */
export const LANDING_PAGE = {
  HOLIDAY_DEALS: 'holidayDeals',
  DINNER_SHOW_100: 'dinnershow100',
  ARDENZA_DEALS: 'ardenza-deals',
  SHOWS_UNDER_50: 'shows-under-50',
  SPRING_SAVINGS: 'spring-savings',
  BACHELOR_BACHELORETTE_DEALS: 'bachelor-bachelorette-deals',
} as const;

const withPages = (name: string, config: ProductTypeConfig) => ({
  ...config,
  productLinePage: { routeName: `${name}LandingPage` },
  productDetails: { ...config.productDetails, routeName: `${name}Details` },
  skuSelection: { routeName: `${name}SkuSelection` },
});

export const CONFIG_APP_ROOT = {
  ...APP,
  ATTRACTION: withPages('attraction', APP.ATTRACTION),
  CLUB: withPages('club', APP.CLUB),
  HOTEL: withPages('hotel', APP.HOTEL),
  RESTAURANT: withPages('restaurant', APP.RESTAURANT),
  SHOW: {
    ...withPages('show', APP.SHOW),
    seatSelection: { routeName: 'showSeatSelection', confirmRouteName: 'showSeatSelectionConfirm' },
  },
  TOUR: withPages('tour', APP.TOUR),
  THINGS_TO_DO: { routeName: 'things-to-do' },
  landingPage: { routeName: 'marketingLandingPage' },
  staticPages: { productLanding: { routeName: 'staticProductLandingPage' } },
};

export const getConfig = getConfigFactory(CONFIG_APP_ROOT);

/** Where the site shows the results of a search, or asks for other dates. */
export const getSearchResultRoute = (
  { searchWidget: { default: defaults }, searchResults, productLinePage }: ReturnType<typeof withPages>,
  changesParams: boolean,
  startDate?: OrbelDate,
  endDate?: OrbelDate,
  categoryIds: unknown = defaults.category.urlPath,
  sortId: string = defaults.sortId,
  filterCode = defaults.filterCode,
  roomQty = 1,
  preferredProductId: number | string = 'any',
) => ({
  name: changesParams ? `${productLinePage.routeName}-change-params` : searchResults?.routeName,
  params: {
    startDate: startDate?.toUrl(),
    endDate: endDate?.toUrl(),
    sortId,
    roomQty,
    preferredProductId,
    filterCode,
    categoryIds,
  },
});

/** Whether a visitor comes from the site's own pages. */
export const cameFromSameSubdomain = (referrer?: string, subdomain?: string): boolean =>
  Boolean(referrer) && subdomain !== undefined && (referrer ?? '').includes(subdomain);
