import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SeatRecord } from '@/api/types/seats';
import { TYPE } from '@/core/theme/design.tokens';
import { seatPlaceText } from '@/shop/tickets/skuSeating/skuSeating.seatBlocks';
import { Text } from '@/ui';
import { SeatListRow } from './SeatListRow';

interface SeatSelectionAvailableRowProps {
  seats: readonly SeatRecord[];
  price?: number;
  color: string;
  isActive: boolean;
  disabled: boolean;
  onPress: (seats: readonly SeatRecord[]) => void;
}

/** Seats side by side. */
export const SeatSelectionAvailableRow = memo(function SeatSelectionAvailableRow({
  seats,
  onPress,
  ...look
}: SeatSelectionAvailableRowProps) {
  const place = seatPlaceText(seats);
  return (
    <SeatListRow {...look} label={place} onPress={() => onPress(seats)}>
      <Text numberOfLines={2} style={styles.place}>
        {place}
      </Text>
    </SeatListRow>
  );
});

const styles = StyleSheet.create({ place: { ...TYPE.row, flex: 1 } });
