import {
  getDefaultSearchResults,
  getFullTextSearchResultList,
  getFullTextSearchSuggestionList,
  getProductOrder,
  getProductViews,
} from '.';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

test('all that is sold of a type is listed page by page, as the rows of a search', async () => {
  const first = await getDefaultSearchResults({ productType: 'tour', rows: 5 });
  const next = await getDefaultSearchResults({ productType: 'tour', rows: 5, startAtIndex: 5 });
  expect(first.page).toEqual({ totalResults: expect.any(Number), startAt: 0, resultsPerPage: 5 });
  expect(next.page).toEqual({ ...first.page, startAt: 5 });
  expect(new Set([...first.orderItems, ...next.orderItems].map(({ ProductId }) => ProductId)).size).toBe(10);
  expect(first.orderItems[0]).toMatchObject({
    '@ProductId': 301,
    ProductTypeCode: 'TOUR',
    ProductName: 'River Gorge by Air',
    ProductPriceFull: expect.any(Number),
    ProductCategories: expect.arrayContaining(['Helicopter']),
    Content: { Images: { Image: [{ Path: expect.stringContaining('tour'), Tags: { Tag: ['SQUARELARGE'] } }] } },
  });
  expect(first.additionalDateAvailability[0]).toMatchObject({ Product: { Id: 301 } });
  expect(first.refInfo.searchCategories[0]).not.toHaveProperty('Group');
  expect(first.refInfo.searchCategoryGroups).toContainEqual(expect.objectContaining({ '@Code': 'TransportationType' }));
  await expect(getDefaultSearchResults({})).rejects.toThrow('A product type is required');
});

test('a text is searched for once an hour, and the response says when it was given', async () => {
  const found = await getFullTextSearchResultList({ text: 'comet & co' });
  expect(found).toEqual({
    results: [],
    page: expect.objectContaining({ '@TotalResults': 0 }),
    query: 'comet & co',
    serverTime: 'Fri, 05 Mar 2027 18:00:00 GMT',
  });
  expect(await getFullTextSearchResultList({ text: 'comet & co' })).toBe(found);
  expect(controls.requests()).toHaveLength(1);
  await expect(getFullTextSearchResultList({ text: '' })).rejects.toThrow('A search term is required');
});

test('fields in which the same text is typed share the suggestions, each under its own key', async () => {
  const type = (fieldKey: string) => getFullTextSearchSuggestionList({ query: 'comet', fieldKey });
  controls.addFault({ call: 'requestTextSearchSuggest', hangUp: true });
  await expect(type('home')).rejects.toThrow('Failed to fetch');

  controls.addFault({ call: 'requestTextSearchSuggest', delayMs: 50 });
  const responses = [...(await Promise.all([type('home'), type('header')])), await type('footer')];
  expect(responses.map(({ fieldKey }) => fieldKey)).toEqual(['home', 'header', 'footer']);
  for (const { suggestions } of responses) expect(suggestions[0]).toMatchObject({ Title: 'Paper Comet' });
  expect(controls.requests()).toHaveLength(2);
  expect(await getFullTextSearchSuggestionList({ query: '' })).toEqual({ suggestions: [], query: null });
});

test('orders and views are counted for one product, for several or for a type', async () => {
  const ordered = await getProductOrder({ productId: [101, 102], skuId: 1011, productType: 'SHOW' });
  expect(ordered.productOrder).toEqual([101, 102].map((ProductId) => ({ ProductId, OrderCount: expect.any(Number) })));
  expect(ordered.skuOrder).toEqual([{ SkuId: 1011, OrderCount: expect.any(Number) }]);
  expect(await getProductOrder({ productType: 'SHOW' })).toMatchObject({ productOrder: [] });

  const viewed = await getProductViews({ productId: [101, 102], actionType: 'pqp' });
  expect(viewed).toEqual({ type: 'pqp', result: { count: { 101: expect.any(Number), 102: expect.any(Number) } } });
  expect(await getProductViews({ productType: 'SHOW' })).toMatchObject({ type: 'pdp', result: { count: {} } });
  expect(controls.requests('product_views')[0]?.query).toMatchObject({ time_span_seconds: '5400' });
});
