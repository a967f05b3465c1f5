import { googleKit } from '@/platform/signIn/google';
import { CachedImage } from '@/platform/views/CachedImage';
import type { ThirdPartyInfo } from '@/shop/account/myAccount.types';
import { LOGIN_PROVIDER } from './loginProvider';
import { type ProviderButtonProps, ThirdPartyLoginButton } from './ThirdPartyLoginButton';

const mark: number = require('../../../../assets/google.svg');

export const GoogleLoginButton = (props: ProviderButtonProps) => (
  <ThirdPartyLoginButton
    {...props}
    provider={LOGIN_PROVIDER.GOOGLE}
    title="Google"
    icon={<CachedImage source={mark} resizeMode="contain" style={{ width: 28, height: 28, margin: 7 }} />}
    getAccount={getAccount}
  />
);

const getAccount = async (): Promise<ThirdPartyInfo | undefined> => {
  const user = await googleKit.signIn();
  if (!user) return undefined;
  const { idToken } = await googleKit.getTokens();
  return {
    id: user.id,
    accessToken: idToken,
    email: user.email,
    first_name: user.givenName ?? undefined,
    last_name: user.familyName ?? undefined,
  };
};
