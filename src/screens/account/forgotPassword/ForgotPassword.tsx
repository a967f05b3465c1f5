import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { forgotPasswordForm } from '@/core/forms/forms.selectors';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { COLUMN, SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { useInsets } from '@/platform/safeArea';
import { resetPasswordStateAction } from '@/shop/account/myAccount.actions';
import { handleForgotPassword } from '@/shop/account/myAccount.flows';
import {
  hasPasswordRequestError,
  isPasswordRequestComplete,
  passwordEmailSelector,
} from '@/shop/account/myAccount.selectors';
import { MainButton, Text } from '@/ui';
import { Form } from '@/ui/forms';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { useAnnounced } from '@/ui/useAnnounced';
import { EmailField } from '../accountFields';
import { MailSent } from '../MailSent';
import { verificationLink } from './verificationLink';

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    /** Whether the sign-in is the screen below. A link opens this one alone. */
    ForgotPassword: { isOverLogin?: boolean };
  }
}

/** Has the seller send a mail with which a shopper can choose another password. */
export const ForgotPassword = () => {
  const dispatch = useDispatch();
  const { bottom } = useInsets();
  useEffect(() => void dispatch(resetPasswordStateAction()), [dispatch]);
  return (
    <LayoutStaticHeader title="Forgot Password?">
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.page, { paddingBottom: bottom + SPACE.md }]}
      >
        <Step />
      </ScrollView>
    </LayoutStaticHeader>
  );
};

const Step = () => {
  const isSent = useSelector(isPasswordRequestComplete);
  const hasFailed = useSelector(hasPasswordRequestError);
  if (hasFailed) return <ForgotPasswordError />;
  return isSent ? <ForgotPasswordSuccess /> : <ForgotPasswordForm />;
};

const ForgotPasswordForm = () => {
  const dispatch = useDispatch();
  const send = () => dispatch(handleForgotPassword(verificationLink()));
  return (
    <View>
      <Text style={TYPE.body}>Please enter the email address that you used to create your Ardenza account.</Text>
      <Form formSelector={forgotPasswordForm}>
        <EmailField onSubmitEditing={send} />
      </Form>
      <Text style={[TYPE.body, styles.belowField]}>We will email you instructions for resetting your password.</Text>
      <MainButton
        title="Send a password reset email"
        onPress={send}
        i13nModel={{
          type: TYPES.BUTTON,
          category: 'ForgotPassword',
          action: ACTIONS.SUBMIT,
          label: 'Send a password reset email',
        }}
      />
    </View>
  );
};

const ForgotPasswordSuccess = () => {
  const dispatch = useDispatch();
  const { goBack, replace, params } = useNavigator<'ForgotPassword'>();
  const startAnew = () => dispatch(resetPasswordStateAction());
  return (
    <MailSent
      email={useSelector(passwordEmailSelector)}
      purpose="for a link and instructions to reset your password."
      onRetry={startAnew}
      leadOn="Go back to Login"
      onLeadOn={() => {
        startAnew();
        if (params.isOverLogin) goBack();
        else replace('Login');
      }}
    />
  );
};

const ForgotPasswordError = () => {
  const dispatch = useDispatch();
  const text = 'Something went wrong! Please try again.';
  useAnnounced(text);
  return (
    <View>
      <Text role="alert" style={[TYPE.name, styles.last]}>
        {text}
      </Text>
      <MainButton title="Click here to continue" onPress={() => void dispatch(resetPasswordStateAction())} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { ...COLUMN, padding: SPACE.md, paddingTop: SPACE.lg },
  last: { marginBottom: SPACE.lg },
  belowField: { marginTop: SPACE.sm, marginBottom: SPACE.lg },
});
