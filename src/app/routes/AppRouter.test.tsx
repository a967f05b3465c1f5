import { act, screen, waitFor } from '@testing-library/react-native';
import { AnalyticsTracker } from '@/analytics';
import { addDays, getPacificOrbelDate } from '@/core/dates';
import { STORAGE_LOAD } from '@/core/persistence/notices';
import { NavigationService } from '@/navigation/NavigationService';
import { links } from '@/platform/links';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { setFilterSingleDaySearchResults } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/shopper';

const { controls } = sandbox;
const front = () => NavigationService.getCurrentRoute()?.routeName;

// The first test of the file, as the first start of a run.
test('the link that the app was started with is not followed again when its screens are mounted anew', async () => {
  jest.spyOn(links, 'getLaunchUrl').mockResolvedValue('ardenza://favorites');
  await renderScreen('Home');
  await waitFor(() => expect(front()).toBe('Favorites'));
  await renderScreen('Home');
  expect(front()).toBe('Home');
});

test('reports the screens that the shopper sees, and none that only lead to them', async () => {
  const report = jest.spyOn(AnalyticsTracker, 'trackScreenView');
  const { dispatch } = await renderScreen('Home');
  const open = async (route: string, shown: string) => {
    await act(async () => NavigationService.navigate(route));
    await waitFor(() => expect(report).toHaveBeenLastCalledWith(expect.objectContaining({ screenName: shown })));
  };
  await open('Login', 'Login');
  await open('Home', 'Home');
  await act(async () => dispatch(loginWithCreds('ann@example.com', 'sandbox-pass-1')));
  await open('Orders', 'Upcoming');
  expect(report.mock.calls.map(([{ screenName }]) => screenName)).toEqual(['Home', 'Login', 'Home', 'Upcoming']);
});

test('a start with a cart that was booked elsewhere says so', async () => {
  const { cartId } = controls.fillCart({ items: [{ sku: 1011, start: '2027-03-05T19:00:00', qty: 2 }] });
  controls.change(['carts', cartId], { booked: 'ELSEWHERE' });
  const shop = await openShop();
  shop.dispatch({ type: STORAGE_LOAD, payload: { cart: { '@CartId': cartId } } });
  await renderScreen('Home', undefined, shop);
  await screen.findByText(/You've already booked/);
});

test('a screen opens another one with its parameters, and is there again after "Back"', async () => {
  await renderScreen('Home');
  press('Shows');
  await screen.findByText('Paper Comet');
  press('Back');
  await screen.findByRole('button', { name: 'Shows' });
});

test('a link closes the sheet that would lie over its screen', async () => {
  const onUrl = jest.spyOn(links, 'onUrl');
  await renderScreen('SHOW_SearchResults', { productType: 'SHOW' });
  await screen.findByText('Paper Comet');
  press('Filter and sort');
  await screen.findByText('Filter Results');
  await act(async () => onUrl.mock.lastCall?.[0]('ardenza://cart'));
  await waitFor(() => expect(screen.queryByText('Filter Results')).toBeNull());
  expect(front()).toBe('Cart');
});

test.each([
  ['a show', 'ardenza-shows/101/Paper%20Comet/dates', [5, 9], [5, 35]],
  ['a show that it calls a hotel', 'ardenza-hotels/102/x/dates', [5, 9], [5, 35]],
  ['a hotel', 'ardenza-hotels/201/Quiet%20Fox/dates', [5, 9], [5, 9]],
  ['a hotel for days that are over', 'ardenza-hotels/201/Quiet%20Fox/dates', [-3, 2], [0, 2]],
  ['tours', 'searchresults/tours', [5, 9], [5, 19]],
])('a link to %s opens with the dates that it names, if they are still to come', async (_, path, named, searched) => {
  const inDays = (days: number) => addDays(getPacificOrbelDate(), days);
  const onUrl = jest.spyOn(links, 'onUrl');
  const { dispatch } = await renderScreen('Home');
  dispatch(setFilterSingleDaySearchResults({ selectedDate: inDays(1) }));
  const dates = named.map((days) => inDays(days).toUrl()).join(path.startsWith('search') ? '/-/' : '/');
  await act(async () => onUrl.mock.lastCall?.[0](`ardenza://${path}/${dates}`));
  const [start, end] = searched.map((days) => inDays(days).toApi());
  const request = new RegExp(`"StartDate":"${start}T[^"]*","EndDate":"${end}T`);
  await waitFor(() => expect(JSON.stringify(sandbox.controls.requests('requestSearch'))).toMatch(request));
});

test('who changes the date comes back to the page that a link has opened, and leaves the checkout', async () => {
  const onUrl = jest.spyOn(links, 'onUrl');
  await renderScreen('Home');
  await act(async () => onUrl.mock.lastCall?.[0]('ardenza://ardenza-shows/101/Paper%20Comet/dates/20270306/20270310'));
  act(() => NavigationService.navigate('Billing'));
  act(() => NavigationService.navigate('SHOW_Details', { productId: 101, productType: 'SHOW' }));
  await screen.findByRole('button', { name: 'Choose dates' });
  press('Back');
  await waitFor(() => expect(front()).toBe('Home'));
});
