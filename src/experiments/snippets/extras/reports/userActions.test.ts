import type { SearchResultItem } from '@/shop/search/requestSearchResults/search.types';
import { instrumentationPlugin } from '../web/instrumentation';
import { getDataLayer } from './dataLayer';
import { createProductData } from './productData';
import { handleProductDetailsPageview, initProductImpressionsTracking } from './userActionTracking';

const { controls } = sandbox;

const reported = async () => {
  await controls.arrival('user_actions');
  return controls.requests('user_actions').map(({ body }) => body);
};

test('the page of a product is reported with its ids', async () => {
  handleProductDetailsPageview({ productId: 42, pageType: 'pdp' });
  expect(await reported()).toEqual([{ page_type: 'pdp', host: expect.any(String), product_id: ['42'] }]);
});

test('search results that come into view are reported together, with the promotions that there are', async () => {
  initProductImpressionsTracking();
  Object.assign(getDataLayer(), { page_type: 'product-search' });
  const see = (product: SearchResultItem, listPosition: number) =>
    instrumentationPlugin.eventHandlers.enterViewport({
      i13nModel: {
        category: 'c',
        type: 't',
        impressionType: 'searchResult',
        listPosition,
        productData: createProductData({ product }),
      },
    });
  see({ ProductId: 1, ProductTypeCode: 'SHOW', PromotionId: 7 }, 1);
  see({ ProductId: 2, ProductTypeCode: 'SHOW' }, 2);
  see({ ProductId: 3, ProductTypeCode: 'SHOW', PromotionId: 9 }, 3);
  expect(await reported()).toMatchObject([
    { page_type: 'product-search', product_type: 'SHOW', product_id: ['1', '2', '3'], promo_id: ['7', '9'] },
  ]);
});
