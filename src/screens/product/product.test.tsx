import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { addDays, getPacificOrbelDate } from '@/core/dates';
import { NavigationService } from '@/navigation/NavigationService';
import { takeLinkedSearch } from '@/shop/search/linkedSearch.actions';
import { setDefaultDates } from '@/shop/search/searchWidget/searchDates.actions';
import { openShop } from '@/testing/openShop';
import { renderScreen } from '@/testing/renderScreen';

const { controls } = sandbox;

const timeAt = (price: string) => new RegExp(`^[\\d:]+ [AP]M, .*, \\${price}$`);
const findTimes = (price: string) => screen.findAllByLabelText(timeAt(price));
const open = (productId: number, productType: string) =>
  act(async () => NavigationService.navigate(`${productType}_Details`, { productId, productType }));
const back = () => fireEvent.press(screen.getByRole('button', { name: 'Back' }));

test('a press on a time leads to its tickets', async () => {
  await renderScreen('SHOW_Details', { productId: '101', productType: 'SHOW' });
  const [time] = await findTimes('$56');
  if (time) fireEvent.press(time);
  const { routeName, params } = NavigationService.getCurrentRoute() ?? {};
  expect([routeName, params]).toEqual([
    'SHOW_SkuSelection',
    {
      productId: 101,
      productType: 'SHOW',
      productName: 'Paper Comet',
      skuId: expect.any(Number),
      dateTime: expect.stringMatching(/^\d{8}-\d{4}$/),
    },
  ]);
});

test('a page loads its own product again when another one was opened meanwhile', async () => {
  await renderScreen('SHOW_Details', { productId: 101, productType: 'SHOW' });
  await findTimes('$56');
  await open(301, 'TOUR');
  await screen.findByText(/River Gorge by Air/);
  back();
  await findTimes('$56');
});

test.each([
  ['HOTEL', '101', 'SHOW'],
  ['SHOW', '201', 'HOTEL'],
  ['RESTAURANT', '101', 'SHOW'],
  ['SHOW', '602', 'RESTAURANT'],
] as const)('a link to a %s with the number %s leads to the page of the %s', async (productType, productId, own) => {
  await renderScreen('Home');
  await act(async () => NavigationService.navigate(`${productType}_Details`, { productId, productType }));
  await waitFor(() => expect(NavigationService.getCurrentRoute()?.routeName).toBe(`${own}_Details`));
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ productId, productType: own });
  back();
  expect(NavigationService.getCurrentRoute()?.routeName).toBe('Home');
});

test('a show has times, also when a restaurant was open before', async () => {
  await renderScreen('RESTAURANT_Details', { productId: 602, productType: 'RESTAURANT' });
  await screen.findByText(/NO AVAILABILITY/);
  expect(controls.requests('requestSearch')).toHaveLength(0);
  await open(103, 'SHOW');
  await findTimes('$25');
});

test('a page that cannot be loaded closes, and only that one', async () => {
  await renderScreen('Home');
  await open(101, 'SHOW');
  await findTimes('$56');
  const respond = controls.holdBack({ call: 'requestSearch', status: 500 });
  await open(102, 'SHOW');
  fireEvent.press(screen.getByRole('button', { name: 'Choose dates' }));
  await screen.findByRole('button', { name: 'Search' });
  respond();
  await screen.findByText('Error loading product, please try again!');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Search' })).toBeNull());
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ productId: 101 });
  await findTimes('$56');
});

test('a page that gets another product closes', async () => {
  await renderScreen('Home');
  const Products = { Product: [{ '@Id': 102 }] };
  controls.addFault({ call: 'requestSearch', merge: { SearchResponse: { Results: { RefInfo: { Products } } } } });
  await open(105, 'SHOW');
  await screen.findByText('Error loading product, please try again!');
  await waitFor(() => expect(NavigationService.getCurrentRoute()?.routeName).toBe('Home'));
});

test('nobody has to wait for a page that loads slowly', async () => {
  await renderScreen('Home');
  const respond = controls.holdBack({ call: 'requestSearch' });
  await open(107, 'SHOW');
  back();
  expect(NavigationService.getCurrentRoute()?.routeName).toBe('Home');
  respond();
});

test('an open page shows the times for the dates that a link or the cart names', async () => {
  const { dispatch } = await renderScreen('SHOW_Details', { productId: 101, productType: 'SHOW' });
  await findTimes('$56');
  const day = addDays(getPacificOrbelDate(), 9);
  const dates = { startDate: day.toUrl(), endDate: day.toUrl() };
  await act(async () => dispatch(takeLinkedSearch({ productType: 'SHOW', ...dates })));
  await waitFor(() => expect(screen.getAllByText(/^\d{1,2}$/)[0]).toHaveTextContent(String(day.getDate())));
});

test('dates that are reset on a page that a link opened begin with the day that its title names', async () => {
  const shop = await openShop();
  const day = addDays(getPacificOrbelDate(), 1);
  shop.dispatch(takeLinkedSearch({ productType: 'SHOW', startDate: day.toUrl(), endDate: day.toUrl() }));
  await renderScreen('SHOW_Details', { productId: 101, productType: 'SHOW' }, shop);
  await findTimes('$56');
  const firstDay = () => screen.getAllByText(/^\d{1,2}$/)[0];
  expect(firstDay()).toHaveTextContent(String(day.getDate()));
  fireEvent.press(screen.getByRole('button', { name: 'Choose dates' }));
  fireEvent.press(await screen.findByRole('button', { name: 'Reset the dates' }));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await findTimes('$56');
  await waitFor(() => expect(firstDay()).toHaveTextContent(String(getPacificOrbelDate().getDate())));
});

test('a page that was left open overnight has no times of yesterday, and does not name it', async () => {
  const { AppState } = jest.requireActual<typeof import('react-native')>('react-native');
  const listeners = jest.spyOn(AppState, 'addEventListener');
  const { dispatch } = await renderScreen('SHOW_Details', { productId: 101, productType: 'SHOW' });
  await act(async () => dispatch(setDefaultDates()));
  await findTimes('$56');
  const firstDay = () => screen.getAllByText(/^\d{1,2}$/)[0]?.props.children;
  const title = () => screen.getByText(/^\w+ \d+ to \w+ \d+$/, { includeHiddenElements: true }).props.children;
  const before = [firstDay(), title()];
  const now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now + 24 * 60 * 60 * 1000);
  await act(async () => listeners.mock.calls.forEach(([, listener]) => listener('active')));
  await findTimes('$56');
  expect(firstDay()).not.toBe(before[0]);
  expect(title()).not.toBe(before[1]);
});
