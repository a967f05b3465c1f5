import * as appState from '@/platform/appState';
import { updates } from '@/platform/updates';
import { restartAbroad } from './restartAbroad';

test('the app starts afresh when it comes back in another time zone, and only then', () => {
  const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  const listen = jest.spyOn(appState, 'onAppState');
  restartAbroad();
  const tell = listen.mock.lastCall?.[0];
  tell?.('active');
  const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(420);
  tell?.('background');
  expect(restart).not.toHaveBeenCalled();
  tell?.('active');
  expect(restart).toHaveBeenCalledTimes(1);
  offset.mockRestore();
});
