import { getAirportCodeSuggestions } from './airports';
import { updateItemQuantity } from './itemQuantity';
import { manageEmailSubscription } from './newsletter';
import { getRateCalendar } from './rateCalendar';
import { getRecentProducts } from './recentProducts';
import { getAncillaryData } from './referenceData';
import { getReviewStatistics } from './reviewStatistics';
import { getPromotionViews, userActions } from './siteMetrics';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

test('ids cannot lead a request elsewhere', async () => {
  await userActions('s/1', '../u?', { page_type: 'home' });
  await getReviewStatistics({ productId: ['101', '../x?', 102] });
  expect(controls.requests().map(({ path }) => path.split('/').slice(-2))).toEqual([
    ['..%2Fu%3F', 's%2F1'],
    ['stats', '101,..%2Fx%3F,102'],
  ]);
});

test('review figures are kept for the next time, but no failure is', async () => {
  controls.addFault({ call: 'stats', status: 500 });
  const request = () => getReviewStatistics({ productId: 101 });
  await expect(request()).rejects.toMatchObject({ httpResponseCode: 500 });
  expect(await request()).toMatchObject({
    TotalResults: 1,
    Products: { 101: { AverageOverallRating: expect.stringMatching(/^\d\.\d$/), TotalReviewCount: 1876 } },
  });
  await request();
  expect(controls.requests('stats')).toHaveLength(2);
  expect(await getReviewStatistics({ productId: [] })).toEqual({});
});

test('products that were looked at come flat', async () => {
  const { productsData } = await getRecentProducts({ products: [{ productId: 301 }, { productId: 101 }] });
  expect(productsData?.map(({ productType, productName }) => [productType, productName]).sort()).toEqual([
    ['SHOW', 'Paper Comet'],
    ['TOUR', 'River Gorge by Air'],
  ]);
  await expect(getRecentProducts({})).rejects.toThrow('Invalid product data.');
  expect(await getRecentProducts({ products: [] })).toEqual({ products: null });
});

test('a hotel has a rate for every night that is left of the month', async () => {
  const stay = { startDateTime: '2027-03-05T00:00:00', endDateTime: '2027-03-06T00:00:00' };
  const month = { startMonth: 'MARCH', startYear: 2027 };
  const { RateCalendarResponse } = await getRateCalendar({ productId: 201, skuId: [], ...stay, ...month });
  const nights = RateCalendarResponse?.RateCalendar?.[0]?.MonthlyRates?.MonthlyRate;
  expect(nights).toHaveLength(27);
  expect(nights?.[0]).toEqual({ '@date': '2027-03-05T00:00:00', '@roundedRate': expect.any(Number) });
  await expect(getRateCalendar({ productId: 201 })).rejects.toThrow('Missing start and end date');
});

test('quantities come in the order of the request, also when the first takes longer', async () => {
  controls.addFault({ call: 'updateItemQuantity', delayMs: 50 });
  const ItemId = '1021.202703052000.1.3f9a';
  const quantities = [2, 16, 3].map((Quantity) => ({ ItemId, Quantity }));
  const responses = await updateItemQuantity({ items: quantities });
  expect(responses.map(({ UpdateItemQuantityResponse: response }) => response?.OrderItem?.['@ItemId'])).toEqual([
    '1021.202703052000.2.3f9a',
    undefined,
    '1021.202703052000.3.3f9a',
  ]);
});

test('two equal requests for airports at once are sent as one', async () => {
  const request = () => getAirportCodeSuggestions({ query: 'denv' });
  const [first, second] = await Promise.all([request(), request()]);
  expect(first).toEqual([expect.objectContaining({ code: 'DEN' })]);
  expect(second).toBe(first);
  expect(controls.requests()).toHaveLength(1);
  controls.addFault({ call: 'airportAutoComplete', raw: '' });
  expect(await getAirportCodeSuggestions({ query: 'x' })).toEqual([]);
});

test('reference data, views of promotions and the newsletter', async () => {
  expect(await getAncillaryData({ dataName: 'Airlines' })).toContainEqual(
    expect.objectContaining({ '@Name': 'Quillwing' }),
  );
  expect(await getPromotionViews({ promoIds: ['7', 8] })).toEqual({
    promotions: { 7: expect.any(Number), 8: expect.any(Number) },
  });
  await manageEmailSubscription('ann@example.com');
  expect(controls.requests('requestEmailSubscription')[0]?.body).toEqual({
    EmailSubscriptionRequest: { EmailSubscription: { EmailAddress: 'ann@example.com', Action: 'subscribe' } },
  });
});
