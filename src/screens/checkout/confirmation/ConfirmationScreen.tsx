import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { confirmationSel } from '@/shop/checkout/confirmation.selectors';
import { EmptyPage, Surface } from '@/ui';
import { Header } from '@/ui/header/Header';
import { BillingScrollView } from '../BillingScrollView';
import { BillingCheckoutFooter } from '../footer/BillingCheckoutFooter';
import { STEP } from '../steps';
import { Confirmation } from './Confirmation';
import { useWayOut } from './useWayOut';

/** The confirmation by itself, for those who left the checkout while it was still paying. A link finds no order. */
export const ConfirmationScreen = () => {
  const { getState } = useStore();
  // As it was at first: the store forgets the order while the page still slides away.
  const [hasOrder] = useState(() => confirmationSel(getState()).Order !== undefined);
  const leave = useWayOut();
  return (
    <Header title="Confirmation" isSearchable={false} cart={false} onLeftElementPress={leave}>
      <Surface style={styles.page}>
        {hasOrder ? (
          <BillingScrollView>
            <Confirmation />
          </BillingScrollView>
        ) : (
          <EmptyPage icon="receipt" title="NO NEW ORDER" text="All that you have booked is in your orders." />
        )}
        <BillingCheckoutFooter currentStep={STEP.CONFIRMATION} next={leave} />
      </Surface>
    </Header>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: SPACE.lg } });
