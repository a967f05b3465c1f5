import { StyleSheet } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { PAYMENT_TYPES, type PaymentType } from '@/api/api.constants';
import { SIZE, TYPE } from '@/core/theme/design.tokens';
import { Button, COLOR, FadeText, StickyBar } from '@/ui';
import type { ButtonProps } from '@/ui/pressables/Button';
import { STEP } from '../steps';
import { ApplePayButton, GooglePayButton, PayPalButton } from '../wallets/WalletButtons';
import { CartPriceDetails } from './CartPriceDetails';

interface CheckoutButtonProps extends Pick<ButtonProps<undefined>, 'onPress' | 'disabled'> {
  currentStep: number;
  /** Unset when nothing is left to pay. */
  paymentType?: PaymentType;
  title: string;
}

/** The bar of each step: what it costs, and the one thing to press. A wallet pays by a button of its own looks. */
export const CheckoutButton = ({ currentStep, paymentType, title, ...rest }: CheckoutButtonProps) => {
  const WalletButton = currentStep === STEP.PAYMENT && paymentType ? walletButtons[paymentType] : undefined;
  const press = {
    ...rest,
    i13nModel: { type: TYPES.LINK, category: 'PaymentInfo', action: ACTIONS.CLICK, label: paymentType },
  };
  return (
    <StickyBar
      summary={currentStep !== STEP.CONFIRMATION && <CartPriceDetails disabled={currentStep !== STEP.PAYMENT} />}
    >
      {WalletButton ? <WalletButton {...press} /> : <DefaultButton {...press} title={title} />}
    </StickyBar>
  );
};

const DefaultButton = ({ title, ...rest }: ButtonProps<undefined> & { title: string }) => (
  <Button {...rest} aria-label={title} color={COLOR.ardenza.colorArdenzaOrange} style={styles.button}>
    <FadeText title={title} numberOfLines={2} textStyle={styles.title} />
  </Button>
);

const walletButtons: { readonly [type in PaymentType]?: typeof PayPalButton } = {
  [PAYMENT_TYPES.PAYPAL_BRAINTREE]: PayPalButton,
  [PAYMENT_TYPES.APPLE_PAY]: ApplePayButton,
  [PAYMENT_TYPES.GOOGLE_PAY]: GooglePayButton,
};

const styles = StyleSheet.create({
  title: { ...TYPE.button, textAlign: 'center' },
  button: { width: '100%', flexShrink: 1, minHeight: SIZE.button },
});
