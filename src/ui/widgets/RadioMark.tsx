import type { ColorValue } from 'react-native';
import { Icon } from './Icon';

/** Shows which row of a list is the chosen one. The row tells it to screen readers, as `aria-checked`. */
export const RadioMark = ({ isOn, color }: { isOn: boolean; color?: ColorValue }) => (
  <Icon name={isOn ? 'radio-button-checked' : 'radio-button-unchecked'} color={color} />
);
