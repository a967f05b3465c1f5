import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AnalyticsTracker } from '@/analytics';
import { Hosts } from '@/app/Hosts';
import { getPacificOrbelDate, MILLIS_IN } from '@/core/dates';
import type { I13nModel } from '@/core/instrumentation';
import { LastBooked, showLastPurchase } from '@/screens/shared/card/badges/LastBooked';
import { Reviews } from '@/screens/shared/card/badges/Reviews';
import { SearchResultsSlimSlice } from '@/screens/shared/card/SearchResultsSlimSlice';
import { getFavoritedProducts } from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import { openShop } from '@/testing/openShop';

afterEach(() => jest.restoreAllMocks());

const renderInShop = async (element: React.JSX.Element) => {
  const shop = await openShop();
  render(<Hosts store={shop}>{element}</Hosts>);
  return shop;
};

const show = { productId: 101, productType: 'SHOW', name: 'Silk & Ember', price: 89, previousPrice: 119 } as const;
const hotel = { productId: 201, productType: 'HOTEL', name: 'The Sail', avgPrice: 129, highPrice: 159 } as const;

test.each<[string, ComponentProps<typeof SearchResultsSlimSlice>, string[]]>([
  ['a show with one seat left', { ...show, lowestCapacity: 1 }, ['$119', '$89', 'Only 1 Seat Left!']],
  [
    'a hotel, with its prices for one night',
    { ...hotel, price: 60, lowestCapacity: 3 },
    ['$159', '$129', 'Only 3 Rooms Left!'],
  ],
  ['a tour whose price was lower before', { ...show, productType: 'TOUR', previousPrice: 80 }, ['$89']],
  [
    'a show that is sold out on the day',
    { ...show, lowestCapacity: 2, unavailable: true },
    ['Unavailable\nOn This Date'],
  ],
  ['a restaurant, whose tables cost nothing', { ...show, productType: 'RESTAURANT', price: 0, previousPrice: 0 }, []],
  ['a club that is sold out', { ...show, productType: 'CLUB', unavailable: true }, []],
])('a card of %s says so', async (_, product, expected) => {
  await renderInShop(<SearchResultsSlimSlice {...product} />);
  // Texts without the glyphs.
  const texts = screen.getAllByText(/[\w$]/).map(({ props }) => [props.children].flat().join(''));
  expect(texts).toEqual([product.name, ...expected]);
  // On a phone, a string outside a text ends the app.
  const views = screen.UNSAFE_root.findAll(({ type }) => String(type) === 'View');
  expect(views.flatMap(({ children }) => children.filter((child) => typeof child === 'string'))).toEqual([]);
});

test('card and heart report their presses, and act apart from each other', async () => {
  const told: unknown[] = [];
  jest.spyOn(AnalyticsTracker, 'trackEvent').mockImplementation((event: I13nModel) => void told.push(event));
  const { read } = await renderInShop(
    <SearchResultsSlimSlice {...hotel} listingNumber={4} merchListName="A list" onPress={() => told.push('opened')} />,
  );
  const heart = () => screen.getByRole('button', { name: 'Favorite: The Sail' });
  fireEvent.press(heart());
  expect(read(getFavoritedProducts)).toEqual([201]);
  expect(heart()).toBeSelected();
  fireEvent.press(screen.getByRole('button', { name: /^The Sail, \$129/ }));
  expect(told).toEqual([
    { category: 'Favorites', type: 'favorites', action: 'click', label: 201, value: true },
    {
      category: 'HOTELSEARCH',
      type: 'searchResults',
      action: 'click',
      label: 'The Sail',
      position: 4,
      productData: { productId: 201, price: 129, discountAmount: '30.00', merchList: 'A list' },
    },
    'opened',
  ]);
});

test.each<[string, number, string, boolean]>([
  ['half a minute', 0.5, 'Last Booked Just now', true],
  ['a minute', 1, 'Last Booked 1 minute ago', true],
  ['59 minutes', 59, 'Last Booked 59 minutes ago', true],
  ['80 minutes', 80, 'Last Booked 1 hour ago', true],
  ['nearly 25 hours', 25 * 60 - 1, 'Last Booked 24 hours ago', true],
  ['25 hours', 25 * 60, 'Last Booked ', false],
  ['less than nothing, as clocks differ,', -90, 'Last Booked Just now', true],
])('a purchase that is %s ago is told in whole units', async (_, minutes, expected, isShown) => {
  const moment = getPacificOrbelDate({ offsetMilliseconds: -minutes * MILLIS_IN.m - 500 }).toApi(true);
  await renderInShop(<LastBooked lastPurchase={moment} />);
  screen.getByText(expected, { normalizer: (text) => text });
  expect(showLastPurchase(moment)).toBe(isShown);
});

test.each<[ComponentProps<typeof Reviews>, string | undefined]>([
  [{ productType: 'HOTEL', rating: '4.6', reviewCount: '1,204' }, '9.2 out of 10 from 1,204 reviews'],
  [{ productType: 'HOTEL', rating: '', reviewCount: 12 }, undefined],
  [{ productType: 'TOUR', rating: 4, reviewCount: 1 }, '(1 reviews)'],
  [{ productType: 'TOUR', rating: 4, reviewCount: '0' }, undefined],
])('reviews of %j read %s', async (reviews, expected) => {
  await renderInShop(<Reviews {...reviews} />);
  expect(screen.queryByText(/reviews/)?.props.children).toBe(expected);
});
