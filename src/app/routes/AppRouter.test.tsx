import { act, screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/navigation/NavigationService';
import { links } from '@/platform/links';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/shopper';

test('a screen opens another one with its parameters, and is there again after "Back"', async () => {
  await renderScreen('Home');
  press('Shows');
  await screen.findByText('Paper Comet');
  press('Back');
  await screen.findByRole('button', { name: 'Shows' });
});

test('a link closes the sheet that would lie over its screen', async () => {
  const onUrl = jest.spyOn(links, 'onUrl');
  await renderScreen('SHOW_SearchResults', { productType: 'SHOW' });
  await screen.findByText('Paper Comet');
  press('Filter and sort');
  await screen.findByText('Filter Results');
  await act(async () => onUrl.mock.lastCall?.[0]('ardenza://cart'));
  await waitFor(() => expect(screen.queryByText('Filter Results')).toBeNull());
  expect(NavigationService.getCurrentRoute()?.routeName).toBe('Cart');
});
