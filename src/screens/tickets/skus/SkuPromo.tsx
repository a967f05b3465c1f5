import { StyleSheet, View } from 'react-native';
import type { Term } from '@/api/types/orderItems';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, Icon, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import type { Information } from './informationSheet';

interface SkuPromoProps {
  promo?: string;
  promoDescription?: string;
  promoTerms?: readonly Term[];
  /** Without it, or without a description, the line cannot be pressed. */
  onPress?: (information: Information) => void;
  icon?: string;
  color?: string;
  size?: number;
}

/** One line that speaks for a ticket type: an offer, or how much it is in demand. */
export const SkuPromo = ({
  promo: title,
  promoDescription,
  promoTerms = [],
  onPress,
  icon = 'local-offer',
  color = COLOR.ardenza.colorArdenzaOrange,
  size = 17,
}: SkuPromoProps) => {
  const { word } = useTheme();
  const isUrgent = color === COLOR.red500;
  const line = (
    <>
      <Icon name={icon} color={color} size={size} />
      <Text style={[styles.words, isUrgent && { color: word(color) }]}>{title}</Text>
    </>
  );
  if (!title || !promoDescription || !onPress) return <View style={styles.line}>{line}</View>;

  const terms = promoTerms.map(({ $ }) => $).join(' ');
  return (
    <Ripple
      aria-label={`About ${title}`}
      hitSlop={{ top: SPACE.sm, bottom: SPACE.sm }}
      onPress={() => onPress({ title, notes: `${promoDescription}\n\n${terms}`.trimEnd() })}
      style={styles.line}
    >
      {line}
    </Ripple>
  );
};

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    columnGap: SPACE.xs,
    marginLeft: -SPACE.xs,
  },
  words: { ...TYPE.small, flexShrink: 1 },
});
