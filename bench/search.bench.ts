import { getSearchResults } from '@/api/dromethApi';
import { budget } from './budget';
import { PRODUCTS, search, serveResponse } from './searchResponse';

const text = serveResponse();

budget(`a search response of ${PRODUCTS} products, from its text to the result`, {
  of: 'reading its JSON',
  atMost: 3,
  yardstick: () => JSON.parse(text),
  run: async () => {
    const { orderItems } = await getSearchResults(search);
    if (orderItems?.length !== PRODUCTS) throw new Error(`${orderItems?.length} rows`);
  },
});
