import { StyleSheet, View } from 'react-native';
import { equivalencyKey } from '@/api/records/sku.equivalencyKey';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { toggleOff } from '@/core/uiSlices/simpleToggle.actions';
import { toggleSelectSku } from '@/core/uiSlices/simpleToggle.selectors';
import { counted } from '@/core/util/text';
import { productOrderStats } from '@/shop/catalog/siteMetrics/siteMetrics.selectors';
import { getAdjustedQuantityAvailable, getMinimumQuantity } from '@/shop/tickets/productSkus/ticketsLeft';
import { Text } from '@/ui';
import { QuantitySelect } from '@/ui/quantity/QuantitySelect';
import { useTheme } from '@/ui/theme';
import type { SkuRowProps } from './SkuRow';

/** How many tickets, below a ticket type that is chosen. */
export const SkuTicketSelection = ({ sku, productType }: Pick<SkuRowProps, 'sku' | 'productType'>) => {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const toggleSelector = toggleSelectSku(sku['@ItemId'] ?? '');
  const isSelected = useSelector(toggleSelector) ?? false;
  const orders = useSelector((state) => productOrderStats(state)(sku['@ProductId']).OrderCount ?? 0);
  if (!isSelected) return null;

  const type = productType.toLowerCase();
  return (
    <View style={[styles.panel, { backgroundColor: colors.sand }]}>
      <QuantitySelect
        id={equivalencyKey(sku) ?? ''}
        minSelectable={getMinimumQuantity(sku)}
        maxSelectable={getAdjustedQuantityAvailable(sku)}
        one="Ticket"
        other="Tickets"
        of={sku['@SkuName']}
        onBeforeDecrement={(_, next) => next === 0 && dispatch(toggleOff(toggleSelector))}
      />
      {orders > 0 && (
        <View>
          <Text style={styles.words}>{`This ${type} has been booked ${counted(orders, 'time')} today!`}</Text>
          <Text style={styles.words}>{`This ${type} may sell out, so secure your reservation today.`}</Text>
        </View>
      )}
      <Text style={[styles.words, { color: colors.quiet }]}>
        No account necessary. Booking takes less than 2 minutes.
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { rowGap: SPACE.xs, marginTop: SPACE.sm, padding: SPACE.md, borderRadius: RADIUS.card },
  words: { ...TYPE.small, textAlign: 'center' },
});
