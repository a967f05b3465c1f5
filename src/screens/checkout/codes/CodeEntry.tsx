import { StyleSheet, View } from 'react-native';
import { billingForm, fieldText } from '@/core/forms/forms.selectors';
import { useSelector } from '@/core/store/hooks';
import { SIZE, SPACE } from '@/core/theme/design.tokens';
import { delay } from '@/core/util/timing';
import { COLOR, MainButton } from '@/ui';
import { Form, TextField, type TextFieldProps } from '@/ui/forms';

interface CodeEntryProps extends Omit<TextFieldProps, 'fieldKey'> {
  fieldKey: string;
  /** The button beside the field. It is off while the form holds nothing for the field. */
  action: { title: 'Apply' | 'Remove'; about: string; run: () => unknown };
}

/** A code of the billing form, and the button that does something with it. */
export const CodeEntry = ({ fieldKey, action, ...field }: CodeEntryProps) => {
  const isEmpty = useSelector((state) => !fieldText(billingForm(state).values, fieldKey));
  return (
    <View style={styles.row}>
      <Form formSelector={billingForm} style={styles.field}>
        <TextField
          {...field}
          fieldKey={fieldKey}
          validateOn="change"
          onChangeDebounceMs={0}
          returnKeyType="done"
          // Else keyboards keep the number, which is as good as money, and offer it to whoever types next.
          autoCorrect={false}
          // By then the form holds the last letter, too.
          onSubmitEditing={() => void delay(0).then(action.run)}
        />
      </Form>
      <MainButton
        title={action.title}
        aria-label={`${action.title} ${action.about}`}
        capitals={false}
        color={action.title === 'Remove' ? COLOR.red500 : COLOR.ardenza.colorArdenzaOrange}
        disabled={isEmpty}
        onPress={action.run}
        style={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: SPACE.sm },
  field: { flex: 1 },
  // Beside the box of the field, not beside its error.
  button: { width: 'auto', flexShrink: 0, minWidth: 76, height: SIZE.field, marginTop: 15 },
});
