import { useRef } from 'react';
import { billingForm, fieldText } from '@/core/forms/forms.selectors';
import { useSelector, useStore } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { applyPromoCode } from '@/shop/cart/cart.payments';
import {
  firstPromoCodeDetailsSelector,
  promoCodeIsQualified,
  promoCodeUnqualifiedReason,
} from '@/shop/cart/cartTotals.selectors';
import { runAlone } from '@/shop/cart/oneAtATime';
import { Modal, showError, Snackbar, Text } from '@/ui';
import { CodeEntry } from './CodeEntry';
import { askToRemovePromoCode, PC_FIELD_KEY } from './codes';

/** Enters a promo code, or gives up the one that is in force. */
export const ApplyPromoCodePanel = () => {
  const { dispatch, getState } = useStore();
  const isApplied = useSelector(promoCodeIsQualified);
  const inForce = useSelector(firstPromoCodeDetailsSelector)?.Name;
  const reason = useSelector(promoCodeUnqualifiedReason);
  const typed = () => fieldText(billingForm(getState()).values, PC_FIELD_KEY).trim();

  /** The sheet is on its way down. "Apply" becomes "Remove" there as soon as the code counts. */
  const isLeaving = useRef(false);

  const apply = () => {
    isLeaving.current = true;
    Modal.dismiss();
    return runAlone(async () => {
      Snackbar.dismiss();
      const applied = await dispatch(applyPromoCode(typed()));
      // After a refusal the cart still has the code from before.
      const whyNot = !applied.error && promoCodeUnqualifiedReason(getState());
      if (whyNot) showError(whyNot);
    });
  };

  const remove = () => {
    if (!isLeaving.current) dispatch(askToRemovePromoCode(typed()));
  };

  return (
    <>
      <CodeEntry
        fieldKey={PC_FIELD_KEY}
        // It can also have been entered at an earlier visit.
        defaultValue={isApplied ? inForce : undefined}
        label={isApplied ? 'Promo Code Already Applied' : 'Enter Promo Code'}
        editable={!isApplied}
        autoCapitalize="characters"
        action={
          isApplied
            ? { title: 'Remove', about: 'promo code', run: remove }
            : { title: 'Apply', about: 'promo code', run: apply }
        }
      />
      {reason && <Text style={TYPE.small}>{reason}</Text>}
    </>
  );
};
