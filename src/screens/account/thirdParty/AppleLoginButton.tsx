import { useEffect, useState } from 'react';
import { createLogger } from '@/core/logger/logger';
import { appleKit } from '@/platform/signIn/apple';
import { retrieveAppleUserId, storeAppleUserId } from '@/shop/account/myAccount.secureStorage';
import type { ThirdPartyInfo } from '@/shop/account/myAccount.types';
import { Icon, ICON_TYPES } from '@/ui';
import { useTheme } from '@/ui/theme';
import { jwtClaims } from './jwt';
import { LOGIN_PROVIDER } from './loginProvider';
import { type ProviderButtonProps, ThirdPartyLoginButton } from './ThirdPartyLoginButton';

const logger = createLogger('orbel-app-adnz-native:AppleLoginButton');

/** Only where the phone can sign in with Apple. */
export const AppleLoginButton = (props: ProviderButtonProps) => {
  const { dark, colors } = useTheme();
  const [isSupported, setSupported] = useState(false);
  useEffect(() => void appleKit.isSupported().then(setSupported), []);
  useEffect(() => {
    if (!isSupported) return undefined;
    void logCredentialState();
    return appleKit.onRevoked(() => void forgetRevoked());
  }, [isSupported]);
  if (!isSupported) return null;
  return (
    <ThirdPartyLoginButton
      {...props}
      provider={LOGIN_PROVIDER.APPLE}
      title="Apple"
      icon={<Icon name="apple" iconType={ICON_TYPES.AWESOME} size={28} color={dark ? colors.text : 'black'} />}
      getAccount={getAccount}
    />
  );
};

const forgetRevoked = async () => {
  logger.log('Credential Revoked');
  await storeAppleUserId();
  await logCredentialState();
};

const logCredentialState = async () => {
  try {
    const user = await retrieveAppleUserId();
    logger.log(user ? await appleKit.credentialState(user) : 'N/A');
  } catch (error) {
    logger.log(`Error: ${error instanceof Error && 'code' in error ? String(error.code) : String(error)}`);
  }
};

const getAccount = async (): Promise<ThirdPartyInfo | undefined> => {
  logger.log('Beginning Apple Authentication');
  const account = await appleKit.signIn((await retrieveAppleUserId()) ?? undefined).catch(async (reason) => {
    // It can have been another shopper's, whom this phone no longer knows: the next press begins anew.
    await storeAppleUserId();
    throw reason;
  });
  void logCredentialState();
  if (!account) logger.log('User canceled Apple Sign in.');
  if (!account?.identityToken || !account.user) return undefined;
  await storeAppleUserId(account.user);
  if (account.isLikelyReal) logger.log("I'm a real person!");
  logger.log(`Apple Authentication Completed, ${account.user}, ${account.email ?? ''}`);
  // Apple itself tells the address at the first sign-in only.
  const { email } = jwtClaims(account.identityToken);
  return {
    id: account.user,
    accessToken: account.identityToken,
    secondaryToken: account.authorizationCode ?? undefined,
    email: typeof email === 'string' ? email : undefined,
    first_name: account.fullName?.givenName ?? undefined,
    last_name: account.fullName?.familyName ?? undefined,
  };
};
