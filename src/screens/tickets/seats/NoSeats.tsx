import { useDispatch, useSelector } from '@/core/store/hooks';
import { toggleOn } from '@/core/uiSlices/simpleToggle.actions';
import { toggleTicketQuantitySelection } from '@/core/uiSlices/simpleToggle.selectors';
import { getSeatAssignmentAndAvailability } from '@/shop/buying/seatsToCart';
import { chooseAlone } from '@/shop/cart/oneAtATime';
import { getSelectedQuantity } from '@/shop/tickets/skuQuantities/skuQuantities.selectors';
import { hasSeatingFailed } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { EmptyPage, FailedPage, MainButton } from '@/ui';

/** Why there are no seats to choose from. */
export const NoSeats = () => {
  const dispatch = useDispatch();
  const quantity = useSelector(getSelectedQuantity);
  if (useSelector(hasSeatingFailed))
    return (
      <FailedPage
        text="The seats did not load."
        onRetry={() => chooseAlone(() => dispatch(getSeatAssignmentAndAvailability()))}
      />
    );
  return (
    <EmptyPage
      icon="event-seat"
      title={quantity === 1 ? 'No Seat Left' : `No ${quantity} Seats Together`}
      text="Choose fewer tickets or another price."
    >
      <MainButton title="Change Tickets" onPress={() => dispatch(toggleOn(toggleTicketQuantitySelection))} />
    </EmptyPage>
  );
};
