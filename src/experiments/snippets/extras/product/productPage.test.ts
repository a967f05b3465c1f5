import type { ProductInfo } from '@/api/types/productSummaries';
import { productDetailsResponse } from '@/shop/catalog/catalogData/productResponses';
import { openShop } from '@/testing/openShop';
import { format } from '../pages/intl.format';
import {
  getDefaultTab,
  getProductDetailDescriptionKey,
  getProductDetailSnippets,
  productDetailPageMetaDescriptionSelector,
  productDetailPageTitleSelector,
} from './productPage.selectors';

const holding = async (productInfo: ProductInfo) => {
  const { dispatch, getState } = await openShop();
  await dispatch(productDetailsResponse(Promise.resolve({ productInfo }), {}));
  return getState();
};

const formatMessage = ({ defaultMessage }: { defaultMessage: string }, values: Record<string, unknown>) =>
  format(defaultMessage, values);

test.each<[ProductInfo, string]>([
  [{ ProductTypeCode: 'HOTEL', ProductName: 'Fox' }, 'Fox Hotel in Ardenza - Reviews, Videos, Photos | Ardenza'],
  [
    { ProductTypeCode: 'HOTEL', ProductName: 'GRAND HOTEL ARDENZA AVENUE' },
    'GRAND HOTEL ARDENZA AVENUE in Ardenza | Ardenza',
  ],
  [{ ProductTypeCode: 'SHOW', ProductName: 'x'.repeat(70) }, `${'x'.repeat(70)} | Ardenza`],
])('the title of a page is the longest that fits: %j', async (product, expected) => {
  expect(productDetailPageTitleSelector(await holding(product), { formatMessage })).toBe(expected);
});

test.each([
  ['Nobu', 'Nobu restaurant in Ardenza.'],
  ['Ardenza Grill', 'restaurant Ardenza Grill.'],
])('a restaurant named %s is described as "%s"', async (ProductName, expected) => {
  const state = await holding({
    ProductTypeCode: 'RESTAURANT',
    ProductName,
    Content: { ShortDescription: 'Fish\n\nand rice' },
  });
  const text = productDetailPageMetaDescriptionSelector(state, { formatMessage })?.replace(/\s+/g, ' ');
  expect(text).toBe(`See detailed description, map, photos and videos of ${expected} Fish and rice`);
});

test('details are shown as the page words them', async () => {
  const Detail = [
    { Name: 'Topless', Value: 'Yes' },
    { Name: 'Other Restrictions', Value: 'N/A' },
    { Name: 'Phone Number', Value: '555-0100\n(evenings)' },
    { Name: 'Venue Name', Value: 'The Dome' },
    { Name: 'Age Restriction', Value: '' },
    { Name: 'Vibe', Value: 'N/A' },
  ];
  const namesFor = async (ProductTypeCode: ProductInfo['ProductTypeCode']) =>
    getProductDetailSnippets(await holding({ ProductTypeCode, Content: { Details: { Detail } } })).map(
      ({ Name, Value }) => `${Name}: ${Value}`,
    );
  const others = [
    'Phone Number: 555-0100',
    'Location: The Dome',
    'Age restriction: No Age Restriction',
    'Other Restrictions: N/A',
  ];
  expect(await namesFor('STRIP_CLUB')).toEqual(others);
  expect(await namesFor('SHOW')).toEqual(['Topless: Yes', ...others]);
});

test('a description is split into its paragraphs', () => {
  const items = [{}, { Type: { '@Key': 'HIGHLIGHT' }, Content: 'One day  Caf\u00e9 \u2013\n\rTwo\u{1F3A9}' }];
  expect(getProductDetailDescriptionKey(items, 'HIGHLIGHT').map(({ description, key }) => [description, key])).toEqual([
    ['One day', 'HIGHLIGHT-0'],
    ['Caf', 'HIGHLIGHT-1'],
    ['Two', 'HIGHLIGHT-2'],
  ]);
});

test.each<[ProductInfo, string | null]>([
  [{ ProductTypeCode: 'HOTEL' }, 'rooms'],
  [{ ProductTypeCode: 'SHOW', Sellable: true }, 'upcoming'],
  [{ ProductTypeCode: 'RESTAURANT', Sellable: true, ProviderName: 'OpenTable' }, 'reservations'],
  [{ ProductTypeCode: 'TOUR', ProductPriceFull: 20 }, 'description'],
  [{ ProductTypeCode: 'RESTAURANT', ProductPriceFull: 20, Latitude: 1, Longitude: 2, StreetAddress: 'A' }, 'map'],
  [{ ProductTypeCode: 'SHOW' }, null],
])('%j opens on the tab %s', async (product, expected) => {
  expect(getDefaultTab(await holding(product))).toBe(expected);
});
