import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { eventBus } from '@/core/eventBus';
import { useSelector, useStore } from '@/core/store/hooks';
import { useIsInFront } from '@/navigation/toolkit';
import { seatSelect } from '@/shop/buying/chooseSeats';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { getSelectedSkus } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { seatMapImageUrlSelector } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { seatMouseEnter, seatMouseLeave } from '@/shop/tickets/skuSeating/skuSeating.actions';
import { urlWithDomain } from '@/ui/htmlText';
import { getAssignedSeats, getSeatDistance, getSeatsBySeatKey, seatMapSvg } from './seatMap.selectors';
import { SeatMapView } from './SeatMapView';
import { useSeatState } from './useSeatState';

interface SeatMapSVGProps {
  /** While it is false, taps do nothing. Unless it is true, the map marks the held seats, whatever the list has marked. */
  isSeatSelectionEnabled?: boolean;
}

/** The seats of the performance. A tap on one chooses the seats around it. */
export const SeatMapSVG = ({ isSeatSelectionEnabled }: SeatMapSVGProps) => {
  const { dispatch, getState } = useStore();
  const state = useSeatState();
  useSelector(seatMapSvg);
  const isInFront = useIsInFront();
  // A new number of tickets ends with the seats that the service picks for it: a choice made meanwhile would be lost.
  const isEnabled = !useIsUnderWay() && isSeatSelectionEnabled !== false;
  const path = seatMapImageUrlSelector(state);
  const seats = getSeatsBySeatKey(state);

  const choose = useEffectEvent((seatKey: string) => {
    const seat = seats[seatKey];
    if (!isEnabled || !seat) return;
    const chosenTypes = getSelectedSkus(getState());
    dispatch(seatMouseEnter(seat));
    dispatch(
      seatSelect({ seat, isSeatInSelectedTicketType: seat.ticketTypes?.some((key) => chosenTypes.includes(key)) }),
    );
    dispatch(seatMouseLeave());
  });
  useEffect(() => (isInFront ? eventBus.on('onSeatTap', ({ seatKey }) => choose(seatKey)) : undefined), [isInFront]);

  return (
    <View style={styles.area}>
      {path && (
        <SeatMapView
          seatMapUrl={urlWithDomain(path)}
          seats={seats}
          assignedSeats={getAssignedSeats(state, { isConfirmationScreen: !isSeatSelectionEnabled })}
          seatDistance={getSeatDistance(state)}
          isEnabled={isEnabled}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ area: { flex: 1 } });
