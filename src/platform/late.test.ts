import { late } from './late';

test('asks again for code that has not arrived, and keeps what has', async () => {
  jest.useFakeTimers();
  const complain = jest.spyOn(console, 'error').mockImplementation();
  const load = jest.fn(async () => 'the seat map');
  load.mockRejectedValueOnce(new Error('Loading module /SeatMap.js failed.'));
  const seatMapCode = late(load);

  const arrival = seatMapCode();
  await jest.advanceTimersByTimeAsync(1000);
  expect(await arrival).toBe('the seat map');

  await seatMapCode();
  expect(load).toHaveBeenCalledTimes(2);
  expect(complain).toHaveBeenCalledTimes(1);
});
