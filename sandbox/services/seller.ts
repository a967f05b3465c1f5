import { referenceData } from '../data/travel';
import { Reply, type Route, type ServiceRequest } from '../service';
import { statisticsOf } from './reviews';

const idsIn = (text: string) => text.split(',').filter(Boolean);

/** More people look at what is more popular. */
const viewsOf = (weight: number) => Math.max(3, 240 - 8 * weight);

/** Promotions and their views do not depend on who asks. */
const promotionViews = (id: string) => 20 + ([...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 80);

const page = ({ host, path }: ServiceRequest) => {
  const title = `${host}${path}`.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);
  const body = `<!doctype html><meta name="viewport" content="width=device-width"><title>${title}</title>`;
  return new Reply({
    type: 'text/html; charset=utf-8',
    body: `${body}<p>The sandbox stands in for this page of the seller:</p><p><b>${title}</b></p>`,
  });
};

/** Pages that the app itself fetches or opens, without asking for HTML. */
const pages =
  /\/(RestoreCart\/[^/]+|[\w.]*ClearSessionPage|Terms|incl\/q12003\/.+|googlemap\.html|reset-password|tickets\/[^/]+)$/;

/** The seller's smaller services beside the shop, and its web pages. */
export const sellerRoutes: readonly Route[] = [
  {
    call: 'product_views',
    method: 'GET',
    handle: ({ query }, { products }) => ({
      count: Object.fromEntries(
        idsIn(query.get('product_id') ?? '').map((id) => [id, viewsOf(products[Number(id)]?.weight ?? 30)]),
      ),
    }),
  },
  {
    call: 'product_type_views',
    method: 'GET',
    handle: ({ query }, { products }) => ({
      count: Object.values(products)
        .filter(({ type }) => type === query.get('product_type'))
        .reduce((sum, { weight }) => sum + viewsOf(weight), 0),
    }),
  },
  {
    call: 'promotion_views',
    method: 'GET',
    handle: ({ query }) => ({
      promotions: Object.fromEntries(idsIn(query.get('promo_id') ?? '').map((id) => [id, promotionViews(id)])),
    }),
  },
  { call: 'user_actions', path: /\/user_actions\/[^/]+\/[^/]+$/, handle: () => ({}) },
  {
    call: 'stats',
    method: 'GET',
    path: /\/stats\/[^/]+$/,
    handle: ({ path }, { products }) => {
      const ids = idsIn(decodeURIComponent(path.slice(path.lastIndexOf('/') + 1)));
      return { Results: statisticsOf(ids.flatMap((id) => products[Number(id)] ?? [])) };
    },
  },
  {
    call: 'airportAutoComplete',
    method: 'GET',
    handle: ({ query }) => {
      const typed = (query.get('q') ?? '').toLowerCase();
      const found = (referenceData.Airports ?? [])
        .filter(({ id, name, city }) => [id, name, city].some((text) => text?.toLowerCase().includes(typed)))
        .map(({ id, name, city }) => ({ code: id, name, city }));
      // A call of a function, as pages of old would load it as a script.
      return new Reply({ type: 'text/javascript', body: `back(${JSON.stringify(found)});` });
    },
  },
  {
    call: 'GiftCardService',
    method: 'GET',
    handle: () => ({
      productId: 901,
      productName: 'Gift card',
      skus: [{ skuId: 9011, price: 25 }, { skuId: 9012, price: 50 }, { skuId: 9013 }, { skuId: 9014, price: 0 }],
    }),
  },
  { call: 'emails', handle: () => new Reply({ status: 202 }) },
  { call: 'page', method: 'GET', path: pages, handle: page },
  // Whatever else a browser or a web view asks for.
  { call: 'page', method: 'GET', path: /./, accepts: 'text/html', handle: page },
];
