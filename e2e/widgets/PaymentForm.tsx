import { useState } from 'react';
import { useStore } from 'react-redux';
import { committedValues } from '@/core/forms/committedValues';
import { billingForm } from '@/core/forms/forms.selectors';
import { useDispatch } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { TYPE } from '@/core/theme/design.tokens';
import { CardForm } from '@/screens/checkout/payment/CardForm';
import { MainButton, Text } from '@/ui';

/** A form at work: fields that depend on one another, and a commit that waits for all of them. */
export const PaymentForm = () => {
  const dispatch = useDispatch();
  const { getState } = useStore<AppState>();
  const [outcome, setOutcome] = useState('');

  const pay = async () => {
    const values = await committedValues(billingForm, { dispatch, getState });
    setOutcome(values ? `Paid with card ${values.ccNumber} from ${values.ccCountry}` : 'Not paid');
  };

  return (
    <>
      <CardForm />
      <MainButton title="Place Order" onPress={pay} />
      <Text role="status" style={TYPE.body}>
        {outcome}
      </Text>
    </>
  );
};
