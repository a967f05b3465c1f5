import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { toggleTicketQuantitySelection } from '@/core/uiSlices/simpleToggle.selectors';
import { loadMissingSeats } from '@/shop/buying/chooseSeats';
import { chooseAlone } from '@/shop/cart/oneAtATime';
import { maxAvailableTickets } from '@/shop/tickets/productSkus/availableSkus.selectors';
import { getSelectedQuantity } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { areSeatsMissing, hasSeatingFailed } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { useTheme } from '@/ui/theme';
import { QuantitySelectionList } from './QuantitySelectionList';
import { RetryLine } from './RetryLine';
import { SeatSelectionAvailabilityList } from './SeatSelectionAvailabilityList';
import { SkuTypeList } from './SkuTypeList';

/** Under the map: what seats at which price can be had for how many. */
export const SeatSelectionLayout = ({ onSeatSelect }: { onSeatSelect: () => void }) => {
  const { colors, elevation } = useTheme();
  return (
    <View style={[styles.layout, elevation.bottomBar, { backgroundColor: colors.background }]}>
      <SkuTypeList />
      <MissingSeats />
      <SeatSelectionAvailabilityList onSeatSelect={onSeatSelect} />
      <QuantitySelectionList
        tickets={useSelector(maxAvailableTickets)}
        selectedQuantity={useSelector(getSelectedQuantity)}
        toggleTicketQuantity={useSelector(toggleTicketQuantitySelection)}
      />
    </View>
  );
};

/** One failed request takes the prices of several sections from the bar. When all are missing, the list says so. */
const MissingSeats = () => {
  const dispatch = useDispatch();
  const areMissing = useSelector((state) => areSeatsMissing(state) && !hasSeatingFailed(state));
  if (!areMissing) return null;
  return (
    <RetryLine
      text="Some of the seats did not load."
      onRetry={() => void chooseAlone(async (isWanted) => dispatch(loadMissingSeats(isWanted)))}
    />
  );
};

const styles = StyleSheet.create({ layout: { flex: 1 } });
