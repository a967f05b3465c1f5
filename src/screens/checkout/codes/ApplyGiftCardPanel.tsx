import { billingForm, formFieldErrorsSelector } from '@/core/forms/forms.selectors';
import { useSelector, useStore } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { applyGiftCard } from '@/shop/cart/cart.payments';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { runAlone } from '@/shop/cart/oneAtATime';
import { Modal, Snackbar, Text } from '@/ui';
import { CodeEntry } from './CodeEntry';
import { GC_FIELD_KEY } from './codes';

/** Pays with a gift card what is on it. */
export const ApplyGiftCardPanel = () => {
  const { dispatch, getState } = useStore();
  const isPaid = useSelector((state) => balanceDue(state) <= 0);
  if (isPaid) return <Text style={[TYPE.body, { fontWeight: '700' }]}>Your gift card(s) covered your balance.</Text>;

  const apply = () =>
    runAlone(async () => {
      Snackbar.dismiss();
      await dispatch(applyGiftCard(GC_FIELD_KEY));
      // What is wrong stands beside the field.
      const error = formFieldErrorsSelector(getState(), { formSelector: billingForm, fieldKey: GC_FIELD_KEY });
      if (!error) Modal.dismiss();
    });

  return (
    <CodeEntry
      fieldKey={GC_FIELD_KEY}
      label="Gift Card Number"
      keyboardType="numbers-and-punctuation"
      action={{ title: 'Apply', about: 'gift card', run: apply }}
    />
  );
};
