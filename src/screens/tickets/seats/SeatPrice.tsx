import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RADIUS, TYPE } from '@/core/theme/design.tokens';
import { COLOR, deep } from '@/core/theme/palette';
import { formatUsd } from '@/core/util/money';
import { Text } from '@/ui';

interface SeatPriceProps {
  /** Dollars. Without them it stands for any price. */
  price?: number;
  /** That of the seats on the map. */
  color: string;
  isChosen: boolean;
  /** By default that of the text around it. */
  wordColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A price in the colour of its seats: filled for the chosen ones, else outlined. */
export const SeatPrice = ({ price, color, isChosen, wordColor, style }: SeatPriceProps) => (
  <View style={[styles.box, style, { borderColor: color }, isChosen && { backgroundColor: deep(color) }]}>
    <Text style={[styles.price, wordColor !== undefined && { color: wordColor }, isChosen && { color: COLOR.white }]}>
      {priceText(price)}
    </Text>
  </View>
);

export const priceText = (price = 0): string => (Math.round(price) === 0 ? 'Any' : formatUsd(price, 0));

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 56,
    height: 30,
    paddingHorizontal: 6,
    borderWidth: 2,
    borderRadius: RADIUS.control,
  },
  price: { ...TYPE.price, fontSize: 15, lineHeight: 20 },
});
