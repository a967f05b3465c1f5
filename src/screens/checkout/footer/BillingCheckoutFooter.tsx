import { useEffect, useEffectEvent, useState } from 'react';
import type { ScrollView } from 'react-native';
import { eventBus } from '@/core/eventBus';
import { focusFirstFault } from '@/core/forms/commitRegistry';
import { useSelector, useStore, useTimedSelector } from '@/core/store/hooks';
import { toggleMoreLessBillingInfoSel } from '@/core/uiSlices/simpleToggle.selectors';
import { delay } from '@/core/util/timing';
import { NavigationService } from '@/navigation/NavigationService';
import { useNavigator } from '@/navigation/toolkit';
import { animateNextLayout } from '@/platform/animation';
import { useHasStood } from '@/platform/patience';
import { tellCartErrors } from '@/screens/shared/cart/useCartErrors';
import { useLapsedLine } from '@/screens/shared/cart/useLapsedLine';
import { setBarColor } from '@/screens/shared/navigationBar.helper';
import { hasCartLostSeats } from '@/shop/cart/cart.selectors';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { autofillFromFocusedField } from '@/shop/cart/guestInfo.autofill';
import { runAlone, useIsUnderWay } from '@/shop/cart/oneAtATime';
import { proceedToPayment } from '@/shop/checkout/cart.checkout';
import { Snackbar } from '@/ui';
import { useTheme } from '@/ui/theme';
import { pay } from '../pay';
import { STEP } from '../steps';
import { CheckoutButton } from './CheckoutButton';
import { isPaymentComplete, isReviewComplete } from './formCompleteness';

interface BillingCheckoutFooterProps {
  /** Of the page above it, if that can be scrolled. */
  scrollRef?: ScrollView;
  next: () => void;
  currentStep: number;
}

/** The one button of the checkout: it leads through the travelers to the payment, pays, and leaves. */
export const BillingCheckoutFooter = ({ scrollRef, next, currentStep }: BillingCheckoutFooterProps) => {
  const store = useStore();
  const { dispatch } = store;
  const { routeKey } = useNavigator();
  const { colors, dark } = useTheme();
  const hasReachedBottom = useReachedBottom(currentStep === STEP.REVIEW);
  const isReviewed = useSelector(isReviewComplete) || hasReachedBottom;
  const canPay = useSelector(isPaymentComplete);
  const hasStood = useHasStood(currentStep);
  const paymentType = useSelector((state) => (balanceDue(state) > 0 ? state.cart.paymentType : undefined));
  const hasLapsedLine = useLapsedLine();
  useTotalsInView(currentStep === STEP.REVIEW ? undefined : scrollRef);

  // The time can run out while the card is typed, or in a wallet. Then the service's refusal has nothing to add.
  const areSeatsLost = useTimedSelector(hasCartLostSeats) && currentStep === STEP.PAYMENT;
  const isSettled = !useIsUnderWay();
  const tellSeatsLost = useEffectEvent(() => {
    if (NavigationService.isInFront(routeKey) && hasLapsedLine()) Snackbar.dismiss();
  });
  useEffect(() => {
    if (!areSeatsLost || !isSettled) return undefined;
    const afterRefusal = setTimeout(() => tellSeatsLost(), 0);
    return () => clearTimeout(afterRefusal);
  }, [areSeatsLost, isSettled]);

  useEffect(() => setBarColor(colors.surface, !dark), [colors, dark]);

  /** The shopper may have followed a link meanwhile: what was paid for is shown all the same. */
  const showConfirmation = () => {
    if (NavigationService.isInFront(routeKey)) next();
    else NavigationService.navigate('Confirmation');
  };

  const placeOrder = async () => {
    await dispatch(pay(showConfirmation));
    // These two tell by themselves what has gone wrong.
    const { routeName = '' } = NavigationService.getCurrentRoute() ?? {};
    if (!['Billing', 'Cart'].includes(routeName)) tellCartErrors(store);
  };

  const goToPayment = async () => {
    await dispatch(autofillFromFocusedField());
    return dispatch(proceedToPayment(() => next()));
  };

  const showTravelers = () => {
    scrollRef?.scrollToEnd({ animated: true });
    animateNextLayout();
  };

  // They hand no promise on: the whole screen shows that it is busy, so the button needn't.
  const buttons = [
    isReviewed
      ? { title: 'Go to Payment', onPress: () => void (hasLapsedLine() || commit(goToPayment)) }
      : { title: 'Add Traveler Info', onPress: showTravelers },
    {
      title: 'Place Order',
      disabled: !canPay || !hasStood,
      onPress: () => void (hasLapsedLine() || commit(placeOrder)),
    },
    { title: 'Continue Shopping', disabled: !hasStood, onPress: () => next() },
  ];
  const button = buttons[currentStep];
  return button && <CheckoutButton {...button} currentStep={currentStep} paymentType={paymentType} />;
};

/** Goes on with what was typed, or leads to the first mistake once the page can be reached again. */
const commit = async (goOn: () => Promise<unknown>) => {
  await runAlone(async () => {
    // What stopped the last press may be mended.
    Snackbar.dismiss();
    // A name in a field that was just left is still to be copied to the other items.
    await delay(0);
    return goOn();
  });
  await delay(0);
  focusFirstFault();
};

const useReachedBottom = (isWatched: boolean): boolean => {
  const [hasReached, setReached] = useState(false);
  useEffect(() => (isWatched ? eventBus.on('billingReachedBottom', setReached) : undefined), [isWatched]);
  return hasReached;
};

/** Scrolls to the detailed totals when they are unfolded. */
const useTotalsInView = (scroll: ScrollView | undefined) => {
  const isUnfolded = useSelector(toggleMoreLessBillingInfoSel) ?? false;
  const scrollToTotals = useEffectEvent(() => scroll?.scrollToEnd({ animated: true }));
  useEffect(() => {
    if (!isUnfolded) return undefined;
    const afterLayout = setTimeout(() => scrollToTotals(), 0);
    return () => clearTimeout(afterLayout);
  }, [isUnfolded]);
};
