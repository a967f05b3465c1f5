import { useEffect, useState } from 'react';
import { appleKit } from '@/platform/signIn/apple';
import { retrieveAppleUserId, storeAppleUserId } from '@/shop/account/myAccount.secureStorage';
import type { ThirdPartyInfo } from '@/shop/account/myAccount.types';
import { Icon, ICON_TYPES } from '@/ui';
import { useTheme } from '@/ui/theme';
import { jwtClaims } from './jwt';
import { LOGIN_PROVIDER } from './loginProvider';
import { type ProviderButtonProps, ThirdPartyLoginButton } from './ThirdPartyLoginButton';

/** Only where the phone can sign in with Apple. */
export const AppleLoginButton = (props: ProviderButtonProps) => {
  const { dark, colors } = useTheme();
  const [isSupported, setSupported] = useState(false);
  useEffect(() => void appleKit.isSupported().then(setSupported), []);
  useEffect(() => (isSupported ? appleKit.onRevoked(() => void storeAppleUserId()) : undefined), [isSupported]);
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

const getAccount = async (): Promise<ThirdPartyInfo | undefined> => {
  const account = await appleKit.signIn((await retrieveAppleUserId()) ?? undefined).catch(async (reason) => {
    // It can have been another shopper's, whom this phone no longer knows: the next press begins anew.
    await storeAppleUserId();
    throw reason;
  });
  if (!account?.identityToken || !account.user) return undefined;
  await storeAppleUserId(account.user);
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
