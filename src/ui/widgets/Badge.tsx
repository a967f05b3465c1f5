import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { RADIUS, SPACE } from '@/core/theme/design.tokens';
import { COLOR, isWhite } from '@/core/theme/palette';
import { ContentColor, contentOn } from '../contentColor';
import { radiusOf } from '../radiusOf';
import { useTheme } from '../theme';
import { LitFill } from './LitFill';
import { Text } from './Text';

const STATUS = Object.freeze({ ALERT: 'ALERT', WARNING: 'WARNING', COMFORT: 'COMFORT', ARDENZA: 'ARDENZA' });

const fills: Readonly<Record<string, string>> = {
  [STATUS.ALERT]: COLOR.red500,
  [STATUS.WARNING]: COLOR.ardenza.colorArdenzaOrange,
  [STATUS.COMFORT]: COLOR.green500,
  [STATUS.ARDENZA]: COLOR.ardenza.colorArdenzaOrange,
};

interface BadgeProps {
  /** One of `Badge.STATUS`; any other text gives a grey badge. */
  status?: string;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const Badge = ({ status = '', text, textStyle, style, children }: BadgeProps) => {
  const { backgroundColor } = StyleSheet.flatten(style) ?? {};
  const { color } = StyleSheet.flatten(textStyle) ?? {};
  const theme = useTheme();
  const fill = typeof backgroundColor === 'string' ? backgroundColor : (fills[status] ?? COLOR.grey300);
  const words = typeof color === 'string' ? color : contentOn(fill, theme);
  return (
    <View style={[styles.badge, { backgroundColor: fill }, style]}>
      {isWhite(words) && <LitFill color={fill} edge={0} radius={radiusOf(style)} />}
      <ContentColor value={words}>
        {text ? <Text style={[styles.text, textStyle]}>{text}</Text> : children}
      </ContentColor>
    </View>
  );
};

Badge.STATUS = STATUS;

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    marginVertical: 5,
    paddingVertical: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    borderRadius: RADIUS.control,
  },
  text: { flexShrink: 1, fontSize: 18, fontWeight: '500' },
});
