import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from '@/core/store/hooks';
import { useIsInFront, useNavigator } from '@/navigation/toolkit';
import { tellSeatsRefused } from '@/screens/tickets/purchase';
import { areTicketTypesLoading, getAllAssignedSeatsInfo } from '@/shop/tickets/skuSeating/seatingState.selectors';

interface SeatSelectionErrorHandlerProps {
  onError?: () => void;
  /** The seats at hand are those of another performance. */
  areOthers?: boolean;
}

/** Leads back from the confirmation of seats, or calls `onError`, when there are none to confirm. */
export const SeatSelectionErrorHandler = ({ onError, areOthers = false }: SeatSelectionErrorHandlerProps) => {
  const { goBack } = useNavigator();
  // Below Billing and the confirmation the seats are reset without a fault, and for whoever wants new ones.
  const isInFront = useIsInFront();
  const hasNone = useSelector((state) => !areTicketTypesLoading(state) && getAllAssignedSeatsInfo(state).length === 0);
  const isLost = areOthers || hasNone;
  const wasBelow = useRef(false);
  const leave = useEffectEvent(() => {
    (onError ?? goBack)();
    if (!wasBelow.current) tellSeatsRefused();
  });
  useEffect(() => {
    if (isInFront && isLost) leave();
    wasBelow.current = !isInFront;
  }, [isInFront, isLost]);
  return null;
};
