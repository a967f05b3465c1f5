import { StyleSheet } from 'react-native';
import { SIZE } from '@/core/theme/design.tokens';
import { COLOR } from '@/core/theme/palette';
import { Button, Text } from '@/ui';
import type { ButtonProps } from '@/ui/pressables/Button';
import { useTheme } from '@/ui/theme';
import { ApplePayMark, GooglePayMark, PayPalMark } from './WalletMarks';

type WalletButtonProps = Omit<ButtonProps<undefined>, 'children' | 'title' | 'color'>;

export const PAYPAL_BUTTON = { color: 'rgb(255, 194, 81)', rippleColor: COLOR.white, shadeColor: COLOR.white } as const;
export const APPLE_PAY_BUTTON = { color: COLOR.black, rippleColor: COLOR.white, shadeColor: COLOR.white } as const;
export const GOOGLE_PAY_BUTTON = {
  color: COLOR.transparent,
  rippleColor: COLOR.black,
  shadeColor: COLOR.black,
} as const;

export const PayPalButton = ({ style, ...rest }: WalletButtonProps) => (
  <Button {...rest} {...PAYPAL_BUTTON} plain aria-label="Pay with PayPal" style={[styles.button, style]}>
    <Text style={styles.payWith}>{'Pay with '}</Text>
    <PayPalMark size={22} />
  </Button>
);

export const ApplePayButton = ({ style, ...rest }: WalletButtonProps) => (
  <Button {...rest} {...APPLE_PAY_BUTTON} plain aria-label="Book with Apple Pay" style={[styles.button, style]}>
    <Text style={styles.bookWith}>Book with</Text>
    <ApplePayMark size={20} color={COLOR.white} />
  </Button>
);

export const GooglePayButton = ({ style, ...rest }: WalletButtonProps) => {
  const { colors } = useTheme();
  return (
    <Button
      {...rest}
      {...GOOGLE_PAY_BUTTON}
      plain
      aria-label="Pay with Google Pay"
      style={[styles.button, { borderWidth: 1, borderColor: colors.text }, style]}
    >
      <GooglePayMark size={24} color={rest.disabled ? colors.disabled : colors.text} />
    </Button>
  );
};

const styles = StyleSheet.create({
  // On narrow phones the mark stands below the words.
  button: { width: '100%', flexShrink: 1, flexWrap: 'wrap', alignContent: 'center', minHeight: SIZE.button },
  payWith: { fontSize: 17, fontWeight: '700' },
  bookWith: { fontSize: 20 },
});
