import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { getAllAssignedSeatsInfo } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { seatPlaceText } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { Text } from '@/ui';
import { PanelRow } from './PanelRow';

/** Where the shopper will sit. */
export const SeatsDetails = () => (
  <PanelRow icon="event-seat">
    <Text numberOfLines={3} style={TYPE.row}>
      {seatPlaceText(useSelector(getAllAssignedSeatsInfo))}
    </Text>
  </PanelRow>
);
