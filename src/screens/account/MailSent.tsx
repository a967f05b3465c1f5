import { StyleSheet, View } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { Icon, ICON_TYPES, MainButton, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { LinkButton } from './LinkButton';

interface MailSentProps {
  email?: string;
  /** Ends the sentence "Please check your email at … ". */
  purpose: string;
  onRetry: () => unknown;
  /** The title of the button that leads on. */
  leadOn: string;
  onLeadOn: () => void;
}

/** Tells to which address a mail has gone, and what to do when none arrives. */
export const MailSent = ({ email, purpose, onRetry, leadOn, onLeadOn }: MailSentProps) => {
  const { colors } = useTheme();
  const { routeName } = useNavigator();
  return (
    <View style={styles.panel}>
      <Icon name="send-o" iconType={ICON_TYPES.AWESOME} size={48} color={colors.text} />
      <Text role="heading" style={TYPE.name}>
        Email sent successfully
      </Text>
      <Text style={styles.text}>
        Please check your email at <Text style={[TYPE.body, styles.bold]}>{email}</Text> {purpose}
      </Text>
      <Text style={styles.text}>Didn&apos;t receive the email yet?</Text>
      <View style={styles.retry}>
        <Text style={styles.text}>Please check your spam folder, or</Text>
        <LinkButton title="Try again" onPress={onRetry} />
      </View>
      <MainButton
        title={leadOn}
        onPress={onLeadOn}
        i13nModel={{ type: TYPES.BUTTON, category: routeName, action: ACTIONS.CLICK, label: leadOn }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: SPACE.md },
  // Long addresses break.
  text: { ...TYPE.body, maxWidth: '100%', textAlign: 'center' },
  bold: { fontWeight: '700' },
  retry: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
