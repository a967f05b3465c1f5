import type { Id } from '@/api/types/values';
import { updateFormFieldValue } from '@/core/forms/forms.actions';
import { getCatalogData } from '@/shop/product/productDetails.actions';
import { openShop } from '@/testing/openShop';
import { restaurantTableSearchForm } from '../pages/forms.selectors';
import { toggleRestaurantTableSearch } from '../pages/simpleToggle.selectors';
import { findATable } from './productDetails.flows';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const restaurant = (productId: Id) =>
  getCatalogData({ productId, requiresAltTransform: true, includeCategoryInfo: true, includeCategoryGroupInfo: true });

test.each<[string, string, number]>([
  ['puts the table for the chosen time and party into the cart', '7:30 PM', 1],
  ['changes nothing when there is none', '8:00 PM', 0],
])('the search for a table %s', async (_, time, tables) => {
  const { dispatch, read } = await openShop();
  await dispatch(restaurant(601));
  const criteria = { date: '3/6/2027', time, partySize: '2' };
  for (const [field, value] of Object.entries(criteria)) {
    dispatch(updateFormFieldValue(restaurantTableSearchForm, field, value));
  }
  const updateCart = jest.fn(async () => undefined);
  await dispatch(findATable({ updateCart, navigate: jest.fn() }));
  expect(updateCart.mock.calls).toHaveLength(tables);
  expect(read(toggleRestaurantTableSearch)).toBeFalsy();
});
