import { fireEvent, screen } from '@testing-library/react-native';

/*
 * For tests: what a shopper does with a screen. Controls are found by the names that screen readers say.
 */

export const press = (name: string, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));

/** For a button that is still to come. */
export const findAndPress = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

export const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

/** Types into a field, and leaves it. */
export const fillIn = async (label: string, text: string) => {
  const field = await screen.findByLabelText(label);
  fireEvent.changeText(field, text);
  fireEvent(field, 'blur');
};
