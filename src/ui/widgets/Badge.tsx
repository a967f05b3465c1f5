import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { RADIUS, SPACE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { LitFill, carriesWhite } from './LitFill';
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
  const fill = typeof backgroundColor === 'string' ? backgroundColor : (fills[status] ?? COLOR.grey300);
  const lit = carriesWhite(fill, StyleSheet.flatten(textStyle)?.color);
  return (
    <View style={[styles.badge, { backgroundColor: fill }, style]}>
      {lit && <LitFill color={fill} edge={0} />}
      {text ? (
        <Text style={[styles.text, { color: lit ? COLOR.white : COLOR.grey800 }, textStyle]}>{text}</Text>
      ) : (
        children
      )}
    </View>
  );
};

Badge.STATUS = STATUS;

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 5,
    paddingVertical: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    borderRadius: RADIUS.control,
  },
  text: { fontSize: 18, fontWeight: '500' },
});
