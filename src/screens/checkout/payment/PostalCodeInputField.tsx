import { useMemo } from 'react';
import { billingForm, fieldText } from '@/core/forms/forms.selectors';
import { useSelector } from '@/core/store/hooks';
import { TextField, type TextFieldProps } from '@/ui/forms';
import { validators } from './paymentValidators';

/** Checked anew, by other rules, when another country is chosen. */
export const PostalCodeInputField = (props: TextFieldProps) => {
  const country = useSelector((state) => fieldText(billingForm(state).values, 'ccCountry'));
  const validate = useMemo(() => validators().required().postalCode({ country }), [country]);
  return (
    <TextField
      label="Zip/Postal Code"
      {...props}
      validate={validate}
      relatedFieldValues={[country]}
      autoComplete="postal-code"
      autoCorrect={false}
      maxLength={20}
      // Elsewhere they have letters.
      keyboardType={country === 'US' ? 'number-pad' : 'default'}
    />
  );
};
