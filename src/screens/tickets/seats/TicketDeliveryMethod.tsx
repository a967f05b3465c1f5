import { createSelector } from '@/core/selectors';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { assignedSeatSkusSelector } from '@/shop/tickets/productSkus/availableSkus.selectors';
import { Text } from '@/ui';
import { PanelRow } from './PanelRow';

/** How the tickets reach the shopper. */
export const TicketDeliveryMethod = () => (
  <PanelRow icon="print">
    <Text style={TYPE.body}>{useSelector(fufillmentInstructionsSelector)}</Text>
  </PanelRow>
);

export const fufillmentInstructionsSelector = createSelector([assignedSeatSkusSelector], ([sku]) =>
  sku?.FulfillmentOptions?.[0] === 'PRINT_AT_HOME'
    ? 'Tickets will be emailed to you.'
    : 'Tickets will be available at the box office.',
);
