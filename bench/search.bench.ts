import { getSearchResults } from '@/retail-travel/apis/dromethApi';
import { budget } from './budget';
import { answerText, PRODUCTS, search } from './searchAnswer';

const text = answerText();

// The answer is at hand, so that nothing but the client's own work is measured.
globalThis.fetch = async () => Object.assign(new Response(), { text: async () => text });

budget(`a search answer of ${PRODUCTS} products, from its text to the result`, {
  of: 'reading its JSON',
  atMost: 3,
  yardstick: () => JSON.parse(text),
  run: async () => {
    const { orderItems } = await getSearchResults(search);
    if (orderItems?.length !== PRODUCTS) throw new Error(`${orderItems?.length} rows`);
  },
});
