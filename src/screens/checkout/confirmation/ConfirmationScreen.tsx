import { StyleSheet } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { Surface } from '@/ui';
import { Header } from '@/ui/header/Header';
import { BillingScrollView } from '../BillingScrollView';
import { BillingCheckoutFooter } from '../footer/BillingCheckoutFooter';
import { STEP } from '../steps';
import { Confirmation } from './Confirmation';

/** The confirmation by itself, for those who left the checkout while it was still paying. */
export const ConfirmationScreen = () => {
  const { popToTop } = useNavigator();
  return (
    <Header title="Confirmation" isSearchable={false} cart={false} onLeftElementPress={popToTop}>
      <Surface style={styles.page}>
        <BillingScrollView>
          <Confirmation />
        </BillingScrollView>
        <BillingCheckoutFooter currentStep={STEP.CONFIRMATION} next={popToTop} />
      </Surface>
    </Header>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: SPACE.lg } });
