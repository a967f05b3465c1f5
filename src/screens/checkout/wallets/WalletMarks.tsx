import { StyleSheet, View } from 'react-native';
import { Icon, ICON_TYPES, Text } from '@/ui';

interface MarkProps {
  /** Of the letters. */
  size: number;
  color: string;
}

/** Without a colour it has PayPal's own two, which need a light ground. */
export const PayPalMark = ({ size, color }: Pick<MarkProps, 'size'> & Partial<MarkProps>) => (
  <Text style={[styles.payPal, { fontSize: size, lineHeight: size * 1.4, color: color ?? '#003087' }]}>
    Pay<Text style={{ color: color ?? '#0079c1' }}>Pal</Text>
  </Text>
);

export const ApplePayMark = (props: MarkProps) => (
  <LogoAndPay {...props} logo="social-apple" iconType={ICON_TYPES.FOUNDATION} />
);

export const GooglePayMark = (props: MarkProps) => (
  <LogoAndPay {...props} logo="google" iconType={ICON_TYPES.AWESOME} />
);

const LogoAndPay = ({ size, color, logo, iconType }: MarkProps & { logo: string; iconType: string }) => (
  <View style={styles.row}>
    <Icon name={logo} iconType={iconType} size={size} color={color} />
    <Text style={{ marginLeft: -size / 5, fontSize: size, lineHeight: size * 1.4, color }}>Pay</Text>
  </View>
);

const styles = StyleSheet.create({
  payPal: { fontWeight: '700', fontStyle: 'italic' },
  row: { flexDirection: 'row', alignItems: 'center' },
});
