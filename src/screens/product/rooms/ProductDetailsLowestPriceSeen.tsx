import { StyleSheet } from 'react-native';
import { type OrbelDate, shorthandDate } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { isLowestPriceSeen } from '@/shop/product/eventItems.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** A word for the shopper who has waited for this price. */
export const ProductDetailsLowestPriceSeen = ({ startDate, endDate }: { startDate: OrbelDate; endDate: OrbelDate }) => {
  const { colors } = useTheme();
  const isLowest = useSelector((state) => isLowestPriceSeen(state));
  if (!isLowest) return null;
  return (
    <Text style={[styles.note, { backgroundColor: colors.sand }]}>
      <Text style={styles.nice}>Nice!</Text>
      {" This is the cheapest price you've seen in Ardenza for your dates! "}
      <Text style={{ color: colors.quiet }}>
        {`(${shorthandDate(startDate.toApi())} - ${shorthandDate(endDate.toApi())})`}
      </Text>
    </Text>
  );
};

const styles = StyleSheet.create({
  note: { ...TYPE.small, marginBottom: SPACE.lg, padding: SPACE.md, borderRadius: RADIUS.card, overflow: 'hidden' },
  nice: { fontWeight: '500' },
});
