import { at, type Json, type JsonRecord, list, textAt } from '../json';
import type { Product } from '../products';
import { categoryInfo, productRecord, skuRecord, skusOf, urlOf } from '../records/product';
import type { Route } from '../service';
import type { State } from '../state';

interface Criterion {
  type?: string;
  id?: string;
  url?: string;
}

/** Unknown products are left out of the response, not refused. */
const catalogResponse = (criteria: readonly Criterion[], state: State, productInfo?: Json): JsonRecord => {
  const products = criteria.flatMap(({ type, id, url }) =>
    Object.values(state.products).filter((product) =>
      type ? product.type === type : url ? urlOf(product) === url : String(product.id) === id,
    ),
  );
  const types = [...new Set(products.map(({ type }) => type))];
  const ofType = (type: string) => products.filter((product) => product.type === type);
  const records = (listed: readonly Product[]) =>
    listed.map((product) => ({
      ...productRecord(product, state, productInfo),
      Skus: { Sku: skusOf(product, state).map(skuRecord) },
    }));
  return {
    ProductTypes: {
      ProductType: types.map((type) => ({ '@Code': type, Products: { Product: records(ofType(type)) } })),
    },
    RefInfo: categoryInfo(products, state),
  };
};

export const catalogRoutes: readonly Route[] = [
  {
    call: 'requestCatalog',
    request: 'CatalogRequest',
    needs: ['ProductsCriteria'],
    clientInfo: true,
    response: 'CatalogResponse',
    handle: ({ root }, state) => {
      const criteria = list(at(root, 'ProductsCriteria')).map((criterion) => ({
        type: textAt(criterion, 'ProductTypeCriteria.@ProductTypeCode'),
        id: textAt(criterion, 'ProductCriteria.@ProductId'),
        url: textAt(criterion, 'ProductCriteria.@ProductUrl'),
      }));
      const productInfo = at(root, 'ResultsDirectives.IncludeInfo.IncludeProductInfo.ProductInfo');
      return catalogResponse(criteria, state, productInfo);
    },
  },
  {
    call: 'requestCatalog',
    method: 'GET',
    path: 'requestCatalog.json',
    response: 'CatalogResponse',
    handle: ({ query }, state) => {
      const said = (name: string) => query.get(name) ?? undefined;
      const ids = said('product_id')?.split(',') ?? [undefined];
      return catalogResponse(
        ids.map((id) => ({ id, type: said('product_type'), url: said('product_url') })),
        state,
      );
    },
  },
];
