import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from '@/core/store/hooks';
import { useIsInFront, useNavigator } from '@/navigation/toolkit';
import { ConfirmationPanel, tellSeatsRefused } from '@/screens/tickets/purchase';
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
  const panel = useContext(ConfirmationPanel);
  const leave = useEffectEvent(() => {
    (onError ?? goBack)();
    if (!wasBelow.current) tellSeatsRefused();
  });
  useEffect(() => {
    // A panel on its way down has been left already.
    if (isInFront && isLost && panel.isUp) leave();
    wasBelow.current = !isInFront;
  }, [isInFront, isLost, panel]);
  return null;
};
