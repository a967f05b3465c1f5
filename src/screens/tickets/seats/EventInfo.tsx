import { printServerDateTime } from '@/core/dates';
import { useSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { TYPE } from '@/core/theme/design.tokens';
import { getProductName, loadedSkusDate } from '@/shop/tickets/productSkus/loadedSkus.selectors';
import { assignedSeatSkuQuantitiesSelector } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { PanelRow } from './PanelRow';

/** What is played, and when. */
export const EventInfo = () => (
  <PanelRow icon="event">
    <ProductName />
    <EventDateTime />
  </PanelRow>
);

export const ProductName = () => {
  const name = useSelector((state) => chosenSku(state)?.['@ProductName'] ?? getProductName(state));
  return (
    <Text numberOfLines={1} style={TYPE.row}>
      {name}
    </Text>
  );
};

export const EventDateTime = () => {
  const { colors } = useTheme();
  const time = useSelector((state) => chosenSku(state)?.StartDate ?? loadedSkusDate(state));
  if (!time) return null;
  return (
    <Text numberOfLines={1} style={[TYPE.small, { color: colors.quiet }]}>
      {printServerDateTime(time, { useShortNames: true })}
    </Text>
  );
};

const chosenSku = (state: AppState) => assignedSeatSkuQuantitiesSelector(state)[0]?.raw;
