import { OrbelDate } from '@/core/dates';
import type { OrderItem } from '../types/orderItems';
import {
  buildDateArray,
  findFromPricingForProduct,
  findImageBySize,
  findPrimaryImage,
  flattenProductAggregatedInfo,
  getAveragePrice,
  getInsiderPricingEligible,
} from './product.helpers';

test.each([
  ['a show rounds down', { '@ProductTypeCode': 'SHOW', Price: 99.5 }, {}, 99],
  ['a hotel rounds to the nearest', { '@ProductTypeCode': 'HOTEL', Price: 199.5 }, {}, 200],
  ['the type can be given', { Price: 199.5 }, { productType: 'HOTEL' }, 200],
  [
    'two nights less the extra person',
    { '@ProductTypeCode': 'HOTEL', Price: 260 },
    { qty: 2, avgExtraPersonCharge: 30 },
    100,
  ],
  ['no quantity leaves the price whole', { '@ProductTypeCode': 'SHOW', Price: 90 }, { qty: 0 }, 90],
  ['rounding can be left out', { Price: 99 }, { qty: 2, roundingFn: (price: number) => price }, 49.5],
] as const)('average price: %s', (_, item, options, expected) => {
  expect(getAveragePrice(item, options)).toBe(expected);
});

const row = (productId: number, Price?: number, Quantity = 1): OrderItem => ({
  '@ProductId': productId,
  Price,
  Availability: [{ Quantity }],
});

test.each([
  ['the lowest price, by the last quantity', [row(1, 40.4), row(1, 50, 2), row(2, 10)], 40, 20.2],
  ['a row without a price hides nothing', [row(1, 50), row(1), row(1, 45)], 45, 45],
  ['a quantity of none leaves the price whole', [row(1, 50, 0)], 50, 50],
  ['nothing without a price', [row(1), row(2, 10)], null, null],
])('from-price: %s', (_, orderItems, ProductPrice, ProductPriceFull) => {
  expect(findFromPricingForProduct({ orderItems, productId: 1 })).toEqual({
    ProductPrice,
    ProductPriceFull,
    ProductBasePrice: null,
    ProductBasePriceFull: null,
  });
});

test('reads conditions and promotion of an order item, also of a bare one', () => {
  const bare = {
    IsCancelable: false,
    IsFreeCancelable: false,
    IsPartnerNetwork: false,
    IsBestRate: false,
    IsDropWatch: false,
    hasPromotions: false,
  };
  expect(flattenProductAggregatedInfo({ orderItem: {} })).toEqual(bare);

  const orderItem: OrderItem = {
    Cancellation: { '@IsCancelable': true },
    RateCharacteristics: { Characteristic: [{ '@Code': 'OTHER' }, { '@Code': 'BEST_RATE' }] },
    CrossOutPricing: { Price: 80, Description: 'Was' },
    Promotions: { Promotion: [{ '@Id': 7, Name: 'Insider Pricing', Display: { Weight: 3 } }, { '@Id': 8 }] },
  };
  const flat = flattenProductAggregatedInfo({ orderItem });
  expect(flat).toEqual({
    ...bare,
    IsCancelable: true,
    IsBestRate: true,
    hasPromotions: true,
    CrossOutPrice: 80,
    CrossOutDescription: 'Was',
    PromotionId: 7,
    PromotionName: 'Insider Pricing',
    PromotionWeight: 3,
  });
  expect([getInsiderPricingEligible(flat), getInsiderPricingEligible({}, 'Sale')]).toEqual([true, false]);
});

test('finds pictures by tag or size, with a stand-in when there is none', () => {
  const image = (Path: string, tag: string, isPrimary = false) => ({
    Path,
    Title: Path,
    '@Size': 'MEDIUM',
    '@Width': 250,
    '@IsPrimary': isPrimary,
    Tags: { Tag: [tag] },
  });
  const images = [image('a', 'GLOBAL'), image('b', 'SEARCH', true), { Path: 'c' }];
  expect(findPrimaryImage(images, ['SEARCH', 'PDP'])).toEqual([images[1]]);
  expect(findPrimaryImage(images, 'SLIDER')).toEqual([images[0]]);
  expect(findPrimaryImage(undefined, 'SLIDER')).toEqual([]);

  const bySize = findImageBySize(images);
  expect(bySize({ size: 'MEDIUM', width: 250 })).toEqual({ path: 'b', alt: 'b' });
  expect(bySize({ size: 'MEDIUM', width: 250 })).toBe(bySize({ size: 'MEDIUM', width: 250 }));
  expect(bySize({ size: 'LARGE', width: 250 })).toEqual({ path: '', alt: '' });
});

test('groups neighbouring events by day', () => {
  const events = ['2027-03-05T19:30:00', '2027-03-05T22:00:00', '2027-03-06T19:30:00', '2027-03-05T10:00:00'].map(
    (start) => ({ orbelStartDate: new OrbelDate(start) }),
  );
  expect(buildDateArray(events).map((day) => day.length)).toEqual([2, 1, 1]);
});
