import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import { createLogger } from '@/core/logger/logger';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import type { ThirdPartyInfo } from '@/shop/account/myAccount.types';
import { Button, COLOR, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import type { LoginProvider } from './loginProvider';

const logger = createLogger('orbel-app-adnz-native:ThirdPartyLoginButton');

export interface ProviderButtonProps {
  onAccount: (account: ThirdPartyInfo) => Promise<void>;
}

interface ThirdPartyLoginButtonProps extends ProviderButtonProps {
  provider: LoginProvider;
  title: string;
  icon: ReactNode;
  /** Has the provider ask the shopper. Gives nothing when they cancel. */
  getAccount: () => Promise<ThirdPartyInfo | undefined>;
}

/** What fails at the provider is only logged: its own sheet has told the shopper. */
export const ThirdPartyLoginButton = ({ provider, title, icon, getAccount, onAccount }: ThirdPartyLoginButtonProps) => {
  const { colors } = useTheme();
  const { routeName } = useNavigator();
  const press = async () => {
    try {
      const account = await getAccount();
      if (account) await onAccount({ ...account, thirdPartyType: provider });
    } catch (reason) {
      logger.error(provider, reason);
    }
  };
  return (
    <Button
      color={COLOR.transparent}
      onPress={press}
      i13nModel={{
        type: TYPES.BUTTON,
        category: `ThirdParty_${routeName}`,
        action: ACTIONS.CLICK,
        label: provider,
      }}
      style={styles.button}
    >
      {icon}
      <Text style={[TYPE.small, { color: colors.text }]}>{title}</Text>
    </Button>
  );
};

const styles = StyleSheet.create({
  button: { flex: 1, flexDirection: 'column', minWidth: 0, minHeight: 50, paddingVertical: SPACE.xs },
});
