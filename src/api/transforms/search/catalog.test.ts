import { transformCatalogProduct } from './catalog';

test.each([
  ['a range of its own', '$20 to $40', { ENREES_FROM: '$1', ENREES_TO: '$2' }, { PriceRange: '$20 to $40' }, 1],
  ['the range of its categories', '$$', { ENREES_FROM: '$25', ENREES_TO: '$50' }, { PriceRange: '$25 to $50' }, 0],
  ['an average', '$$', { ENREES_FROM: '$25', AVG_COST: '$30' }, { PriceRange: '', AverageCost: '$30' }, 0],
  ['nothing', '$$', { AVG_COST: 'dear' }, { PriceRange: '' }, 0],
])('a restaurant costs %s', (_, Value, texts, expected, detailsLeft) => {
  const Category = Object.entries(texts).map(([code, text]) => ({ '@Code': code, ShortDescription: text }));
  const product = { Content: { Details: { Detail: [{ Name: 'Price Range', Value }] }, Categories: { Category } } };
  const response = { CatalogResponse: { ProductTypes: { ProductType: [{ Products: { Product: [product] } }] } } };
  expect(transformCatalogProduct(response)).toMatchObject({ ...expected, ReservationRecommendation: 'Not Applicable' });
  expect(product.Content.Details.Detail).toHaveLength(detailsLeft);
});
