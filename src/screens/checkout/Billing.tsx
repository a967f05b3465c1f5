import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { resetForm } from '@/core/forms/forms.actions';
import { billingForm, guestInfoForm } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector, useStore } from '@/core/store/hooks';
import { COLOR } from '@/core/theme/palette';
import { type ScreenProps, useIsInFront } from '@/navigation/toolkit';
import { onBackPress } from '@/platform/backButton';
import { EmptyCart } from '@/screens/shared/cart/EmptyCart';
import { restoreCart } from '@/screens/shared/cart/restoreCart';
import { useCartErrors } from '@/screens/shared/cart/useCartErrors';
import { hasLogin, signInId } from '@/shop/account/myAccount.selectors';
import { loadCart } from '@/shop/cart/cart.load';
import {
  cartIdSelector,
  cartItemsSelector,
  isCartBookedSelector,
  isProcessingCart,
  namesOfLines,
} from '@/shop/cart/cart.selectors';
import { firstCartItemProductType } from '@/shop/cart/firstCartItem.selectors';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { Indicator, Snackbar } from '@/ui';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { MultiStep, type Step } from '@/ui/wizard/MultiStep';
import { BillingProfileIcon } from './BillingProfileIcon';
import { BillingReviewPage } from './BillingReviewPage';
import { BillingShowTimer } from './BillingShowTimer';
import { BillingConfirmationPage } from './confirmation/BillingConfirmationPage';
import { useWayOut } from './confirmation/useWayOut';
import { BillingCheckoutFooter } from './footer/BillingCheckoutFooter';
import { BillingPaymentPage } from './payment/BillingPaymentPage';
import type { CheckoutProduct } from './steps';

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    Billing: { productType?: ProductType; cartId?: Id };
  }
}

/** The checkout: review, payment, confirmation. */
export const Billing = ({ navigation }: ScreenProps<'Billing'>) => {
  const [title, setTitle] = useState(REVIEW);
  const isConfirmation = title === CONFIRMATION;
  useOwnMessages();
  return (
    <Checkout
      key={useVisit(isConfirmation)}
      givenType={navigation.params.productType}
      title={title}
      setTitle={setTitle}
      isConfirmation={isConfirmation}
      leave={() => navigation.navigate('Home')}
    />
  );
};

/** What the checkout has told is no news elsewhere; only that the cart was booked before, which ends both. */
const useOwnMessages = () => {
  const { getState } = useStore();
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return undefined;
    return () => {
      if (cartIdSelector(getState())) Snackbar.dismiss();
    };
  }, [isInFront, getState]);
};

/**
 * Counts up when the shopper comes back to it with another cart, or somebody else has signed in: then nothing is right that
 * was typed here.
 */
const useVisit = (isConfirmation: boolean): number => {
  const { getState } = useStore();
  const isInFront = useIsInFront();
  const [visit, setVisit] = useState(0);
  const left = useRef<{ lines: string; signInId?: number }>(undefined);

  const comeBack = useEffectEvent(() => {
    const state = getState();
    if (!left.current) return;
    const { lines, signInId: before = signInId(state) } = left.current;
    const isOver = isConfirmation && !isCartBookedSelector(state);
    if (isOver || lines !== namesOfLines(state) || before !== signInId(state)) setVisit(visit + 1);
  });

  useEffect(() => {
    if (!isInFront) return undefined;
    comeBack();
    return () => {
      const state = getState();
      // A guest who signs in keeps what they have typed.
      left.current = { lines: namesOfLines(state), signInId: hasLogin(state) ? signInId(state) : undefined };
    };
  }, [isInFront, getState]);

  return visit;
};

interface CheckoutProps {
  givenType?: ProductType;
  title: string;
  setTitle: (title: string) => void;
  isConfirmation: boolean;
  leave: () => void;
}

const Checkout = ({ givenType, title, setTitle, isConfirmation, leave }: CheckoutProps) => {
  const dispatch = useDispatch();
  const firstType = useSelector(firstCartItemProductType);
  const productType = firstType ?? givenType;
  const isBooked = useSelector(isCartBookedSelector);
  const isBusy = useSelector(isProcessingCart);
  const isUnderWay = useIsUnderWay();
  // A booked cart is on its way to the confirmation, whatever the service has said of its lines.
  const hasNothing = useSelector((state) => cartItemsSelector(state).length === 0) && !isBooked && !isConfirmation;
  const isSettled = !isBusy && !isUnderWay;
  const [goBack, setGoBack] = useState<{ run?: () => void }>({});

  const goToShop = useWayOut(isConfirmation);
  useCartErrors(leave);
  useBackToShop(isConfirmation, goToShop);

  return (
    <Indicator fullScreen shouldDisplay={!isSettled}>
      <NewOrder />
      <LayoutStaticHeader
        title={hasNothing && isSettled ? 'Billing' : title}
        cart={!isConfirmation}
        rightIcons={isConfirmation ? undefined : <BillingProfileIcon />}
        onLeftElementPress={goBack.run}
      >
        {hasNothing ? (
          <EmptyCart isSettled={isSettled} onRetry={async () => void (await dispatch(restoreCart()))} />
        ) : (
          <>
            {!isBooked && <BillingShowTimer productType={productType} />}
            <MultiStep
              steps={steps}
              hideLabels
              // A booked cart has nothing left to pay, which a page that fades out would show.
              animate={!isBooked}
              extraProps={{ productType }}
              getCurrentTitle={setTitle}
              getCurrentBackStatus={(run) => setGoBack({ run })}
              finalStepFunc={goToShop}
              stepButton={(wizard) => <BillingCheckoutFooter {...wizard} />}
            />
          </>
        )}
      </LayoutStaticHeader>
    </Indicator>
  );
};

/** Loads the cart and empties the forms. It stands before the steps, whose fields store their first choices by themselves. */
const NewOrder = () => {
  const { dispatch, getState } = useStore();
  useLayoutEffect(() => {
    void dispatch(loadCart(cartIdSelector(getState())));
    dispatch(resetForm(guestInfoForm));
    dispatch(resetForm(billingForm));
  }, [dispatch, getState]);
  return null;
};

/** From the confirmation the phone's back button leaves, too: a step back would ask to pay again. */
const useBackToShop = (isConfirmation: boolean, leave: () => void) => {
  const isInFront = useIsInFront();
  const press = useEffectEvent(() => {
    const isOver = isInFront && isConfirmation;
    if (isOver) leave();
    return isOver;
  });
  // Subscribed after the wizard, and so called before it.
  useEffect(() => onBackPress(() => press()), []);
};

const REVIEW = 'Review Order';
const CONFIRMATION = 'Confirmation';

const step = (label: string, icon: string, component: Step<CheckoutProduct>['component']): Step<CheckoutProduct> => ({
  label,
  icon,
  component,
  iconColor: COLOR.white,
  // Only the footer and the way back lead from one to another.
  disabled: true,
});

const steps = [
  step(REVIEW, 'person', BillingReviewPage),
  step('Payment Information', 'credit-card', BillingPaymentPage),
  step(CONFIRMATION, 'check', BillingConfirmationPage),
];
