import type { TextInput } from 'react-native';

/**
 * A browser would put it at the end: whoever corrects a digit in the middle would type the next one there. Separators come
 * and go, so what counts is how many letters and digits stand behind the caret.
 */
export const keepCaret = (input: TextInput | null): void => {
  const field = input as unknown as HTMLInputElement | null;
  if (!field) return;
  const behind = field.value.slice(field.selectionEnd ?? field.value.length);
  if (behind === '') return;
  queueMicrotask(() => {
    let place = field.value.length;
    for (let count = behind.replace(SEPARATORS, '').length; count > 0 && place > 0; place -= 1) {
      if (field.value.charAt(place - 1).replace(SEPARATORS, '')) count -= 1;
    }
    field.setSelectionRange(place, place);
  });
};

const SEPARATORS = /[^a-z\d]/gi;
