import { StyleSheet } from 'react-native';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import { billingForm } from '@/core/forms/forms.selectors';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { defaultPhone } from '@/shop/account/myAccount.selectors';
import { containsTourOrAttraction } from '@/shop/cart/cart.selectors';
import { Text } from '@/ui';
import { Form } from '@/ui/forms';
import { PhoneField } from '@/ui/forms/fields/PhoneField';
import { EmailField, phoneProps } from './ContactFields';

/** After the items of a review: how to reach the shopper. */
export const MultiItemBillingFooter = () => {
  const asksForPhone = useSelector(containsTourOrAttraction);
  const phone = useSelector(defaultPhone);
  return (
    <Form storesWhileTyping formSelector={billingForm}>
      <Text style={styles.question}>Where are we sending the confirmation email?</Text>
      <EmailField onFocus={reportFocus} />
      {asksForPhone && (
        <>
          <Text style={styles.question}>What number do we call in case of a change?</Text>
          <PhoneField {...phoneProps} defaultValue={phone} type="custom" options={phoneMask} />
        </>
      )}
    </Form>
  );
};

const reportFocus = () =>
  AnalyticsTracker.trackEvent({
    category: 'Travelor Info Form Fields',
    action: `${ACTIONS.FOCUS}: Form Field`,
    label: 'Email Address',
  });

const phoneMask = { mask: '9-999-999-999999999' };

const styles = StyleSheet.create({
  // Below what is wrong with the field above it.
  question: { ...TYPE.row, marginTop: SPACE.sm, fontWeight: '700' },
});
