import { at, type JsonRecord, list, textAt } from '../json';
import type { Product } from '../products';
import { pathOf, skusOf } from '../records/product';
import type { Route } from '../service';
import type { State } from '../state';
import { byPopularity, calendarOf, orderCount, rowOfProduct } from './search';
import { monthAhead } from './searchQuery';

/** "river and ProductTypeCode:TOUR"; the app writes the filter behind the words or sends it apart. */
const readWords = (text: string, filter: string) => ({
  words: text
    .replace(/\{!.*?\}|\*:\*|\band \w+:\S+/gi, '')
    .toLowerCase()
    .split(/\s+/)
    .filter(Boolean),
  type: /ProductTypeCode:(\w+)/.exec(`${text} ${filter}`)?.[1],
});

const found = (state: State, text: string, filter = ''): Product[] => {
  const { words, type } = readWords(text, filter);
  return byPopularity(state).filter((product) => {
    if (product.unlisted) return false;
    const names = (product.categories ?? []).map((id) => state.categories[id]?.name);
    const searched = [product.name, product.venue, product.area, ...names].join(' ').toLowerCase();
    return (!type || product.type === type) && words.every((word) => searched.includes(word));
  });
};

const head = ({ id, type, name, unsellable }: Product) => ({
  DocId: `product-${id}`,
  ProductId: id,
  ProductType: type.charAt(0) + type.slice(1).toLowerCase(),
  ProductTypeCode: type,
  Title: name,
  Sellable: !unsellable,
});

const document = (product: Product, state: State, now: number, owner: string): JsonRecord => {
  const search = monthAhead(now, owner);
  const { Price, BasePrice, Availability, Promotions, DailyWeight, LastPurchase, Capacity, ...row } = rowOfProduct(
    product,
    search,
    state,
  );
  return {
    ...head(product),
    PropertyName: product.venue,
    LocatedWithin: product.area,
    CustomerRating: product.reviews?.average,
    Rating: product.stars,
    CustomerReviewCount: product.reviews?.count,
    Categories: {
      Category: (product.categories ?? []).flatMap((id) => {
        const category = state.categories[id];
        const group = category && state.categoryGroups[category.groupId];
        if (!group) return [];
        return [
          { '@Id': id, '@Name': category.name, Group: { '@Id': group.id, '@Code': group.code, '@Name': group.name } },
        ];
      }),
    },
    // Text, not a record: the index keeps it as it came.
    Extras: JSON.stringify({
      Price,
      BasePrice,
      '@IsAvailable': row['@IsAvailable'],
      Availability,
      Promotions,
      AdditionalDateAvailability: calendarOf(product, search, state),
      DailyWeight,
      LastPurchase,
      Capacity,
      ImageURL: pathOf(product.pictures[0] ?? 'skyline.jpg'),
    }),
  };
};

export const textRoutes: readonly Route[] = [
  {
    call: 'requestTextSearch',
    method: 'GET',
    response: 'TextSearchResponse',
    handle: ({ query, now, owner }, state) => {
      const text = query.get('q') ?? '';
      const start = Number(query.get('start') ?? 0);
      const rows = Number(/rows=(\d+)/.exec(text)?.[1] ?? 10);
      const products = found(state, text, query.get('fq') ?? '');
      return {
        Docs: { Doc: products.slice(start, start + rows).map((product) => document(product, state, now, owner)) },
        Page: { '@TotalResults': products.length, '@StartAtResult': start, '@ResultsPerPage': rows },
      };
    },
  },
  {
    call: 'requestTextSearchSuggest',
    method: 'GET',
    response: 'TextSearchSuggestResponse',
    handle: ({ query }, state) => ({
      Docs: {
        Doc: found(state, query.get('q') ?? '')
          .slice(0, 10)
          .map(head),
      },
    }),
  },
  {
    call: 'requestSiteMetrics',
    request: 'SiteMetricsRequest',
    needs: ['ProductParameters.Products', 'ProductParameters.Skus'],
    response: 'SiteMetricsResponse',
    handle: ({ root }, state) => {
      const asked = list(at(root, 'ProductParameters.Products')).map((entry) => textAt(entry, '@ProductId'));
      const skuIds = list(at(root, 'ProductParameters.Skus')).map((entry) => textAt(entry, '@SkuId'));
      const products = asked.flatMap((id) => state.products[Number(id)] ?? []);
      const counts = products.flatMap((product) => skuCounts(product, state));
      return {
        ProductMetrics: {
          ProductOrderCount: products.map(orderCount),
          // Rows of ticket types show counts, yet nobody asks for them by name.
          SkuOrderCount: counts.filter(({ SkuId }) => !skuIds.length || skuIds.includes(String(SkuId))),
        },
      };
    },
  },
];

/** A product's orders, spread over its ticket types. */
const skuCounts = (product: Product, state: State) => {
  const skus = skusOf(product, state);
  const { ordersToday = 0 } = product;
  return skus.map(({ id }, index) => ({
    SkuId: id,
    OrderCount: Math.floor(ordersToday / skus.length) + (index < ordersToday % skus.length ? 1 : 0),
  }));
};
