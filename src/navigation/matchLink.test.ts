import { matchLink } from './matchLink';

const dates = { startDate: '20200305', endDate: '20200319' };

test.each([
  ['ardenza://', 'Home', {}],
  ['Ardenza://cart/', 'Cart', {}],
  ['/orders/A%2F1?krd=1#top', 'OrderDetails', { confirmNumber: 'A/1' }],
  ['orders/50%', 'OrderDetails', { confirmNumber: '50%' }],
  ['/searchresults', 'SearchResults', { productType: 'SHOW' }],
  ['/searchresults/hotels/sort/price', 'HOTEL_SearchResults', { productType: 'HOTEL', sortId: 'price' }],
  [
    '/searchresults/shows/20200305/-/20200319/category/1-2/sort/popular',
    'SHOW_SearchResults',
    { productType: 'SHOW', ...dates, categoryId: '1-2', sortId: 'popular' },
  ],
  [
    '/ardenza-hotels/7/the-arch/dates/20200305/20200319',
    'HOTEL_Details',
    { productType: 'HOTEL', productId: '7', productName: 'the-arch', name: 'the-arch', ...dates },
  ],
  [
    '/ardenza-restaurants/7/omakase',
    'RESTAURANT_Details',
    { productType: 'RESTAURANT', productId: '7', productName: 'omakase', name: 'omakase' },
  ],
  [
    '/tour//7/by-night/quantity/20200305-1930',
    'SkuSelection',
    { productType: 'TOUR', productId: '7', productName: 'by-night', name: 'by-night', dateTime: '20200305-1930' },
  ],
])('%s leads to %s', (link, routeName, params) => {
  expect(matchLink(link)).toEqual({ routeName, params });
});

test.each([
  '/nowhere',
  '/payments',
  '/orders//',
  '/constructor//7/by-night/quantity/20200305-1930',
  '/TOUR/x/7/by-night/quantity/20200305-1930',
  'https://example.com/cart',
  'https://a/b/quantity/1',
  'other://cart',
])('%s leads nowhere', (link) => {
  expect(matchLink(link)).toBeUndefined();
});

test('the choice of servers cannot be reached by a link in a production build', () => {
  expect(matchLink('ardenza://servers', false)?.routeName).toBe('Servers');
  expect(matchLink('ardenza://servers', true)).toBeUndefined();
});
