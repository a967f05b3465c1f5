import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { profileForm } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { COLUMN, SPACE } from '@/core/theme/design.tokens';
import { KeyboardScroll } from '@/platform/keyboard';
import { formatMessage } from '@/platform/messages';
import { useInsets } from '@/platform/safeArea';
import { DrawerAccountHeader } from '@/screens/shared/DrawerAccountHeader';
import {
  defaultEmail,
  defaultFirstName,
  defaultLastName,
  defaultPhone,
  hasLogin,
  hasUserProfileError,
  isFetching as isFetchingLogin,
  isFetchingUserProfile,
} from '@/shop/account/myAccount.selectors';
import { Indicator, MainButton, showError } from '@/ui';
import { Form, makeValidators, TextField } from '@/ui/forms';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { useTheme } from '@/ui/theme';
import { NameFields } from '../accountFields';
import { saveProfile } from './saveProfile';

/** The shopper's name and addresses, to be changed. The avatar loads them where they are missing. */
export const Account = () => {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const { bottom } = useInsets();
  const [isSaving, setIsSaving] = useState(false);
  const wasSaved = useRef(false);
  // The renewal of a login covers nothing: it can take long on a bad network.
  const isSigningIn = useSelector((state) => isFetchingLogin(state) && !hasLogin(state));
  const isFetching = useSelector(isFetchingUserProfile);
  const hasFailed = useSelector(hasUserProfileError);

  // An earlier failure is no news: the profile is being loaded again.
  const hadFailed = useRef(hasFailed);
  useEffect(() => {
    if (hasFailed && !hadFailed.current && !wasSaved.current) showError('Profile information did not load');
    hadFailed.current = hasFailed;
  }, [hasFailed]);

  const save = async () => {
    wasSaved.current = true;
    setIsSaving(true);
    await dispatch(saveProfile()).finally(() => setIsSaving(false));
  };
  return (
    <LayoutStaticHeader title="Account Information">
      <Indicator fullScreen shouldDisplay={isSaving || isFetching || isSigningIn}>
        <View style={[styles.person, { backgroundColor: colors.background, borderBottomColor: colors.line }]}>
          <DrawerAccountHeader onlyAvatar />
        </View>
        <KeyboardScroll
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.form, { paddingBottom: bottom + SPACE.lg }]}
        >
          <AccountInformation />
          <MainButton title="Update Profile" capitals={false} onPress={save} style={styles.button} />
        </KeyboardScroll>
      </Indicator>
    </LayoutStaticHeader>
  );
};

const AccountInformation = () => {
  const firstName = useSelector(defaultFirstName);
  const lastName = useSelector(defaultLastName);
  const email = useSelector(defaultEmail);
  const phone = useSelector(defaultPhone);
  return (
    <Form formSelector={profileForm}>
      <NameFields firstName={firstName} lastName={lastName} />
      <TextField
        fieldKey="emailAddress"
        label="Email"
        defaultValue={email}
        validate={emailRules}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        keyboardType="email-address"
        returnKeyType="next"
      />
      <TextField
        fieldKey="phoneNumber"
        label="Phone"
        defaultValue={phone}
        autoComplete="tel"
        keyboardType="phone-pad"
        returnKeyType="done"
      />
    </Form>
  );
};

/** The shopper signs in with the address, so it cannot be erased. */
const emailRules = makeValidators(formatMessage, {
  required: { id: 'profile.error.required', defaultMessage: 'Field is required.' },
  email: { id: 'profile.error.email', defaultMessage: 'Email address is not valid.' },
})()
  .required()
  .email();

const styles = StyleSheet.create({
  person: { height: 100, alignItems: 'center', borderBottomWidth: 1 },
  form: { ...COLUMN, padding: SPACE.lg },
  button: { marginTop: SPACE.lg },
});
