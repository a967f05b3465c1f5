import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '../renderScreen';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('a screen opens another one with its parameters, and is there again after "Back"', async () => {
  await renderScreen('Home');
  press('Shows');
  await screen.findByText('Paper Comet');
  press('Back');
  await screen.findByRole('button', { name: 'Shows' });
});
