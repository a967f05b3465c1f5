import { screen } from '@testing-library/react-native';
import { renderScreen } from '@/testing/renderScreen';
import { press, type } from '@/testing/shopper';

test('a search by name that fails says so, in place of what was found for the text before', async () => {
  await renderScreen('Home');
  press('Search');
  type('What should we do...', 'comet');
  await screen.findByRole('button', { name: /^Paper Comet/ });
  sandbox.controls.addFault({ call: 'requestTextSearchSuggest', status: 500 });
  type('What should we do...', 'glass');
  await screen.findByText('THE RESULTS DID NOT LOAD');
  expect(screen.queryByRole('button', { name: /^Paper Comet/ })).toBeNull();
});
