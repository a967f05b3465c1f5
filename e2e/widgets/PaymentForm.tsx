import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { committedValues } from '@/core/forms/committedValues';
import { billingForm } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatMessage } from '@/platform/messages';
import { MainButton, Text } from '@/ui';
import { CreditCardField, Dropdown, Form, makeValidators, TextField } from '@/ui/forms';

const validators = makeValidators(formatMessage, {
  required: { defaultMessage: 'Field is required.' },
  properName: { defaultMessage: 'Must contain {min} to {max} characters.' },
  creditCard: { defaultMessage: 'Invalid card number' },
  ccExpMonth: { defaultMessage: 'Month is in the past.' },
  ccCvn: { defaultMessage: 'Must be {min} to {max} digits' },
  postalCode: { defaultMessage: 'Invalid postal code for {country}.' },
});

const required = validators().required();
const name = validators().required().properName({ min: 2 });
const card = validators().creditCard();
const cvv = validators().required().ccCvn();

const months = Array.from({ length: 12 }, (_, month) => ({ label: String(month + 1).padStart(2, '0'), value: month }));
const thisYear = new Date().getFullYear();
const years = Array.from({ length: 20 }, (_, i) => ({ label: String(thisYear + i), value: thisYear + i }));
const countries = [
  { label: 'UNITED STATES', value: 'US' },
  { label: 'CANADA', value: 'CA' },
  { label: '──────────', value: '-', disabled: true },
  { label: 'GERMANY', value: 'DE' },
];

/** A form at work: fields that depend on one another, and a commit that waits for all of them. */
export const PaymentForm = () => {
  const dispatch = useDispatch();
  const { getState } = useStore<AppState>();
  const year = useSelector((state) => billingForm(state).values.ccExpYear);
  const country = useSelector((state) => billingForm(state).values.ccCountry);
  const [outcome, setOutcome] = useState('');

  const pay = async () => {
    const values = await committedValues(billingForm, { dispatch, getState });
    setOutcome(values ? `Paid with card ${values.ccNumber} from ${values.ccCountry}` : 'Not paid');
  };

  return (
    <>
      <Form formSelector={billingForm}>
        <View style={styles.row}>
          <TextField
            label="First Name"
            fieldKey="ccFirstName"
            validate={name}
            returnKeyType="next"
            containerStyle={styles.half}
          />
          <TextField
            label="Last Name"
            fieldKey="ccLastName"
            validate={name}
            returnKeyType="next"
            containerStyle={styles.half}
          />
        </View>
        <CreditCardField label="Card Number" fieldKey="ccNumber" validate={card} keyboardType="number-pad" />
        <View style={styles.row}>
          <Dropdown
            label="Expiration Month"
            fieldKey="ccExpMo"
            options={months}
            validate={validators().required().ccExpMonth({ year })}
            validateOn="change"
            relatedFieldValues={[year]}
            containerStyle={styles.half}
          />
          <Dropdown
            label="Expiration Year"
            fieldKey="ccExpYear"
            options={years}
            validate={required}
            validateOn="change"
            containerStyle={styles.half}
          />
        </View>
        <View style={styles.row}>
          <TextField
            label="CVV"
            fieldKey="ccCvv"
            validate={cvv}
            secureTextEntry
            keyboardType="number-pad"
            containerStyle={styles.half}
          />
          <TextField
            label="Zip/Postal Code"
            fieldKey="ccPostalCode"
            validate={validators().required().postalCode({ country })}
            relatedFieldValues={[country]}
            containerStyle={styles.half}
          />
        </View>
        <Dropdown
          label="Country"
          fieldKey="ccCountry"
          options={countries}
          defaultValue="US"
          validate={required}
          validateOn="change"
        />
      </Form>
      <MainButton title="Place Order" onPress={pay} />
      <Text role="status" style={TYPE.body}>
        {outcome}
      </Text>
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.md },
  half: { flex: 1, marginVertical: 10 },
});
