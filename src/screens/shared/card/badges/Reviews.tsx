import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { glyphs } from '@/platform/icons';
import { COLOR, Stars, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface ReviewsProps {
  /** As the service writes it: "1,204". */
  reviewCount?: string | number;
  productType?: ProductType;
  /** Of 5. */
  rating?: number | string;
}

/** How many people have rated a product, and how. */
export const Reviews = ({ reviewCount, productType, rating }: ReviewsProps) => {
  const { colors } = useTheme();
  if (!(Number.parseInt(String(reviewCount), 10) > 0)) return null;
  if (productType !== 'HOTEL')
    return (
      <View style={styles.line}>
        <Stars rating={rating} size={14} color={COLOR.ardenza.colorArdenzaOrange} />
        <Text numberOfLines={1} style={[styles.count, { color: colors.quiet }]}>
          {`(${reviewCount} reviews)`}
        </Text>
      </View>
    );
  return Number(rating) ? (
    <OutOfTen text={`${outOfTen(Number(rating))} out of 10 from ${reviewCount} reviews`} />
  ) : null;
};

const OutOfTen = ({ text }: { text: string }) => {
  const isNarrow = useWindowDimensions().width < 350;
  const Glyph = glyphs.MATERIAL;
  return (
    <View style={styles.line}>
      <Glyph name="star" size={16} color={COLOR.ardenza.colorArdenzaOrange} />
      <Text numberOfLines={1} style={[styles.outOfTen, isNarrow && styles.narrow]}>
        {text}
      </Text>
    </View>
  );
};

/** Twice 4.6 is 9.2, though not for a computer that counts in fractions of two. */
const outOfTen = (rating: number): number => Number((2 * rating).toFixed(1));

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  count: { ...TYPE.caption, flexShrink: 1 },
  // It may reach into the margin of the card: thousands of reviews just fit.
  outOfTen: { ...TYPE.small, lineHeight: 18, flexShrink: 1, marginRight: -SPACE.sm, fontWeight: '500' },
  narrow: { fontSize: 12 },
});
