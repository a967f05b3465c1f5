import { StyleSheet, View } from 'react-native';
import { FEATURES } from '@/core/features/features';
import { featureToggle } from '@/core/features/FeatureToggle';
import { useStore } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { loginWithThirdPartyToken, registerWithThirdPartyAccount } from '@/shop/account/myAccount.actions';
import { storePasswordInKeychain } from '@/shop/account/myAccount.secureStorage';
import type { ThirdPartyInfo } from '@/shop/account/myAccount.types';
import { Divider, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { enterAccount } from '../enterAccount';
import { AppleLoginButton } from './AppleLoginButton';
import { FacebookLoginButton } from './FacebookLoginButton';
import { GoogleLoginButton } from './GoogleLoginButton';

/** One tap for those who have an account elsewhere. With `register`, it makes them one here first. */
export const ThirdPartyLogin = featureToggle(FEATURES.THIRD_PARTY_LOGIN)(function ThirdPartyLogin({
  register = false,
}: {
  register?: boolean;
}) {
  const { colors } = useTheme();
  const store = useStore();

  const enterWith = async (account: ThirdPartyInfo) => {
    // One that is kept belongs to another sign-in.
    await storePasswordInKeychain();
    await enterAccount(register ? registerWithThirdPartyAccount(account) : loginWithThirdPartyToken(account), store);
  };

  return (
    <View>
      <View style={styles.heading}>
        <Divider style={styles.line} />
        <Text style={[TYPE.body, { color: colors.quiet }]}>Sign In With One Tap</Text>
        <Divider style={styles.line} />
      </View>
      <View style={styles.row}>
        <FacebookLoginButton onAccount={enterWith} />
        <GoogleLoginButton onAccount={enterWith} />
        <AppleLoginButton onAccount={enterWith} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg, marginTop: SPACE.xl, marginBottom: SPACE.sm },
  line: { flex: 1 },
  row: { flexDirection: 'row' },
});
