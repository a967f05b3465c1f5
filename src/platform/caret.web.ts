import type { TextInput } from 'react-native';

/** A browser would put it at the end: whoever corrects a digit in the middle would type the next one there. */
export const keepCaret = (input: TextInput | null): void => {
  const field = input as unknown as HTMLInputElement | null;
  if (!field) return;
  const fromEnd = field.value.length - (field.selectionEnd ?? field.value.length);
  if (fromEnd === 0) return;
  queueMicrotask(() => {
    const place = Math.max(0, field.value.length - fromEnd);
    field.setSelectionRange(place, place);
  });
};
