import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { AnalyticsTracker } from '@/analytics';
import { changeQuantity } from '@/core/uiSlices/quantitySelect.actions';
import { getQuantityComponents } from '@/core/uiSlices/quantitySelect.selectors';
import { openShop } from '@/testing/openShop';
import { QuantitySelect } from './QuantitySelect';
import { RoomSelection } from './RoomSelection';

type Props = Partial<ComponentProps<typeof QuantitySelect>>;

const withCount = async (id: string, newCount?: number) => {
  const store = await openShop();
  if (newCount !== undefined) store.dispatch(changeQuantity({ id, newCount }));
  return store;
};

test.each<[string, Props, number | undefined, string, number | undefined, number]>([
  ['none chosen yet', { minSelectable: '2', maxSelectable: '10' }, undefined, '0 Ticket', undefined, 2],
  ['the least number', { minSelectable: 2, maxSelectable: 10 }, 2, '2 Tickets', 0, 3],
  ['the greatest number', { minSelectable: 2, maxSelectable: 10 }, 10, '10 Tickets', 9, 10],
  ['nothing left', { maxSelectable: 0 }, 0, '0 Ticket', 0, 0],
  ['fewer left than must be taken', { minSelectable: 2, maxSelectable: 1 }, 0, '0 Ticket', 0, 0],
  ['pairs', { countBy: 2, maxSelectable: 6 }, 4, '4 Tickets', 2, 6],
  ['no limits', {}, 1, '1 Ticket', 0, 2],
  ['at least one', { canNotBeZero: true }, 1, '1 Ticket', 1, 2],
])('with %s, the stepper leads to what can be had', async (_, props, held, shown, fewer, more) => {
  for (const [name, expected] of [
    ['Fewer Tickets', fewer],
    ['More Tickets', more],
  ] as const) {
    const store = await withCount('adult', held);
    const { unmount } = render(
      <Provider store={store}>
        <QuantitySelect id="adult" one="Ticket" other="Tickets" {...props} />
      </Provider>,
    );
    expect(screen.getByText(shown)).toBeTruthy();
    fireEvent.press(screen.getByRole('button', { name }));
    expect(store.read(getQuantityComponents)?.adult).toBe(expected);
    unmount();
  }
});

test('a press is reported and told to the screen before the store has the new count', async () => {
  const store = await withCount('adult', 2);
  const told: unknown[] = [];
  jest.spyOn(AnalyticsTracker, 'trackEvent').mockImplementation((event) => void told.push(event));
  const tell = (...counts: number[]) => told.push([...counts, store.read(getQuantityComponents)?.adult]);
  render(
    <Provider store={store}>
      <QuantitySelect id="adult" one="Ticket" i13nModel={{ category: 'Tickets' }} onBeforeDecrement={tell} />
    </Provider>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Fewer Ticket' }));
  expect(told).toEqual([{ category: 'Tickets', action: 'change', label: 1 }, [2, 1, 2]]);
});

test('a search for hotels is for one to four rooms', async () => {
  render(
    <Provider store={await openShop()}>
      <RoomSelection />
    </Provider>,
  );
  const more = screen.getByRole('button', { name: 'More Rooms' });
  expect(screen.getByText('1 Room')).toBeTruthy();
  for (let presses = 0; presses < 5; presses += 1) fireEvent.press(more);
  expect(screen.getByText('4 Rooms')).toBeTruthy();
});
