import { alert } from './alert';
import { links } from './links';
import { os } from './os';

/** Asks first, then dials. An iPhone asks by itself. */
export const call = ({ number, prompt }: { number: string; prompt: string }): void => {
  const dial = () =>
    void links
      .open(`tel:${number.replace(/[^\d+*#]/g, '')}`)
      .catch(() => alert('This device cannot make phone calls.', `The number is ${number}.`));
  if (os === 'ios') dial();
  else
    alert(prompt, undefined, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Call', onPress: dial },
    ]);
};
