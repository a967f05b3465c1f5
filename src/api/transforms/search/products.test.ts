import type { Product } from '../../types/products';
import { getCategoryMap } from './categories';
import { flattenAndMapProductInfo, transformHours } from './products';

test.each([
  ['from morning to night', { Hours: [{ '@OpenTime': '09:00', '@CloseTime': '23:30' }] }, '9:00 AM to 11:30 PM'],
  ['always, though also marked as closed', { '@Open24Hours': true, '@Closed': true }, 'Open 24 hours'],
  ['never', { '@Closed': true }, 'Closed'],
  ['unreadable', { Hours: [{ '@OpenTime': '9:00', '@CloseTime': '23:30' }] }, undefined],
])('opening hours: %s', (_, day, hours) => {
  const [type] = transformHours({ DefaultHours: { HoursType: [{ OperatingHours: [day] }] } });
  expect(type?.operatingHours).toEqual([{ dayOfWeek: undefined, hours }]);
});

test('a product is named by its details and by its categories, the most important first', () => {
  const details = { 'Age Restriction': '', 'Tour length': '90', Location: 'Old Town', 'tour length': '5' };
  const product: Product = {
    '@FromPrice': 12.5,
    Content: {
      Details: { Detail: Object.entries(details).map(([Name, Value]) => ({ Name, Value })) },
      Images: { Image: [{ Tags: { Tag: ['Search'] } }] },
      Categories: { Category: [1, 2, 3, 4].map((id) => ({ '@Id': id, '@GroupId': id === 3 ? 'gone' : 10 })) },
    },
  };
  const categoryMap = getCategoryMap({
    Categories: {
      Category: [
        { '@Id': 1, '@Name': 'Bus', '@Rank': '10' },
        { '@Id': 2, '@Name': 'Boat', '@Rank': '9' },
        { '@Id': 3, '@Name': 'Balloon', '@Rank': '1' },
      ],
    },
    CategoryGroups: { CategoryGroup: [{ '@Id': 10, '@Code': 'RIDE' }] },
  });
  expect(flattenAndMapProductInfo({ productInfo: product, categoryMap })).toMatchObject({
    ProductPrice: 13,
    ProductBasePrice: null,
    AgeRestriction: 'none',
    TourLength: '1.5 hours',
    Location: 'Old Town',
    City: '',
    ProductCategories: ['Boat', 'Bus'],
    ProductCategoryIds: [2, 1],
    ProductCategoriesByGroupCode: { RIDE: ['Boat', 'Bus'] },
    Content: { Images: { Image: [{ Tags: { Tag: ['SEARCH'] } }] } },
  });
});
