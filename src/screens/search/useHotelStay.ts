import { useEffect, useEffectEvent, useRef } from 'react';
import type { RoomCriteria } from '@/api/types/searches';
import type { OrbelDate } from '@/core/dates';
import { useSelector, useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { useIsInFront } from '@/navigation/toolkit';
import { getRoomCount, getRooms } from '@/shop/search/searchWidget/roomPicker.selectors';
import { normalizeInterval } from '@/shop/search/searchWidget/searchWidget.selectors';
import { namedDates } from '@/ui/dates/searchDates.actions';
import { runAfterInteractions } from '@/ui/interactions';

interface Stay {
  startDate: OrbelDate;
  endDate: OrbelDate;
  /** One entry a room. */
  roomInfo?: RoomCriteria[];
}

/**
 * Requests what there is for the stay that the header names: at once by the returned function, and by itself when the
 * dates or the number of rooms have changed while the screen is in front, or before it came there.
 */
export const useHotelStay = (request: (stay: Stay) => void): (() => void) => {
  const { getState } = useStore();
  const isInFront = useIsInFront();
  const named = useSelector(nameOfStay);
  const requested = useRef<string>(undefined);

  const requestStay = () => {
    const state = getState();
    requested.current = nameOfStay(state);
    request({ ...datesOf(state), roomInfo: getRooms(state) });
  };

  const follow = useEffectEvent(() => {
    if (requested.current !== undefined && requested.current !== nameOfStay(getState())) requestStay();
  });
  useEffect(
    // Start and end are written one after the other.
    () => (isInFront ? runAfterInteractions(() => follow()) : undefined),
    [isInFront, named],
  );
  return requestStay;
};

/** As the service can take them: an app left open overnight still has yesterday's. */
const datesOf = (state: AppState) => normalizeInterval(namedDates(state, 'HOTEL'), { fixedEndDateWhenNotPast: true });

const nameOfStay = (state: AppState): string => {
  const { startDate, endDate } = namedDates(state, 'HOTEL');
  return [startDate.toApi(), endDate.toApi(), getRoomCount(state)].join();
};
