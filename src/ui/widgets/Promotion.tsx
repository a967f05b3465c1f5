import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { PROMOTION_TYPE } from '@/api/records/product.constants';
import { TYPE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { Icon } from './Icon';
import { Text } from './Text';

interface PromotionProps {
  /** One of `PROMOTION_TYPE`. */
  type?: string;
  title?: string;
  iconSize?: number;
  iconColor?: string;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** What comes on top, or off the price: one line. */
export const Promotion = ({ type = '', title, iconSize = 18, iconColor, textStyle, style }: PromotionProps) => {
  if (!title) return null;
  const [name, color] = reductions.includes(type)
    ? ['local-offer', COLOR.ardenza.colorArdenzaOrange]
    : ['check', '#39b449'];
  return (
    <View style={[styles.line, style]}>
      <Icon name={name} size={iconSize} color={iconColor ?? color} />
      <Text style={[styles.title, textStyle]}>{title}</Text>
    </View>
  );
};

const reductions: readonly string[] = [PROMOTION_TYPE.INSIDER, PROMOTION_TYPE.VALUE_ADD, PROMOTION_TYPE.DISCOUNT];

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { ...TYPE.small, flexShrink: 1 },
});
