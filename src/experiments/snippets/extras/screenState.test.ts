import type { Action, Dispatch, Reducer, StoreApi } from '@/core/actionKit';
import { setIndicatorDisplayUntilTime } from './indicator.actions';
import { indicatorReducer } from './indicator.reducer';
import { togglePreview } from './preview.actions';
import { previewReducer } from './preview.reducer';
import { nextClickHandler, prevClickHandler, selectPhoto } from './slideshow.actions';
import { slideshowReducer } from './slideshow.reducer';
import { selectTab } from './tabs.actions';
import { tabsReducer } from './tabs.reducer';

const after = <State>(reducer: Reducer<State>, actions: Action[]) =>
  actions.reduce<State | undefined>(reducer, undefined);

test('a preview is switched on, and off again', () => {
  expect(after(previewReducer, [togglePreview('menu')])).toEqual({ components: { menu: true } });
  expect(after(previewReducer, [togglePreview('menu'), togglePreview('menu')])).toEqual({
    components: { menu: false },
  });
});

test('tabs remember which of them have been seen', () => {
  expect(after(tabsReducer, [selectTab('info'), selectTab('reviews')])).toEqual({
    selected: 'reviews',
    haveBeenSelected: { info: true, reviews: true },
  });
});

test.each([
  ['back from the first slide', 0, prevClickHandler(4), 4],
  ['on from the last one', 4, nextClickHandler(4), 0],
  ['on from the middle', 2, nextClickHandler(4), 3],
  ['back from the middle', 2, prevClickHandler(4), 1],
])('the slideshow goes %s', (_, from, move, to) => {
  expect(after(slideshowReducer, [selectPhoto(from), move])?.currentIndex).toBe(to);
});

describe('an indicator', () => {
  let state: ReturnType<typeof indicatorReducer>;
  const dispatch = ((action: Action | ((api: StoreApi) => Action)) => {
    state = indicatorReducer(state, typeof action === 'function' ? action({ dispatch } as StoreApi) : action);
  }) as Dispatch;

  beforeEach(() => {
    jest.useFakeTimers({ now: 1000 });
    state = {};
  });
  afterEach(() => jest.useRealTimers());

  test('is shown until the time that was set last', () => {
    dispatch(setIndicatorDisplayUntilTime({ key: 'seats', timestamp: 11_000 }));
    dispatch(setIndicatorDisplayUntilTime({ key: 'seats', timestamp: 21_000 }));
    jest.advanceTimersByTime(19_999);
    expect(state).toEqual({ seats: { displayUntilTime: 21_000 } });
    jest.advanceTimersByTime(1);
    expect(state).toEqual({ seats: { displayUntilTime: undefined } });
  });

  test('without a key is refused, and no timer runs', () => {
    dispatch(setIndicatorDisplayUntilTime({ key: '', timestamp: 5000 }));
    expect(state).toEqual({});
    expect(jest.getTimerCount()).toBe(0);
  });
});
