import { alert } from '@/platform/alert';
import { facebookKit } from '@/platform/signIn/facebook';
import { statusBar } from '@/platform/statusBar';
import type { ThirdPartyInfo } from '@/shop/account/myAccount.types';
import { Icon, ICON_TYPES } from '@/ui';
import { useTheme } from '@/ui/theme';
import { LOGIN_PROVIDER } from './loginProvider';
import { type ProviderButtonProps, ThirdPartyLoginButton } from './ThirdPartyLoginButton';

export const FacebookLoginButton = (props: ProviderButtonProps) => {
  const { dark, colors } = useTheme();
  return (
    <ThirdPartyLoginButton
      {...props}
      provider={LOGIN_PROVIDER.FACEBOOK}
      title="Facebook"
      icon={
        <Icon
          name="facebook-square"
          iconType={ICON_TYPES.AWESOME}
          size={28}
          color={dark ? colors.text : FACEBOOK_BLUE}
        />
      }
      getAccount={getAccount}
    />
  );
};

const FACEBOOK_BLUE = '#385898';

const getAccount = async (): Promise<ThirdPartyInfo | undefined> => {
  const token = await logIn();
  if (!token) return undefined;
  const { accessToken, applicationID } = token;
  try {
    const profile = await facebookKit.graph('/me', accessToken, { fields: 'picture,email,name,first_name,last_name' });
    return { id: applicationID, accessToken, ...profile };
  } catch (reason) {
    alert('An error has occurred with Facebook login, please try again!');
    throw reason;
  }
};

const logIn = async () => {
  // Facebook's page is white.
  statusBar.setStyle('dark-content');
  try {
    const { isCancelled } = await facebookKit.logIn(['public_profile', 'email']);
    return isCancelled ? undefined : await facebookKit.currentToken();
  } finally {
    statusBar.setStyle('light-content');
  }
};

/** After a failed sign-in: the next try asks the shopper anew what the app may know of them. */
export const takeBackFacebookPermission = async (): Promise<void> => {
  const token = await facebookKit.currentToken();
  if (!token?.accessToken) return;
  try {
    await facebookKit.graph('me/permissions/', token.accessToken, {}, 'DELETE');
    await facebookKit.logOut();
  } catch (reason) {
    alert(`Error fetching data: ${String(reason)}`);
  }
};
