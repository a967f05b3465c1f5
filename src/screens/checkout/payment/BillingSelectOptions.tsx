import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTIONS, AnalyticsTracker } from '@/analytics';
import { PAYMENT_TYPES, type PaymentType } from '@/api/api.constants';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { os } from '@/platform/os';
import { payments } from '@/platform/payments';
import { setPaymentType } from '@/shop/checkout/cart.checkout';
import { Divider, Icon, ICON_TYPES, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { ApplePayMark, PayPalMark } from '../wallets/WalletMarks';

interface PaymentOption {
  type: PaymentType;
  title: string;
  icon: string;
}

const card: PaymentOption = { type: PAYMENT_TYPES.CREDIT_CARD, title: 'Credit Card / Debit', icon: 'credit-card' };
const payPal: PaymentOption = { type: PAYMENT_TYPES.PAYPAL_BRAINTREE, title: 'PayPal', icon: 'paypal' };
const applePay: PaymentOption = { type: PAYMENT_TYPES.APPLE_PAY, title: 'Apple Pay', icon: 'social-apple' };
const googlePay: PaymentOption = { type: PAYMENT_TYPES.GOOGLE_PAY, title: 'Google Pay', icon: 'google' };

export const paymentOptionsList: readonly PaymentOption[] = payments
  ? [card, payPal, os === 'ios' ? applePay : googlePay]
  : [card];

/** How the shopper pays. */
export const BillingSelectOptions = () => {
  const dispatch = useDispatch();
  const chosen = useSelector((state) => state.cart.paymentType);

  const choose = (type: PaymentType) => {
    if (type === chosen) return;
    AnalyticsTracker.trackEvent({
      action: ACTIONS.CLICK,
      category: 'Payment Options',
      label: 'paymentOptions',
      type: chosen,
    });
    dispatch(setPaymentType(type));
  };

  return (
    <View role="radiogroup" aria-label="Payment">
      {paymentOptionsList.map((option) => (
        <Fragment key={option.type}>
          <OptionRow option={option} isChosen={option.type === chosen} onPress={() => choose(option.type)} />
          <Divider style={styles.line} />
        </Fragment>
      ))}
    </View>
  );
};

interface OptionRowProps {
  option: PaymentOption;
  isChosen: boolean;
  onPress: () => void;
}

const OptionRow = ({ option: { type, title, icon }, isChosen, onPress }: OptionRowProps) => {
  const { colors, dark } = useTheme();
  const light = isChosen ? colors.primary : colors.text;
  return (
    <Ripple role="radio" aria-checked={isChosen} aria-label={title} onPress={onPress} style={styles.row}>
      {type === payPal.type ? (
        <PayPalMark size={26} color={dark ? colors.text : undefined} />
      ) : type === applePay.type ? (
        <ApplePayMark size={26} color={light} />
      ) : (
        <>
          <View style={styles.icon}>
            <Icon
              name={icon}
              iconType={type === googlePay.type ? ICON_TYPES.AWESOME : undefined}
              size={type === googlePay.type ? 30 : 34}
              color={light}
            />
          </View>
          <Text style={[styles.title, { color: isChosen ? colors.emberWord : colors.text }]}>{title}</Text>
        </>
      )}
      {isChosen && (
        <View style={styles.check}>
          <Icon name="check" size={20} color={colors.primary} />
        </View>
      )}
    </Ripple>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: SIZE.row, paddingHorizontal: SPACE.xs },
  line: { marginVertical: 0 },
  icon: { width: 51, alignItems: 'center' },
  title: { ...TYPE.row, fontSize: 18, marginLeft: SPACE.xs },
  check: { marginLeft: 'auto' },
});
