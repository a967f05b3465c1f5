import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { billingForm } from '@/core/forms/forms.selectors';
import { useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { Dropdown, Form, TextField } from '@/ui/forms';
import { BillingCountryField } from './BillingCountryField';
import { BillingCreditCardField } from './BillingCreditCardField';
import { expiryMonthOptions, expiryYearOptions } from './expiryOptions';
import { validators } from './paymentValidators';
import { PostalCodeInputField } from './PostalCodeInputField';

/** The card that pays. */
export const CardForm = () => (
  <Form storesWhileTyping formSelector={billingForm}>
    <View style={styles.row}>
      <TextField
        required
        label="First Name"
        fieldKey="ccFirstName"
        validate={firstName}
        autoComplete="cc-given-name"
        returnKeyType="next"
        containerStyle={styles.half}
      />
      <TextField
        required
        label="Last Name"
        fieldKey="ccLastName"
        validate={lastName}
        autoComplete="cc-family-name"
        returnKeyType="next"
        containerStyle={styles.half}
      />
    </View>
    <BillingCreditCardField required fieldKey="ccNumber" validate={cardNumber} returnKeyType="next" />
    <View style={styles.row}>
      <ExpiryMonthField />
      <Dropdown
        label="Expiration Year"
        fieldKey="ccExpYear"
        options={expiryYearOptions}
        validate={required}
        validateOn="change"
        containerStyle={styles.half}
      />
    </View>
    <View style={styles.row}>
      <TextField
        required
        label="CVV"
        fieldKey="ccCvv"
        validate={cvv}
        secureTextEntry
        // Else phones and browsers offer to keep it as a password.
        autoComplete="cc-csc"
        keyboardType="number-pad"
        returnKeyType="next"
        containerStyle={styles.half}
      />
      <PostalCodeInputField required fieldKey="ccPostalCode" returnKeyType="next" containerStyle={styles.half} />
    </View>
    <BillingCountryField fieldKey="ccCountry" validate={required} validateOn="change" />
  </Form>
);

const required = validators().required();
const firstName = validators().required().properName();
const lastName = validators().required().properName({ min: 2 });
const cardNumber = validators().creditCard();
const cvv = validators().required().ccCvn();

/** Whether a month is over depends on its year. */
const ExpiryMonthField = () => {
  const year = useSelector((state) => billingForm(state).values.ccExpYear);
  const validate = useMemo(() => validators().required().ccExpMonth({ year }), [year]);
  return (
    <Dropdown
      label="Expiration Month"
      fieldKey="ccExpMo"
      options={expiryMonthOptions}
      validate={validate}
      validateOn="change"
      relatedFieldValues={[year]}
      containerStyle={styles.half}
    />
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.md },
  half: { flex: 1, marginVertical: 10 },
});
