import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventBus } from '@/core/eventBus';
import { COLOR } from '@/core/theme/palette';
import { SeatMapView } from '@/screens/tickets/seats/SeatMapView';
import { urlWithDomain } from '@/ui/htmlText';
import house from '../../sandbox/media/seatmap-seats.json';

const seats = Object.fromEntries(
  house.map(({ section, row, seat, x, y }, i) => {
    const seatKey = [section, row, seat].join('-');
    const isFree = (i * 7) % 5 > 1;
    return [seatKey, { seatKey, colorCode: section, available: isFree, seatMapXPosition: x, seatMapYPosition: y }];
  }),
);

/** A tap chooses a seat. */
export const SeatMap = () => {
  const [chosen, setChosen] = useState(seats['A-C-4']);
  useEffect(() => eventBus.on('onSeatTap', ({ seatKey }) => setChosen(seats[seatKey])), []);
  return (
    <View style={styles.map}>
      <SeatMapView
        seatMapUrl={urlWithDomain('/artwork/seatmap.png')}
        seats={seats}
        assignedSeats={chosen ? [chosen] : []}
        seatDistance={20.8}
        isEnabled
      />
    </View>
  );
};

const styles = StyleSheet.create({ map: { height: 300, backgroundColor: COLOR.ardenza.colorOxygenTank } });
