import { StyleSheet } from 'react-native';
import { useNavigator } from '@/navigation/toolkit';
import { LinkButton } from '../LinkButton';

export const ForgotPasswordButton = () => {
  const { navigate } = useNavigator();
  return (
    <LinkButton
      title="Forgot password?"
      label="ForgotPassword"
      onPress={() => navigate('ForgotPassword')}
      style={styles.atEnd}
    />
  );
};

const styles = StyleSheet.create({ atEnd: { alignSelf: 'flex-end' } });
