import type { Action, Reducer } from '@/core/actionKit';
import { toggleDatePickerSel, toggleModal, type ToggleSelector } from '@/core/toggles/simpleToggle.selectors';
import { togglePreview } from './preview.actions';
import { previewReducer } from './preview.reducer';
import { changeQuantity, resetQuantity } from './quantitySelect.actions';
import { quantitySelectReducer } from './quantitySelect.reducer';
import { toggle, toggleOff, toggleOn } from './simpleToggle.actions';
import { simpleToggleReducer } from './simpleToggle.reducer';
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

test('counts are kept by picker, and a reset touches only those that it names', () => {
  const counted = [changeQuantity({ id: 'rooms', newCount: 2 }), changeQuantity({ id: 'sku', newCount: 4 })];
  expect(after(quantitySelectReducer, [...counted, resetQuantity({ sku: 0 })])).toEqual({
    components: { rooms: 2, sku: 0 },
  });
});

test('switches flip, go on and go off under the key of their selector', () => {
  const startDate = toggleDatePickerSel('startDate');
  expect(
    after(simpleToggleReducer, [toggle(toggleModal), toggle(toggleModal), toggleOn(startDate), toggleOn(startDate)]),
  ).toEqual({ ToggleModal: false, 'datePicker:startDate': true });
  expect(after(simpleToggleReducer, [toggle(startDate), toggleOff(startDate)])).toEqual({
    'datePicker:startDate': false,
  });
});

test('a key in place of its selector switches nothing and marks the slice as failed, until the session ends', () => {
  const failed = toggle('FlyoutMenu' as unknown as ToggleSelector);
  expect(after(simpleToggleReducer, [failed, toggle(toggleModal)])).toEqual({
    ToggleModal: true,
    error: true,
    meta: new TypeError('selector with key is required for simpleToggle. Received: FlyoutMenu'),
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
