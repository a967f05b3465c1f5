import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { toggleFeatures } from '@/core/features/featureToggle.actions';
import { featureToggleReducer } from '@/core/features/featureToggle.reducer';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { useSelector } from './hooks';
import type { AppState } from './state';

const dates = [new Date(0), new Date(1)];
const isOn = (flag: string) => (state: AppState) => getFeature(state)(flag);

test.each<[string, (state: AppState) => unknown, number]>([
  ['a record with the same fields', (state) => ({ isOn: isOn('7')(state), name: 'cart' }), 1],
  ['a record with another field', (state) => ({ isOn: isOn('8')(state), name: 'cart' }), 2],
  ['another date', (state) => dates[Number(isOn('8')(state))], 2],
])('a component that selects %s after an action', (_, selector, renders) => {
  const store = legacy_createStore(combineReducers({ feature: featureToggleReducer }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const rendered = jest.fn();
  renderHook(() => rendered(useSelector(selector)), { wrapper });
  act(() => void store.dispatch(toggleFeatures(['8'])));
  expect(rendered).toHaveBeenCalledTimes(renders);
});
