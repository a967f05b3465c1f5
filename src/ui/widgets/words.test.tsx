import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { Button } from '../pressables/Button';
import { Ripple } from '../pressables/Ripple';
import { Badge } from './Badge';
import { Price } from './Price';
import { Text } from './Text';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test.each([
  ['the weight after the face', [TYPE.name, { fontWeight: '400' as const }], 'OpenSans-Regular'],
  ['the face after the weight', [{ fontWeight: '400' as const }, [TYPE.name]], 'OpenSans-SemiBold'],
])('of face and weight the later one counts: %s', (_, style, fontFamily) => {
  render(<Text style={style}>Word</Text>);
  expect(styleOf('Word')).toMatchObject({ fontFamily });
});

test('words of the services are read as they were meant, also by screen readers', () => {
  render(
    <Ripple aria-label="Oak &amp; Ember">
      <Text>
        at <Text>{'Oak &amp; <b>Ember</b>'}</Text>, 2 {'<'} 3
      </Text>
    </Ripple>,
  );
  screen.getByRole('button', { name: 'Oak & Ember' });
  expect(screen.getByText('at Oak & Ember, 2 < 3')).toBeOnTheScreen();
});

const orange = COLOR.ardenza.colorArdenzaOrange;

test.each([
  ['a lit button', (word: ReactElement) => <Button color={orange}>{word}</Button>, COLOR.white],
  ['a grey button', (word: ReactElement) => <Button>{word}</Button>, COLOR.grey800],
  ['a transparent button', () => <Button color="transparent" title="Word" />, COLOR.ardenza.colorMidnight],
  ['a disabled button', (word: ReactElement) => <Button disabled>{word}</Button>, COLOR.white],
  ['a badge', (word: ReactElement) => <Badge status={Badge.STATUS.ALERT}>{word}</Badge>, COLOR.white],
])('words can be read on %s', (_, around, color) => {
  render(around(<Text>Word</Text>));
  expect(styleOf('Word')).toMatchObject({ color });
});

test.each([
  ['higher', 80, ['$80', '$60']],
  ['as high once it is rounded', 60.4, ['$60']],
  ['lower', 50, ['$60']],
])('a former price that is %s', (_, former, shown) => {
  render(<Price price={59.6} former={former} />);
  expect(screen.getAllByText(/\$/).map(({ props }) => [props.children].flat()[0])).toEqual(shown);
});
