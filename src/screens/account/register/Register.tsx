import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { UNREACHABLE_TEXT } from '@/api/records/messages';
import { focusFirstFault } from '@/core/forms/commitRegistry';
import { signupForm } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector, useStore } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { delay } from '@/core/util/timing';
import { useNavigator } from '@/navigation/toolkit';
import { dismissKeyboard } from '@/platform/keyboard';
import { updateMyAccountStatus } from '@/shop/account/myAccount.actions';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { logoutNative, registerProfileNative } from '@/shop/account/myAccount.nativeActions';
import {
  accountStatus,
  isFetching,
  isUserRegistered,
  userRegisterEmailAddress,
  userRegisterResultSelector,
} from '@/shop/account/myAccount.selectors';
import { MainButton, showError, Text } from '@/ui';
import { Form } from '@/ui/forms';
import { useTheme } from '@/ui/theme';
import { useAnnounced } from '@/ui/useAnnounced';
import { EmailField, NameFields, PasswordField } from '../accountFields';
import { AccountPanel } from '../AccountPanel';
import { MailSent } from '../MailSent';
import { ThirdPartyLogin } from '../thirdParty/ThirdPartyLogin';

/** Makes an account for a shopper, who then confirms it by a mail. */
export const Register = () => {
  const { dispatch, getState } = useStore();
  const isDone = useSelector((state) => isUserRegistered(state) && isJustSent(state));

  useEffect(() => {
    // A login can be under way as a link leads here.
    const isSignedIn = isFetching(getState()) || accountStatus(getState()) === MY_ACCOUNT_STATUS.LOGGED_IN;
    if (!isSignedIn) dispatch(updateMyAccountStatus(MY_ACCOUNT_STATUS.INITIAL));
  }, [dispatch, getState]);

  if (isDone)
    return (
      <AccountPanel>
        <RegisterSuccess />
      </AccountPanel>
    );
  return (
    <AccountPanel title="Create your account">
      <RegisterForm />
      <ThirdPartyLogin register />
    </AccountPanel>
  );
};

/** The result of a registration stays on the device. It only counts for one that this screen has just sent. */
const isJustSent = (state: AppState) => accountStatus(state) === MY_ACCOUNT_STATUS.COMPLETE;

const RegisterForm = () => {
  const { dispatch, getState } = useStore();

  const register = async () => {
    // The return key and the button can both be pressed before the screen is covered.
    if (isFetching(getState())) return;
    dismissKeyboard();
    await dispatch(registerProfileNative(signupForm));
    // Nothing has been sent.
    if (accountStatus(getState()) !== MY_ACCOUNT_STATUS.INITIAL) return;
    showError('There are errors with your login, please adjust to continue!');
    // Once the cover has gone.
    await delay(0);
    focusFirstFault();
  };

  return (
    <>
      <Form formSelector={signupForm}>
        <NameFields required />
        <EmailField />
        <PasswordField isNew onSubmitEditing={register} />
      </Form>
      <RegisterError />
      <Text style={styles.rules}>
        Your password must be at least 7 characters in length, contain at least 1 number, 1 upper case letter, 1 lower
        case letter, and a special character.
      </Text>
      <MainButton
        title="Register"
        onPress={register}
        i13nModel={{ type: TYPES.BUTTON, category: 'Create Account', action: ACTIONS.SUBMIT, label: 'Register' }}
      />
    </>
  );
};

/**
 * Why there is no account yet: each reason of the service, or that there was no response. It stands where it is in sight
 * after the return key and after the button, also on small phones.
 */
const RegisterError = () => {
  const { colors } = useTheme();
  const { status, Errors } = useSelector(userRegisterResultSelector);
  const isRefused = useSelector(isJustSent) && status === MY_ACCOUNT_STATUS.ERROR;
  const reasons = [Errors?.Error ?? []].flat().flatMap(({ Description }) => Description || []);
  const text = isRefused ? reasons.join('\n') || UNREACHABLE_TEXT : undefined;
  useAnnounced(text);
  return (
    text && (
      <Text role="alert" style={[TYPE.body, { color: colors.errorWord }]}>
        {text}
      </Text>
    )
  );
};

const RegisterSuccess = () => {
  const dispatch = useDispatch();
  const { navigate } = useNavigator();
  return (
    <MailSent
      email={useSelector(userRegisterEmailAddress)}
      purpose="for a link to verify your account."
      // Somebody else's login that has run out can still be held, with all that they have typed.
      onRetry={() => dispatch(logoutNative())}
      leadOn="Go to Login"
      onLeadOn={() => navigate('Login')}
    />
  );
};

const styles = StyleSheet.create({
  rules: { ...TYPE.small, marginTop: SPACE.sm, marginBottom: SPACE.md },
});
