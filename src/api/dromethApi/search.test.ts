import { getSessionId } from '../session.cookies';
import type { Product } from '../types/products';
import type { SearchQuery } from '../types/searches';
import { cache } from './cache';
import { getOptimizedSearchResults } from './optimizedSearch';
import { mergeSearchCategoriesInContentDetails } from './productCategories';
import { getProductDetails, getSearchResults } from './search';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

let searches = 0;
/** Shows from 5 March on. Each time another search, so that none comes from the cache. */
const shows = (): SearchQuery => ({
  productType: 'SHOW',
  startDate: '2027-03-05',
  endDate: '2027-03-07',
  productMetricsPeriodInDays: ++searches,
});
const sent = () => controls.requests('requestSearch');

test('each product found comes as one row, with its own fields and those of its cheapest offer', async () => {
  const { orderItems = [], additionalDateAvailability, refInfo } = await getSearchResults(shows());
  const comet = orderItems.filter(({ ProductName }) => ProductName === 'Paper Comet');
  expect(comet).toEqual([
    expect.objectContaining({
      '@ProductId': 101,
      ProductId: 101,
      Price: 56,
      ProductPrice: 56,
      ProductBasePrice: 66,
      TotalReviews: '1,876',
      VenueName: 'Solana Theater',
      ProductCategories: ['Production', 'Ardenza Picks'],
      PromotionType: 'DISCOUNT',
      hasPromotions: true,
    }),
  ]);
  expect(additionalDateAvailability?.[0]).toMatchObject({ Product: { Id: 101 }, Availability: [{ Day: 5 }, {}, {}] });
  expect(refInfo?.searchCategories).toContainEqual(expect.objectContaining({ '@Name': 'Production' }));
});

test('the offers of one product come with what is known of it', async () => {
  const dates = { startDate: '2027-03-05', endDate: '2027-03-06' };
  const { orderItems, productInfo } = await getProductDetails({ ...dates, productId: 101, memberDeal: true }, 'SHOW');
  expect(orderItems?.map(({ StartDate }) => StartDate)).toEqual([
    '2027-03-05T19:30:00',
    '2027-03-05T22:00:00',
    '2027-03-06T19:30:00',
    '2027-03-06T22:00:00',
  ]);
  expect(productInfo).toMatchObject({
    ProductName: 'Paper Comet',
    ProductPriceFull: orderItems?.[0]?.Price,
    hasSeatSelectionSupportedSkus: true,
    ticketTypeToColorCode: { K1016202703051930: 'F' },
    skuInfo: { 1011: { ColorCode: 'A' } },
    ProductAvailability: [{ FirstAvailability: '2027-03-05T19:30:00' }],
  });
  expect(sent()[0]).toMatchObject({ headers: { 'product-type': 'show' } });
});

test('tickets with insider pricing are named', async () => {
  const start = { startDateTime: '2027-03-05T19:30:00', endDateTime: '2027-03-05T19:30:00' };
  const query = { ...start, productId: 101, ignoreAggregate: true, memberDeal: true, insiderPricing: true };
  expect((await getSearchResults(query)).insiderPricing).toEqual({ 101: expect.arrayContaining([1011, 1016]) });
});

test.each<[string, SearchQuery, object]>([
  [
    'a SKU goes before its product, and one who ignores the level gets ticket types',
    { skuId: 1011, productId: 101, aggregateLevel: 'SKU', ignoreAggregate: true, quantity: 3 },
    {
      ProductsCriteria: { SkuCriteria: { '@SkuId': 1011 } },
      QuantityCriteria: { InventoryUnit: [{ GuestCriteria: { AdultType: { '@Quantity': 3 } } }] },
      ResultsDirectives: expect.not.objectContaining({ Aggregate: expect.anything() }),
    },
  ],
  [
    'rooms take the place of a quantity',
    { productId: 201, quantity: 2, roomInfo: [{ GuestCriteria: { ChildType: [{ '@Age': 7 }] } }] },
    { QuantityCriteria: { InventoryUnit: [{ GuestCriteria: { ChildType: [{ '@Age': 7 }] } }] } },
  ],
  [
    'a list and a category narrow a type',
    { productType: 'SHOW', merchListName: 'short', category: 255, quantity: 2.5, memberDeal: true },
    {
      UserProfileInfo: { '@Status': 'IDENTIFIED' },
      ProductsCriteria: {
        ProductTypeCriteria: {
          '@ProductTypeCode': 'SHOW',
          MerchandisingList: { ListCode: 'short' },
          Categories: { CategoryId: 255 },
        },
      },
      MerchandisingListCriteria: { ListCode: ['short'] },
      QuantityCriteria: { InventoryUnit: [{ GuestCriteria: { AdultType: { '@Quantity': 1 } } }] },
    },
  ],
  [
    'pictures and details can be filtered, the calendar can have other dates',
    {
      productId: 101,
      imageSizeFlags: 0,
      primaryImagesOnly: true,
      contentDetailFlags: 1,
      availability: { startDate: '2027-04-01', endDate: '2027-04-30' },
    },
    {
      ResultsDirectives: expect.objectContaining({
        IncludeAdditionalDateAvailability: {
          DateCriteria: { StartDate: '2027-04-01T00:00:00', EndDate: '2027-04-30T00:00:00' },
          DateAggregation: 'MONTH',
        },
        ResponseFilters: {
          JSONPathExclusion: [
            { '@Expression': '$..Content.Images.Image[?()]' },
            { '@Expression': '$..Content.Images.Image[?(@.@IsPrimary != true)]' },
            { '@Expression': "$..Content.Details.Detail[?(@.Name != 'Property Name')]" },
          ],
        },
      }),
    },
  ],
])('a search request: %s', async (_, query, expected) => {
  await getSearchResults({ startDate: '2027-03-05', endDate: '2027-03-07', ...query });
  expect(sent()[0]?.body).toEqual([{ SearchRequest: expect.objectContaining(expected) }]);
});

test('other dates for a whole type are refused before anything is sent', async () => {
  const availability = { startDate: '2027-04-01', endDate: '2027-04-30' };
  await expect(getSearchResults({ ...shows(), availability })).rejects.toThrow('only be requested for an individual');
  expect(await getSearchResults()).toEqual({ results: null, query: null });
  expect(sent()).toEqual([]);
});

test('equal searches share a late response, each with its own query, and later ones get the very same', async () => {
  controls.addFault({ call: 'requestSearch', delayMs: 50 });
  const query = shows();
  const other = { ...query, isDefaultSearchFn: () => true };
  const [first, second] = await Promise.all([getSearchResults(query), getSearchResults(other)]);
  expect([first.query, second.query]).toEqual([query, other]);
  expect(second.orderItems).toBe(first.orderItems);
  expect(await getSearchResults({ ...query })).toBe(first);
  expect(sent()).toHaveLength(1);

  const fresh = { ...query, noCache: true };
  await Promise.all([getSearchResults(fresh), getSearchResults(fresh)]);
  expect(sent()).toHaveLength(3);
});

const soldOut = { code: '301', text: 'Gone', product: 101 };

test.each([
  [
    'a refusal, with its product',
    { errors: [soldOut] },
    { errors: [{ messageDef: { values: { productName: 'Paper Comet' } } }] },
  ],
  [
    'several refusals, the general one first',
    { errors: [soldOut, { code: '400', text: 'No' }] },
    { errors: [{ code: '400' }, { code: '301' }] },
  ],
  [
    'a bad status',
    { status: 500 },
    { httpResponseCode: 500, errors: [{ messageDef: { defaultMessage: 'A system error has occurred.' } }] },
  ],
  [
    'an error page',
    { status: 502, raw: '<html>' },
    { message: 'Bad server response (status code 502):', errors: '<html>' },
  ],
  ['a broken connection', { hangUp: true }, { message: 'Failed to fetch' }],
  ['half a response', { raw: '{"SearchResponse":{"Results":{"Ord' }, { name: 'SyntaxError' }],
])('%s fails the search for all who wait, and is not kept', async (_, fault, error) => {
  controls.addFault({ call: 'requestSearch', ...fault });
  const query = shows();
  const searches = [getSearchResults(query), getSearchResults(query)];
  for (const search of searches) await expect(search).rejects.toMatchObject(error);
  expect((await getSearchResults(query)).orderItems).not.toHaveLength(0);
  expect(sent()).toHaveLength(2);
});

test('a response without rows is given but not cached', async () => {
  const query = { ...shows(), merchListName: 'opaque_hotels' };
  expect((await getSearchResults(query)).orderItems).toEqual([]);
  await getSearchResults(query);
  expect(sent()).toHaveLength(2);
});

test('the optimized search finds the same by either method', async () => {
  const query = { ...shows(), memberDeal: true };
  const [posted, got] = await Promise.all([
    getOptimizedSearchResults(query),
    getOptimizedSearchResults({ ...query, method: 'GET', session_id: getSessionId() }),
  ]);
  expect(posted.Results?.OrderItem).not.toHaveLength(0);
  expect(got.Results).toEqual(posted.Results);
  expect(cache.optimizedResults.get(JSON.stringify(query))?.SearchResponse?.Results).toBe(posted.Results);
  await expect(getOptimizedSearchResults({ ...query, method: 'PUT' })).rejects.toThrow('request method');
});

test("a club's categories join its details, those of one group together", () => {
  const product: Product = {
    '@ProductTypeCode': 'CLUB',
    Content: {
      LocatedWithin: 'Old Town',
      Details: { Detail: [{ Name: 'Has Bar', Value: 'No' }] },
      Categories: {
        Category: [
          { '@Id': 1, '@GroupId': 10 },
          { '@Id': 2, '@GroupId': 10 },
          { '@Id': 3, '@GroupId': 11, ShortDescription: '$25' },
          { '@Id': 4, '@GroupId': 11 },
          { '@Id': 'unknown', '@GroupId': 11 },
        ],
      },
    },
  };
  const names = ['House', 'Soul', 'Entrees from', 'Has bar'];
  const refInfo = {
    Categories: { Category: names.map((name, index) => ({ '@Id': index + 1, '@Name': name })) },
    CategoryGroups: {
      CategoryGroup: [
        { '@Id': 10, '@Code': 'MUSIC', '@Name': 'Music' },
        { '@Id': 11, '@Code': 'FOOD' },
      ],
    },
  };
  mergeSearchCategoriesInContentDetails(product, refInfo);
  expect(product.Content?.Details?.Detail).toEqual([
    { Name: 'Has Bar', Value: 'No' },
    { Name: 'Location', Value: 'Old Town' },
    { Name: 'Entrees from', Value: '$25' },
    { Name: 'Music', Value: 'House, Soul' },
  ]);
});
