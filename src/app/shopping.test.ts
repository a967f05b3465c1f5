import type { ProductType } from '@/core/config/productTypes';
import { addDays, getPacificOrbelDate } from '@/core/dates';
import { pageLocation } from '@/core/environment/pageLocation';
import { overwriteFormValues } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import type { AppState } from '@/core/store/state';
import { storeHolder } from '@/core/store/storeHolder';
import { MILLIS_IN } from '@/core/util/time';
import { navigateAfterStateSaved } from '@/core/webPage/externalNav.actions';
import * as page from '@/experiments/snippets/indices/productDetails.selector';
import * as results from '@/experiments/snippets/indices/requestSearchResults.selectors';
import { secureStorage } from '@/platform/secureStorage';
import { loginWithCreds } from '@/shop/account/myAccount.actions';
import { getOrdersNative, getUserProfileNative } from '@/shop/account/myAccount.nativeActions';
import { storePasswordInKeychain } from '@/shop/account/myAccount.secureStorage';
import * as account from '@/shop/account/myAccount.selectors';
import { loadCart } from '@/shop/cart/cart.load';
import { getProductCatalogData } from '@/shop/catalog/catalogData/catalogData.actions';
import * as catalogue from '@/shop/catalog/catalogData/catalogData.selectors';
import { toggleFavoritedProduct } from '@/shop/catalog/favoritedProducts/favoritedProducts.actions';
import { getFavoritedProducts } from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import { getReviewsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import { getReviews } from '@/shop/catalog/productReviews/reviews.actions';
import { bookCart } from '@/shop/checkout/cart.booking';
import { getCatalogData, getProductDetails } from '@/shop/product/productDetails.actions';
import {
  getSearchResultsList,
  setFilterSearchResults,
  setSearchParams,
} from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { card, namesFor } from '@/testing/openCheckout';
import { createAppStore } from './store';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const { controls } = sandbox;

/** For the app and the sandbox alike. */
let now = Date.parse('2027-03-05T18:00:00Z');

beforeEach(() => {
  // By then nothing counts any more that the app has kept.
  now += 5 * MILLIS_IN.w;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  controls.reset();
  controls.change(['products', 602, 'reviews'], { count: 30, average: 4.2 });

  const secrets = new Map<string, string>();
  jest.spyOn(secureStorage, 'get').mockImplementation(async (key) => secrets.get(key));
  jest.spyOn(secureStorage, 'set').mockImplementation(async (key, value) => void secrets.set(key, value ?? ''));
});

afterAll(() => endApp());

/** Starts the app with what the device has kept of an earlier run. */
const startApp = async () => {
  createAppStore();
  const { store } = storeHolder;
  if (!store) throw new Error('The app has no store');
  await new Promise<void>((resolve) => store.subscribe(resolve));
  const read = <Value>(selector: (state: AppState) => Value) => selector(store.getState());
  return { dispatch: store.dispatch, read };
};

/** The app leaves for another page as soon as all is saved. */
const endApp = async () => {
  storeHolder.store?.dispatch(navigateAfterStateSaved('/elsewhere'));
  while (pageLocation.href !== '/elsewhere') await new Promise((resolve) => setTimeout(resolve, 10));
  pageLocation.href = '/';
};

/** What a shopper looks for, with the call of the service that brings it. */
interface Request {
  call: string;
  send: () => Promise<unknown>;
  /** What was looked for a moment before. */
  sendBefore?: () => Promise<unknown>;
  /** Whether the screen can say that it did not work. */
  hasFailed: () => boolean;
}

const visits: {
  productType: ProductType;
  filters: [category: string, id: string | number][];
  /** The best rated first, but for those that are sold out on the first day. */
  found: string[];
}[] = [
  {
    productType: 'SHOW',
    filters: [
      ['SHOWCATEGORIES', 259],
      ['SHOWPRICES', '0to55'],
    ],
    found: ['The Late Complaint', 'Second Helping'],
  },
  {
    productType: 'HOTEL',
    filters: [
      ['AMENITIES', 1312],
      ['HOTELPRICES', '100anddown'],
    ],
    found: ['Full House Inn', 'Amber Court'],
  },
  {
    productType: 'RESTAURANT',
    filters: [
      ['Cuisine', 1420],
      ['Cuisine', 1421],
      ['RESTAURANTPRICES', '25to35'],
    ],
    found: ['Omakase Twelve', 'Altura Rooftop'],
  },
];

/** The fault is for the first request, so that one has to arrive before the second leaves. */
const sendAfterLate = async ({ call, send, sendBefore = send }: Request, fault: object) => {
  controls.addFault({ call, delayMs: 60, ...fault });
  const arrival = controls.arrival(call, controls.requests(call).length + 1);
  const late = sendBefore();
  await Promise.race([arrival, late]);
  await Promise.all([late, send()]);
};

test.each<[string, (request: Request) => Promise<unknown>]>([
  [
    'refused at first',
    async ({ call, send, hasFailed }) => {
      controls.addFault({ call, status: 503 });
      await send();
      expect([call, hasFailed()]).toEqual([call, true]);
      await send();
    },
  ],
  ['coming after a slower one', (request) => sendAfterLate(request, {})],
  ['coming after a slower one that fails', (request) => sendAfterLate(request, { status: 503 })],
])('a shopper finds what there is, and finds it again the next day, with every request %s', async (_, fulfil) => {
  const { dispatch, read } = await startApp();
  const today = getPacificOrbelDate();
  const days = { startDate: today.toApi(), endDate: addDays(today, 7).toApi(), includeUnavailable: true };

  for (const { productType, filters, found } of visits) {
    const search = (type: ProductType) => dispatch(getSearchResultsList({ productType: type, ...days }));
    await fulfil({
      call: 'requestSearch',
      send: () => search(productType),
      sendBefore: () => search('TOUR'),
      hasFailed: () => read(results.getSearchResults).fetchError === 'error',
    });
    dispatch(setFilterSearchResults({ filters: filters.map(([category, id]) => ({ category, id, checked: true })) }));
    dispatch(setSearchParams({ sortId: 'customer-rating' }));
    const { products: [first, second] = [] } = read(results.getProductsWithAvailability);
    expect([first?.ProductName, second?.ProductName, read(results.getFetchError)]).toEqual([...found, false]);

    const isInCatalogue = productType === 'RESTAURANT';
    const open = (productId = first?.ProductId) =>
      dispatch(
        isInCatalogue
          ? getCatalogData({ productId, requiresAltTransform: true })
          : getProductDetails({ productId, ...days }, productType),
      );
    await fulfil({
      call: isInCatalogue ? 'requestCatalog' : 'requestSearch',
      send: () => open(),
      sendBefore: () => open(second?.ProductId),
      hasFailed: () => read(page.getFetchError) === 'error',
    });
    expect([read(page.getProductInfo).ProductName, read(page.getFetchError)]).toEqual([found[0], false]);

    const productId = read(page.getProductId);
    const reviews = () => read((state) => getReviewsByProductId(state, { productId })).Reviews;
    await fulfil({
      call: 'reviews.json',
      send: () => dispatch(getReviews({ productId })),
      sendBefore: () => dispatch(getReviews({ productId: second?.ProductId })),
      hasFailed: () => reviews() === undefined,
    });
    expect(reviews()?.length).toBeGreaterThan(5);
    dispatch(toggleFavoritedProduct({ productId }));
  }

  const password = 'sandbox-pass-1';
  await dispatch(loginWithCreds('ann@example.com', 'wrong'));
  expect([read(account.accountStatus), read(account.isLoggedInSelector)]).toEqual(['error', false]);
  await dispatch(loginWithCreds('ann@example.com', password));
  await storePasswordInKeychain(password);
  await dispatch(getUserProfileNative());
  await endApp();

  // The access token has run out.
  now += 25 * MILLIS_IN.h;
  const nextDay = await startApp();
  const favourites = nextDay.read(getFavoritedProducts);
  await fulfil({
    call: 'requestCatalog',
    send: () => nextDay.dispatch(getProductCatalogData({ productId: [...favourites] })),
    hasFailed: () => nextDay.read(catalogue.getFetchError) === 'error',
  });
  const names = favourites.map((productId) => nextDay.read((state) => catalogue.productNameById(state, { productId })));
  expect(names).toEqual(visits.map(({ found }) => found[0]).reverse());

  await nextDay.dispatch(getUserProfileNative());
  await fulfil({
    call: 'GetOrdersRequest',
    send: () => nextDay.dispatch(getOrdersNative()),
    hasFailed: () => nextDay.read(account.ordersState).status === 'error',
  });
  expect(nextDay.read(account.getFilteredOrders)).toContainEqual(expect.objectContaining({ '@Id': 'S00001' }));
  expect(nextDay.read(account.areOrdersReady)).toBe(true);
});

test('an app that ends while an order is being placed knows of it at the next start', async () => {
  const { dispatch } = await startApp();
  const { cartId } = controls.fillCart({ items: [{ sku: 4011, qty: 1, start: '2027-12-06T00:00:00' }] });
  await dispatch(loadCart(cartId));
  dispatch(overwriteFormValues(billingForm, { ...card, ccPostalCode: '93509', ccCountry: 'US' }));
  dispatch(
    overwriteFormValues(guestInfoForm, namesFor(storeHolder.store?.getState().cart.OrderItems?.OrderItem ?? [])),
  );
  controls.addFault({ call: 'requestBooking', delayMs: 500 });
  const booked = dispatch(bookCart());
  await controls.arrival('requestBooking');
  const { read } = await startApp();
  expect(read(({ cart }) => cart.unconfirmedBooking?.cartId)).toBe(cartId);
  await booked;
});
