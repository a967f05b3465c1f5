import type { SearchQuery } from '@/api/types/searches';
import type { ServiceRequest } from '../sandbox/service';
import { searchRoutes } from '../sandbox/services/search';
import { freshState } from '../sandbox/state';
import { addDays, today } from '../sandbox/time';

/** As many as one response can hold. */
export const PRODUCTS = 666;

const now = Date.now();
const startDate = today(now);
const endDate = addDays(startDate, 7);
export const search: SearchQuery = { productType: 'SHOW', startDate, endDate, noCache: true };

/** The sandbox's shows, again and again under new ids, as a search for them brings them. */
const responseText = (): string => {
  const state = freshState();
  const shows = Object.values(state.products).filter(({ type }) => type === 'SHOW');
  const skus = Object.values(state.skus);
  for (let i = shows.length; i < PRODUCTS; i++) {
    const id = 100_000 + i;
    const show = shows[i % shows.length];
    if (show) state.products[id] = { ...show, id };
    for (const sku of skus.filter(({ productId }) => productId === show?.id)) {
      const skuId = id * 10_000 + sku.id;
      state.skus[skuId] = { ...sku, id: skuId, productId: id };
    }
  }

  const query = new URLSearchParams({
    start_date: `${startDate}T00:00:00`,
    end_date: `${endDate}T23:59:59`,
    aggregate: 'PRODUCT',
    include_unavail: 'true',
    product_type: 'SHOW',
  });
  const nothing = { host: '', path: '', headers: {}, cookies: {}, text: '', body: {}, root: {}, problems: [] };
  const request: ServiceRequest = { ...nothing, method: 'GET', query, now, owner: 'f00d', session: '' };
  const route = searchRoutes.find(({ method }) => method === 'GET');
  return JSON.stringify({ SearchResponse: route?.handle(request, state) });
};

/** From here on every search gets that response at once, so that only the app's own work is measured. Gives its text. */
export const serveResponse = (): string => {
  const text = responseText();
  globalThis.fetch = async () => Object.assign(new Response(), { text: async () => text });
  return text;
};
