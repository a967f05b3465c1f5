import { pageLocation } from '@/core/environment/pageLocation';
import { STORAGE_SAVE } from '@/core/persistence/notices';
import { navigateAfterStateSaved } from './externalNav.actions';
import { externalNavReducer } from './externalNav.reducer';

test('leaves for the requested location only when the state has been saved', () => {
  jest.useFakeTimers();
  const before = pageLocation.href;
  const requested = externalNavReducer(
    externalNavReducer(undefined, { type: STORAGE_SAVE }),
    navigateAfterStateSaved('/pay'),
  );
  jest.advanceTimersByTime(10);
  expect(pageLocation.href).toBe(before);

  externalNavReducer(requested, { type: STORAGE_SAVE });
  jest.advanceTimersByTime(10);
  expect(pageLocation.href).toBe('/pay');
});
