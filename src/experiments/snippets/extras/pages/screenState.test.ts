import type { Action, Reducer } from '@/core/actionKit';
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

test('tabs that have been selected stay marked', () => {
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
