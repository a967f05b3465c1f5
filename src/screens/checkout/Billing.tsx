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
import { loadCart } from '@/shop/cart/cart.load';
import { settlePromoCodes } from '@/shop/cart/cart.payments';
import { cartIdSelector, cartItemsSelector, isCartBookedSelector, isProcessingCart } from '@/shop/cart/cart.selectors';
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
import { isOutdated, restoreRoomOptions, useVisit } from './useVisit';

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
        onLeftElementPress={hasNothing ? undefined : goBack.run}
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
              onFinish={goToShop}
              stepButton={(wizard) => <BillingCheckoutFooter {...wizard} />}
            />
          </>
        )}
      </LayoutStaticHeader>
    </Indicator>
  );
};

/**
 * Loads the cart and empties the forms, but for names and contacts that were typed for the same lines. It stands before the
 * steps, whose fields store their first choices by themselves.
 */
const NewOrder = () => {
  const store = useStore();
  const hasBegun = useRef(false);
  useLayoutEffect(() => {
    // A change to the code runs effects again.
    if (hasBegun.current) return;
    hasBegun.current = true;
    const { dispatch, getState } = store;
    const isNew = isOutdated(store);
    dispatch(settlePromoCodes());
    void dispatch(loadCart(cartIdSelector(getState())));
    if (isNew) dispatch(resetForm(guestInfoForm));
    dispatch(resetForm(billingForm, isNew ? [] : ['email', 'phone']));
  }, [store]);
  // Only now: it takes the place of first choices.
  useEffect(() => restoreRoomOptions(store), [store]);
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
