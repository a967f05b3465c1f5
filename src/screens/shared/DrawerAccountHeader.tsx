import { StyleSheet, View } from 'react-native';
import { useSelector, useStore } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { MY_ACCOUNT_STATUS } from '@/shop/account/myAccount.constants';
import { getUserProfileNative } from '@/shop/account/myAccount.nativeActions';
import {
  accountStatus,
  avatarUrl,
  defaultEmail,
  fullName,
  hasLogin,
  isUserProfileDue,
} from '@/shop/account/myAccount.selectors';
import { Icon, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { Avatar } from '@/ui/widgets/Avatar';
import { useRenewedLogin } from './useRenewedLogin';

/** Who is signed in. A press leads to the orders, or to the sign-in. */
export const DrawerAccountHeader = ({ onlyAvatar = false }: { onlyAvatar?: boolean }) => {
  const { colors } = useTheme();
  const { dispatch, getState } = useStore();
  const { closeDrawer, navigate, replace, params } = useNavigator();
  const isLoggedIn = useSelector(hasLogin);
  const status = useSelector(accountStatus);
  const name = useSelector(fullName);
  const email = useSelector(defaultEmail);
  const picture = useSelector(avatarUrl);
  useRenewedLogin(async () => {
    if (isUserProfileDue(getState())) await dispatch(getUserProfileNative());
  });

  const press = () => {
    closeDrawer();
    if (status === MY_ACCOUNT_STATUS.LOGGED_IN) return;
    if (isLoggedIn) replace('Orders');
    else navigate('LoginModal', { loginFromBilling: params.loginFromBilling === true });
  };

  if (!isLoggedIn)
    return (
      <Ripple onPress={press} style={[styles.block, styles.guest]}>
        <Icon name="account-circle" size={40} color={colors.text} />
        <Text style={styles.signIn}>SIGN IN</Text>
      </Ripple>
    );
  return (
    <Ripple onPress={press} aria-label={onlyAvatar ? name : undefined} style={styles.block}>
      <Avatar name={name} picture={picture} />
      {!onlyAvatar && (
        <View style={styles.words}>
          {picture && (
            <Text numberOfLines={1} style={TYPE.bar}>
              {name}
            </Text>
          )}
          <Text numberOfLines={1} style={TYPE.body}>
            {email}
          </Text>
        </View>
      )}
    </Ripple>
  );
};

const styles = StyleSheet.create({
  block: { flex: 1, justifyContent: 'center', paddingHorizontal: SPACE.lg + SPACE.xs },
  guest: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', paddingLeft: SPACE.sm },
  signIn: { ...TYPE.row, letterSpacing: 0.35 },
  words: { marginTop: SPACE.md },
});
