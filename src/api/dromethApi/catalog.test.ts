import { ProductInfo } from '../api.constants';
import { type CatalogQuery, getCatalogData } from './catalog';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const withCategories = { includeCategoryInfo: true, includeCategoryGroupInfo: true };

test('products come as the service describes them, by either method', async () => {
  const query = { productType: 'CLUB', ...withCategories };
  const posted = await getCatalogData(query);
  expect(await getCatalogData({ ...query, method: 'GET' })).toEqual(posted);
  const [pulse] = posted?.ProductTypes?.ProductType?.[0]?.Products?.Product ?? [];
  expect(pulse).toMatchObject({ '@Id': 501, Name: 'Pulse' });
  expect(pulse?.Content?.Details?.Detail).toContainEqual({ Name: 'Location', Value: 'On The Strip' });
  expect(controls.requests()[1]?.query).toEqual({
    include_category_group_info: 'true',
    include_category_info: 'true',
    include_ref_info: 'true',
    product_type: 'CLUB',
  });
});

test('a restaurant tells what it costs, whether to reserve and when it is open', async () => {
  const restaurant = await getCatalogData({ productId: 601, requiresAltTransform: true, ...withCategories });
  expect(restaurant).toMatchObject({
    ProductName: 'Altura Rooftop',
    PriceRange: '$35 to $60',
    ReservationRecommendation: 'Suggested',
    ServerTime: 'Fri, 05 Mar 2027 18:00:00 GMT',
  });
  expect(restaurant.Content?.Details?.Detail).not.toContainEqual(expect.objectContaining({ Name: 'Price Range' }));
  expect(restaurant.OperatingHours?.[0]?.operatingHours[0]).toEqual({
    dayOfWeek: 'Monday',
    hours: '5:00 PM to 11:00 PM',
  });
});

test('a page of its own takes one flat product with its ticket types', async () => {
  const product = await getCatalogData({ productUrl: '/shows/paper-comet', isStaticPage: true, includeSkuInfo: true });
  expect(product).toMatchObject({ ProductId: 101, skuInfo: { 1011: { Name: expect.any(String) } } });
});

test.each<[string, CatalogQuery, object]>([
  [
    'a type goes before an address and ids',
    { productType: 'SHOW', productUrl: '/x', productId: 101 },
    { ProductsCriteria: [{ ProductTypeCriteria: { '@ProductTypeCode': 'SHOW' } }], ResultsDirectives: {} },
  ],
  [
    'each id is a criterion, and no fields can be chosen',
    { productId: [101, 102], productInfoFlags: 0 },
    {
      ProductsCriteria: [{ ProductCriteria: { '@ProductId': 101 } }, { ProductCriteria: { '@ProductId': 102 } }],
      ResultsDirectives: { IncludeInfo: { IncludeProductInfo: { ProductInfo: [] } } },
    },
  ],
  [
    'who chooses among pictures gets them',
    { productId: 101, productInfoFlags: ProductInfo.Flags.URL, imageTagFlags: 1 },
    {
      ResultsDirectives: {
        IncludeInfo: { IncludeProductInfo: { ProductInfo: [{ '@Name': 'Images' }, { '@Name': 'URL' }] } },
        ResponseFilters: {
          JSONPathExclusion: [{ '@Expression': "$..Content.Images.Image[?(@.Tags.Tag[0] != 'PRIMARY')]" }],
        },
      },
    },
  ],
])('a request to the catalogue: %s', async (_, query, expected) => {
  await getCatalogData(query);
  expect(controls.requests()[0]?.body).toEqual({ CatalogRequest: expect.objectContaining(expected) });
});

test('a query for nothing and a refused one fail', async () => {
  await expect(getCatalogData({})).rejects.toThrow('Missing product id, type, or url');
  controls.addFault({ call: 'requestCatalog', errors: [{ code: '400', text: 'No' }] });
  await expect(getCatalogData({ productId: 101 })).rejects.toMatchObject({ errors: [{ code: '400' }] });
});
