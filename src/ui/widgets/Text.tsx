import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { fontFace } from '@/core/theme/design.tokens';
import { PlainText } from '@/platform/views/PlainText';
import { ContentColor } from '../contentColor';
import { removeHTMLEntities } from '../htmlText';
import { useTheme } from '../theme';

const InsideText = createContext(false);

/**
 * The theme's colour and font. Letters keep their size whatever the phone is set to, unless `allowFontScaling` is given.
 * A text inside another one takes over what it does not say itself; with an `onPress` it is a link, and underlined.
 * Words of the services, "Oak &amp; Ember", can be handed in as they come.
 */
export const Text = ({ style, children, ...rest }: TextProps) => {
  const { colors } = useTheme();
  const color = useContext(ContentColor) ?? colors.text;
  const inner = useContext(InsideText);
  const own = inner ? rest.onPress && styles.link : { color, fontFamily: fontFace() };
  const shown = (
    <PlainText
      allowFontScaling={false}
      role={rest.onPress ? 'link' : undefined}
      {...rest}
      style={withFace(own ? [own, style] : style)}
    >
      {readable(children)}
    </PlainText>
  );
  const isPlain = inner || typeof children === 'string' || typeof children === 'number';
  return isPlain ? shown : <InsideText value>{shown}</InsideText>;
};

const readable = (children: ReactNode): ReactNode => {
  if (typeof children === 'string') return removeHTMLEntities(children);
  return Array.isArray(children) ? children.map(readable) : children;
};

/** Each weight has a face of its own; the weight must go, or the phone would embolden the bold face again. */
const withFace = (style: StyleProp<TextStyle>): TextStyle | undefined => {
  const { fontWeight, ...shape } = StyleSheet.flatten(style) ?? {};
  return fontWeight ? { ...shape, fontFamily: lastFace(style) } : shape;
};

/** A style of `TYPE` names its face, others a weight: the later one counts. */
const lastFace = (style: Styles, before?: string): string | undefined => {
  if (isList(style)) return style.reduce<string | undefined>((face, part) => lastFace(part, face), before);
  if (!style) return before;
  return style.fontWeight ? fontFace(style.fontWeight) : (style.fontFamily ?? before);
};

type Styles = StyleProp<TextStyle> | readonly Styles[];

const isList = (style: Styles): style is readonly Styles[] => Array.isArray(style);

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
});
