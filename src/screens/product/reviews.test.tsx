import { act, fireEvent, renderAsync, screen, waitFor } from '@testing-library/react-native';
import { Hosts } from '@/app/Hosts';
import { HighlightedReviews } from '@/screens/shared/product/HighlightedReviews';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/shopper';

const { controls } = sandbox;

test('what nobody has praised is no highlight', async () => {
  const shop = await openShop();
  const phraseQueries = [
    { name: 'amazing show', searchPhrase: 'show' },
    { name: 'friendly dragons', searchPhrase: 'dragon' },
  ];
  await renderAsync(
    <Hosts store={shop}>
      <HighlightedReviews productId={101} productType="SHOW" phraseQueries={phraseQueries} />
    </Hosts>,
  );
  await screen.findByText('516 related reviews');
  screen.getByText('"amazing show"');
  expect(screen.queryByText('"friendly dragons"')).toBeNull();
});

const openReviews = async (productId: number) => {
  await renderScreen('SHOW_Details', { productId, productType: 'SHOW' });
  fireEvent.press(await screen.findByText(/^[\d,]+ Reviews$/));
};

test('reviews that do not load are told', async () => {
  controls.addFault({ call: 'reviews.json', status: 500, times: 9 });
  await openReviews(102);
  await screen.findByText('Reviews did not load. Please try again.');
});

test('a review without words is shown all the same', async () => {
  const review = {
    ProductId: '103',
    Rating: 4,
    ReviewText: null,
    Title: null,
    UserNickname: null,
    UserLocation: 'Ohio',
  };
  const Results = [review, { ...review, ReviewText: '  ', UserLocation: 'Utah' }];
  const product = { Id: '103', TotalReviewCount: 2, ReviewStatistics: null };
  const raw = JSON.stringify({ TotalResults: 2, Results, Includes: { Products: { 103: product } } });
  controls.addFault({ call: 'reviews.json', raw, times: 9 });
  await openReviews(103);
  await screen.findByText('Ohio');
  // As long as a sheet is open, no other one opens.
  press('Close');
  await waitFor(() => expect(screen.queryByText('Ohio')).toBeNull());
  expect(screen.queryByText(/^" *"/)).toBeNull();
});

test('reviews load on while they are scrolled, up to a hundred', async () => {
  await openReviews(101);
  const [author] = await screen.findAllByText(/^by /);
  for (let scrolls = 0; scrolls < 6; scrolls += 1) {
    await act(async () => {
      if (author) fireEvent(author, 'endReached');
    });
  }
  // Those that only count a phrase are left out.
  const limits = () =>
    controls
      .requests('reviews.json')
      .map(({ query }) => Number(query.limit))
      .filter((limit) => limit > 1);
  await waitFor(() => expect(limits()).toEqual([20, 20, 40, 60, 80, 100]));
});
