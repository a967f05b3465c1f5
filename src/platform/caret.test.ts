import type { TextInput } from 'react-native';
import { keepCaret } from './caret.web';

/** A browser's text field; "|" marks its caret. */
const fieldWith = (marked: string) => {
  const place = marked.indexOf('|');
  const field = {
    value: marked.replace('|', ''),
    selectionEnd: place,
    setSelectionRange: (_from: number, to: number) => {
      field.selectionEnd = to;
    },
  };
  return field;
};

test.each([
  ['a blank behind it goes', '412| 5', '4125', '412|5'],
  ['a blank comes before it', '41237|5', '4123 75', '4123 7|5'],
  ['a blank comes behind it', '4127|5', '4127 5', '4127 |5'],
  ['it stands at the start', '|4123', '4123', '|4123'],
])('the caret stays between the same digits when %s', async (_, typed, written, expected) => {
  const field = fieldWith(typed);
  keepCaret(field as unknown as TextInput);
  field.value = written;
  await Promise.resolve();
  expect(`${field.value.slice(0, field.selectionEnd)}|${field.value.slice(field.selectionEnd)}`).toBe(expected);
});
