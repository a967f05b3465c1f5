import type { Product } from '../products';
import { reviewsOf, reviewStatistics } from '../records/review';
import { type Handler, Reply, type Route, type ServiceRequest } from '../service';
import type { State } from '../state';

/** The values of a parameter, whose name callers write in any letter case, also several times. */
const valuesOf = ({ query }: ServiceRequest, name: string): string[] =>
  [...query].filter(([given]) => given.toLowerCase() === name).map(([, value]) => value);

/** Products that a filter such as "ProductId:101,102" names. */
const filtered = (request: ServiceRequest, field: string, { products }: State): Product[] => {
  const filter = valuesOf(request, 'filter').find((value) => value.startsWith(`${field}:`)) ?? '';
  const ids = filter.slice(field.length + 1).split(',');
  return ids.flatMap((id) => products[Number(id)] ?? []);
};

export const statisticsOf = (products: readonly Product[]) =>
  products.map((product) => ({ Id: String(product.id), ReviewStatistics: reviewStatistics(product) }));

const withPassKey =
  (handler: Handler): Handler =>
  (request, state) =>
    valuesOf(request, 'passkey')[0] ? handler(request, state) : new Reply({ status: 403, body: 'No pass key' });

export const reviewRoutes: readonly Route[] = [
  {
    call: 'reviews.json',
    method: 'GET',
    path: 'data/reviews.json',
    handle: withPassKey((request, state) => {
      const products = filtered(request, 'ProductId', state);
      const [phrase] = valuesOf(request, 'search');
      const limit = Number(valuesOf(request, 'limit')[0] ?? 10);
      const reviews = products
        .flatMap((product) => reviewsOf(product, request.now))
        .filter(
          ({ Rating, ReviewText }) =>
            !phrase || (Rating >= 3 && ReviewText?.toLowerCase().includes(phrase.toLowerCase())),
        );
      const included = statisticsOf(products).map((entry) => [
        entry.Id,
        { ...entry, TotalReviewCount: entry.ReviewStatistics.TotalReviewCount },
      ]);
      return {
        TotalResults: reviews.length,
        Results: reviews.slice(0, limit),
        Includes: { Products: Object.fromEntries(included) },
      };
    }),
  },
  {
    call: 'products.json',
    method: 'GET',
    path: 'data/products.json',
    handle: withPassKey((request, state) => ({ Results: statisticsOf(filtered(request, 'Id', state)) })),
  },
];
