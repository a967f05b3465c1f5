import { initialsOf } from './Avatar';

test.each([
  ['Dana Whitfield', 'DW'],
  ['José de la Muñoz', 'JM'],
  ['Élodie', 'É'],
  ['  ', ''],
])('the initials of "%s" are "%s"', (name, expected) => {
  expect(initialsOf(name)).toBe(expected);
});
