import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigator } from '@/navigation/toolkit';
import { Text, Toolbar } from '@/ui';
import { HEADER_STYLES } from '@/ui/header/Header';
import { useStatusBar } from '@/ui/header/useStatusBar';

interface AccountHeaderProps {
  title: string;
  /** False in the tab, which has nothing to go back to. */
  canClose?: boolean;
  children: ReactNode;
}

/** The header of the sign-in, which may have a close icon. From the checkout, that leads back to the payment. */
export const AccountHeader = ({ title, canClose = true, children }: AccountHeaderProps) => {
  const { goBack, navigate, params } = useNavigator<'Login'>();
  useStatusBar('light-content');
  return (
    <View style={HEADER_STYLES.container}>
      <View style={HEADER_STYLES.status} />
      <Toolbar
        leftElement={canClose ? 'close' : undefined}
        onLeftElementPress={() => (params.loginFromBilling ? navigate('Billing') : goBack())}
        centerElement={<Text style={HEADER_STYLES.textStyle}>{title}</Text>}
        style={{ container: HEADER_STYLES.toolbar }}
      />
      <View style={styles.page}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
