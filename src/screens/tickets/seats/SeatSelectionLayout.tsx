import { StyleSheet, View } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { toggleTicketQuantitySelection } from '@/core/uiSlices/simpleToggle.selectors';
import { maxAvailableTickets } from '@/shop/tickets/productSkus/availableSkus.selectors';
import { getSelectedQuantity } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { useTheme } from '@/ui/theme';
import { QuantitySelectionList } from './QuantitySelectionList';
import { SeatSelectionAvailabilityList } from './SeatSelectionAvailabilityList';
import { SkuTypeList } from './SkuTypeList';

/** Under the map: what seats at which price can be had for how many. */
export const SeatSelectionLayout = ({ onSeatSelect }: { onSeatSelect: () => void }) => {
  const { colors, elevation } = useTheme();
  return (
    <View style={[styles.layout, elevation.bottomBar, { backgroundColor: colors.background }]}>
      <SkuTypeList />
      <SeatSelectionAvailabilityList onSeatSelect={onSeatSelect} />
      <QuantitySelectionList
        tickets={useSelector(maxAvailableTickets)}
        selectedQuantity={useSelector(getSelectedQuantity)}
        toggleTicketQuantity={useSelector(toggleTicketQuantitySelection)}
      />
    </View>
  );
};

const styles = StyleSheet.create({ layout: { flex: 1 } });
