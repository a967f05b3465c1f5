import { createContext, useContext } from 'react';
import { StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { fontFace } from '@/core/theme/design.tokens';
import { PlainText } from '@/platform/PlainText';
import { useTheme } from '../theme';

const InsideText = createContext(false);

/**
 * The theme's colour and font. Letters keep their size whatever the phone is set to, unless `allowFontScaling` is given.
 * A text inside another one takes over what it does not say itself.
 */
export const Text = ({ style, children, ...rest }: TextProps) => {
  const { colors } = useTheme();
  const inner = useContext(InsideText);
  const shown = (
    <PlainText
      allowFontScaling={false}
      role={rest.onPress ? 'link' : undefined}
      {...rest}
      style={withFace(inner ? style : [{ color: colors.text, fontFamily: fontFace() }, style])}
    >
      {children}
    </PlainText>
  );
  const isPlain = inner || typeof children === 'string' || typeof children === 'number';
  return isPlain ? shown : <InsideText value>{shown}</InsideText>;
};

/** Each weight has a face of its own; the weight must go, or the phone would embolden the bold face again. */
const withFace = (style: TextProps['style']): TextStyle | undefined => {
  const { fontWeight, ...shape } = StyleSheet.flatten(style) ?? {};
  return fontWeight ? { ...shape, fontFamily: fontFace(fontWeight) } : shape;
};
