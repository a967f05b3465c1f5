const { origin } = sandbox;

const ask = async (call: string, query: Record<string, string>) =>
  (await fetch(`${origin}/www.example.com/api/${call}?${new URLSearchParams(query)}`)).json();

const names = (response: { Docs: { Doc: readonly { Title: string }[] } }) =>
  response.Docs.Doc.map(({ Title }) => Title);

test.each([
  ['every kind of product', 'comet', ['Paper Comet', 'The Comet Coaster']],
  ['one kind, named behind the words', 'comet and ProductTypeCode:ATTRACTION', ['The Comet Coaster']],
  ['what is no longer sold', 'marigold', ['Farewell Marigold']],
])('suggests %s', async (_, q, titles) => {
  expect(names((await ask('requestTextSearchSuggest', { q })).TextSearchSuggestResponse)).toEqual(titles);
});

test('lists a kind of product page by page, with its prices as JSON text', async () => {
  const { TextSearchResponse: page } = await ask('requestTextSearch', {
    start: '1',
    q: '{!sort="DefaultSearchAvailWeight asc" start=1 rows=2}*:*',
    fq: 'ProductTypeCode:SHOW AND DefaultSearchAvailWeight:[1 TO *]',
  });
  expect(names(page)).toEqual(['Brick Wall Comedy Late Night', 'Second Helping']);
  expect(page.Page).toEqual({ '@TotalResults': 39, '@StartAtResult': 1, '@ResultsPerPage': 2 });
  expect(JSON.parse(page.Docs.Doc[0].Extras)).toMatchObject({
    Price: 79,
    AdditionalDateAvailability: expect.anything(),
  });
});
