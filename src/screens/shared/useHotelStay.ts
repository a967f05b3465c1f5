import { useEffect, useEffectEvent, useRef } from 'react';
import type { RoomCriteria } from '@/api/types/searches';
import { cityDay, type OrbelDate } from '@/core/dates';
import { useSelector, useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { useIsInFront } from '@/navigation/toolkit';
import { getRoomCount, getRooms } from '@/shop/search/searchWidget/roomPicker.selectors';
import { moveDatesToToday, namedDates, nameOfDates } from '@/shop/search/searchWidget/searchDates.actions';
import { useCityDay } from '@/ui/dates/useCityDay';
import { runAfterInteractions } from '@/ui/interactions';

interface Stay {
  startDate: OrbelDate;
  endDate: OrbelDate;
  /** One entry a room. */
  roomInfo?: RoomCriteria[];
}

/**
 * Requests what there is for the stay that the header names: at once by the returned function, and by itself when the
 * dates or the number of rooms have changed while the screen is in front, or before it came there, and on another day.
 */
export const useHotelStay = (request: (stay: Stay) => void): (() => void) => {
  const { dispatch, getState } = useStore();
  const isInFront = useIsInFront();
  const named = useSelector(nameOfStay);
  const today = useCityDay();
  const requested = useRef<string>(undefined);
  const wanted = () => [cityDay(), nameOfStay(getState())].join();

  const requestStay = () => {
    dispatch(moveDatesToToday('HOTEL'));
    requested.current = wanted();
    request({ ...namedDates(getState(), 'HOTEL'), roomInfo: getRooms(getState()) });
  };

  const follow = useEffectEvent(() => {
    if (requested.current !== undefined && requested.current !== wanted()) requestStay();
  });
  useEffect(
    // Start and end are written one after the other.
    () => (isInFront ? runAfterInteractions(() => follow()) : undefined),
    [isInFront, named, today],
  );
  return requestStay;
};

const nameOfStay = (state: AppState): string => `${nameOfDates(state, 'HOTEL')} ${getRoomCount(state)}`;
