import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { useNavigator } from '@/navigation/toolkit';
import { checkForTokenUpdate } from '@/shop/account/myAccount.nativeActions';
import { avatarUrl, fullName, hasLogin, isLoggedInSelector } from '@/shop/account/myAccount.selectors';
import { IconToggle } from '@/ui';
import { Avatar } from '@/ui/widgets/Avatar';

/** Who is signed in; for guests, and for those whose login can't be renewed, the way to the sign-in, which leads back here. */
export const BillingProfileIcon = () => {
  const { navigate } = useNavigator();
  const isLoggedIn = useIsLoggedIn();
  const name = useSelector(fullName);
  const picture = useSelector(avatarUrl);
  if (!isLoggedIn)
    return (
      <IconToggle
        name="account-circle"
        aria-label="Sign in"
        onPress={() => navigate('LoginModal', { loginFromBilling: true })}
      />
    );
  return (
    <View accessible role="img" aria-label={name} style={styles.box}>
      <Avatar name={name} picture={picture} size={picture ? 30 : 28} />
    </View>
  );
};

/** Renews a login that has run out. Until that has failed, the shopper counts as signed in. */
const useIsLoggedIn = (): boolean => {
  const dispatch = useDispatch();
  const isTokenGood = useSelector(isLoggedInSelector);
  const isHeld = useSelector(hasLogin);
  const [hasTried, setHasTried] = useState(false);
  useEffect(() => {
    if (isTokenGood) return undefined;
    void dispatch(checkForTokenUpdate()).finally(() => setHasTried(true));
    return () => setHasTried(false);
  }, [isTokenGood, dispatch]);
  return isTokenGood || (isHeld && !hasTried);
};

const styles = StyleSheet.create({ box: { marginHorizontal: 4 } });
