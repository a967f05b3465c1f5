import { StyleSheet } from 'react-native';
import { guestInfoForm } from '@/core/forms/forms.selectors';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { defaultPhone } from '@/shop/account/myAccount.selectors';
import { cartItemsSelector, containsTourOrAttraction } from '@/shop/cart/cart.selectors';
import { Text } from '@/ui';
import { Form, TextField } from '@/ui/forms';
import { EmailField, phoneProps } from './ContactFields';
import { TravelerFields } from './TravelerFields';

/** In the review of a single item: who travels, and how to reach them. */
export const BillingTravelerInfo = () => {
  const cartItems = useSelector(cartItemsSelector);
  const asksForPhone = useSelector(containsTourOrAttraction);
  const phone = useSelector(defaultPhone);
  return (
    <>
      <Text role="heading" style={styles.title}>
        TRAVELER INFORMATION
      </Text>
      <Form storesWhileTyping formSelector={guestInfoForm}>
        {cartItems.map((item, index) => (
          <TravelerFields key={index} cartItem={item} cartItemIdx={index} />
        ))}
        <EmailField />
        {asksForPhone && <TextField {...phoneProps} defaultValue={phone} />}
      </Form>
    </>
  );
};

const styles = StyleSheet.create({ title: { ...TYPE.row, marginTop: SPACE.sm, fontWeight: '700' } });
