import { StyleSheet, View } from 'react-native';
import { Icon, ICON_TYPES, IconToggle } from '@/ui';
import { CreditCardField, Dropdown, TextField } from '@/ui/forms';
import { useTheme } from '@/ui/theme';
import { Row } from './Row';

const months = ['01', '02', '03'].map((label, month) => ({ label, value: month, disabled: month === 1 }));

/** In each state. The form has the section "Form". */
export const Fields = () => {
  const { colors } = useTheme();
  return (
    <>
      <View>
        <TextField label="First Name" />
        <TextField label="Last Name" defaultValue="Whitfield" autoFocus />
        <TextField label="Email Address" defaultValue="dana@example" errorText="Email address is not valid." />
        <TextField label="Promo Code" defaultValue="SUMMER" busy />
        <TextField label="Promo Code Already Applied" editable={false} />
        <TextField label="Member Since" defaultValue="2020" editable={false} />
        <CreditCardField label="Card Number" defaultValue="378282246310005" />
        <TextField label="Phone Number" type="custom" options={{ mask: '9-999-999-9999' }} defaultValue="17025551234" />
        <CreditCardField
          label="Card Number"
          defaultValue="4111111111111111"
          busy
          end={<Icon name="cc-visa" iconType={ICON_TYPES.AWESOME} size={28} color={colors.text} />}
        />
        <View style={styles.narrow}>
          <TextField
            label="Guest 2 First Name (Room 2)"
            defaultValue="Wilhelmina Constance"
            end={<IconToggle name="photo-camera" aria-label="Scan" color={colors.text} />}
          />
          <TextField
            label="Guest 2 First Name (Room 2)"
            end={<IconToggle name="photo-camera" aria-label="Scan" color={colors.text} />}
          />
        </View>
        <TextField label="Password" defaultValue="secret" secureTextEntry />
      </View>
      <View>
        <Dropdown label="Expiration Month" options={months} />
        <Dropdown label="Expiration Month" options={months} defaultValue="2" />
        <Dropdown label="Expiration Month" options={months} defaultValue="0" errorText="Month is in the past." />
      </View>
      <Row title="Bare">
        <TextField material={false} placeholder="Search" aria-label="Search" />
      </Row>
    </>
  );
};

const styles = StyleSheet.create({
  narrow: { width: 180 },
});
