import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Icon, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

export const ConfirmationThankYouMessage = ({ email = '' }: { email?: string }) => {
  const { colors } = useTheme();
  return (
    <View>
      <View style={styles.thanks}>
        <Icon name="thumb-up" color={colors.successWord} />
        <Text style={[styles.words, { color: colors.successWord }]}>Thank you!</Text>
      </View>
      <Text adjustsFontSizeToFit style={styles.email}>
        {'An email confirmation of your order has been sent to '}
        <Text style={{ fontWeight: '700' }}>{email}</Text>
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  thanks: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', columnGap: SPACE.xs },
  words: { ...TYPE.title, fontWeight: '700' },
  email: { ...TYPE.body, textAlign: 'center' },
});
