import { getSearchResults } from '@/api/dromethApi';
import { rootReducer } from '@/app/native.rootReducer';
import { createRootReducer } from '@/app/root.reducer';
import { type Action, phases } from '@/core/actionKit';
import type { SortId } from '@/core/config/sortNames';
import type { AppState } from '@/core/store/state';
import {
  setFilterSearchResults,
  setSearchParams,
} from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import { CONSTANTS } from '@/shop/search/requestSearchResults/requestSearchResults.constants';
import { getProductsWithAvailability } from '@/shop/search/requestSearchResults/searchDay.selectors';
import { fastest, report } from './budget';
import { PRODUCTS, search, serveResponse } from './searchResponse';

const rounds = 60;
const text = serveResponse();

const reduce = createRootReducer({}, rootReducer);
const request = { type: CONSTANTS.GET_SEARCH_RESULTS, meta: search };

const timed = <Result>(times: number[], work: () => Result): Result => {
  const begun = performance.now();
  const result = work();
  times.push(performance.now() - begun);
  return result;
};

/** Reduces an action and reads the list of the chosen day, as the result screen does. */
const listAfter = (
  state: AppState,
  action: Action,
  isRight = (length: number): boolean => length === PRODUCTS,
): AppState => {
  const next = reduce(state, action);
  const { products } = getProductsWithAvailability(next);
  if (!isRight(products?.length ?? 0)) throw new Error(`${products?.length} products are too many or too few`);
  return next;
};

const isAboutHalf = (length: number) => length > PRODUCTS / 4 && length < (PRODUCTS * 3) / 4;

const sorts: SortId[] = ['price', 'customer-rating', 'name', 'genre'];

const main = async () => {
  const reading: number[] = [];
  const response: number[] = [];
  const sort: number[] = [];
  const filter: number[] = [];
  let state = reduce(undefined, { type: 'NONE' });
  for (let round = 0; round < rounds; round++) {
    timed(reading, () => JSON.parse(text));
    // Every response has rows of its own, so nothing that was worked out for an earlier one serves again.
    const found = { ...(await getSearchResults(search)), query: { ...search, merchListName: undefined } };
    const started = reduce(state, phases.start(request));
    state = timed(response, () => listAfter(started, phases.next(request, found)));
    const sortId = sorts[round % sorts.length];
    state = timed(sort, () => listAfter(state, setSearchParams({ sortId })));
    const filters = [{ category: 'SHOWPRICES', id: '0to55', checked: true }];
    timed(filter, () => listAfter(state, setFilterSearchResults({ filters }), isAboutHalf));
  }

  const of = 'reading its JSON';
  const ratio = (times: readonly number[]) => fastest(times) / fastest(reading);
  report(`a new response of ${PRODUCTS} products, from the store to the list of the day`, ratio(response), {
    of,
    atMost: 2,
  });
  report('another sort of that list', ratio(sort), { of, atMost: 0.3 });
  report('another filter of that list', ratio(filter), { of, atMost: 0.3 });
};

main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
