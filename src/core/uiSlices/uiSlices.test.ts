import type { Action, Reducer } from '@/core/actionKit';
import { toggleModal } from '@/experiments/snippets/extras/pages/simpleToggle.selectors';
import { focusIntent } from './intents.actions';
import { intentsReducer } from './intents.reducer';
import { changeQuantity, resetQuantity } from './quantitySelect.actions';
import { quantitySelectReducer } from './quantitySelect.reducer';
import { toggle, toggleOff, toggleOn } from './simpleToggle.actions';
import { simpleToggleReducer } from './simpleToggle.reducer';
import { toggleDatePickerSel, type ToggleSelector } from './simpleToggle.selectors';

const after = <State>(reducer: Reducer<State>, actions: Action[]) =>
  actions.reduce<State | undefined>(reducer, undefined);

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

test('a request for the focus is taken back without a name', () => {
  const requested = intentsReducer(undefined, focusIntent('GUEST_INFO'));
  expect(requested).toEqual({ focus: 'GUEST_INFO' });
  expect(intentsReducer(requested, focusIntent())).toEqual({ focus: null });
});
