import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { MainButton } from '../pressables/MainButton';
import { QuantitySelect } from './QuantitySelect';

interface RoomSelectionProps {
  /** Both dates are chosen. */
  isValid: boolean;
  onConfirm: () => void;
}

/** How many rooms to search for, and the button that starts the search. */
export const RoomSelection = ({ isValid, onConfirm }: RoomSelectionProps) => (
  <View style={styles.box}>
    <QuantitySelect
      id="hotelSearchWidget"
      initialQty={1}
      maxSelectable={4}
      canNotBeZero
      one="Room"
      other="Rooms"
      i13nModel={{ category: 'Native_Hotel_Date_Widget', type: 'Search Room Number' }}
    />
    <MainButton title={isValid ? 'Search Hotels' : 'Select Dates'} disabled={!isValid} onPress={onConfirm} />
  </View>
);

const styles = StyleSheet.create({
  box: { rowGap: SPACE.lg, paddingHorizontal: SPACE.lg },
});
