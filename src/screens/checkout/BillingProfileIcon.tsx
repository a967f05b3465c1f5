import { StyleSheet, View } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { useNavigator } from '@/navigation/toolkit';
import { avatarUrl, fullName, isLoggedInSelector } from '@/shop/account/myAccount.selectors';
import { IconToggle } from '@/ui';
import { Avatar } from '@/ui/widgets/Avatar';

/** Who is signed in; for guests the way to the sign-in, which leads back here. */
export const BillingProfileIcon = () => {
  const { navigate } = useNavigator();
  const isLoggedIn = useSelector(isLoggedInSelector);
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

const styles = StyleSheet.create({ box: { marginHorizontal: 4 } });
