import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { FadeText } from '../widgets/FadeText';
import { Icon } from '../widgets/Icon';
import { Text } from '../widgets/Text';
import { Button, type ButtonProps } from './Button';

interface MainButtonProps<Payload> extends Omit<ButtonProps<Payload>, 'children'> {
  title: string;
  /** The calm neighbour of another one, as "Add to Cart" is of "Buy Now". */
  dark?: boolean;
  /** Lower, and only as wide as its title: for the rows of a list. */
  inList?: boolean;
  /** False for a title that keeps its small letters. */
  capitals?: boolean;
  /** Other words come in by fading. They must fit on one line. */
  fades?: boolean;
  iconBefore?: string;
  /** A name, or an element that moves. */
  iconAfter?: string | ReactElement;
  iconType?: string;
}

/** What to press next. It takes the whole width; side by side in a row, two of them share it equally. */
export const MainButton = <Payload = undefined,>({
  title,
  dark = false,
  inList = false,
  capitals = true,
  fades = false,
  iconBefore,
  iconAfter,
  iconType,
  titleStyle,
  style,
  ...rest
}: MainButtonProps<Payload>) => {
  const words = [styles.title, !capitals && styles.asWritten, titleStyle];
  return (
    <Button
      color={dark ? darkEdge : COLOR.ardenza.colorArdenzaOrange}
      {...rest}
      style={[inList ? styles.inList : styles.main, style]}
    >
      {iconBefore && <Icon name={iconBefore} iconType={iconType} size={20} />}
      {fades ? <FadeText title={title} textStyle={words} /> : <Text style={words}>{title}</Text>}
      {typeof iconAfter === 'string' ? <Icon name={iconAfter} iconType={iconType} size={20} /> : iconAfter}
    </Button>
  );
};

/** Its deep twin is nearly black. */
const darkEdge = '#5a5550';

const styles = StyleSheet.create({
  main: { width: '100%', flexShrink: 1, minHeight: SIZE.button },
  inList: { minHeight: SIZE.buttonInList, paddingHorizontal: SPACE.md },
  title: { ...TYPE.button, flexShrink: 1, paddingVertical: SPACE.sm, textAlign: 'center' },
  asWritten: { textTransform: 'none' },
});
