import { StyleSheet, View } from 'react-native';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { Button, MainButton, Text } from '@/ui';
import { MultiStep, type Step, type StepPageProps } from '@/ui/wizard/MultiStep';

interface PageProps extends StepPageProps {
  order: string;
  confirmation?: string;
}

const page = (title: string) =>
  function Page({ order, confirmation, saveState, getState }: PageProps) {
    return (
      <View style={styles.page}>
        <Text role="heading" style={TYPE.title}>
          {title}
        </Text>
        <Text>{`Order ${order}, visits ${Number(getState().visits ?? 0)}`}</Text>
        {confirmation && <Text>{`Booked as ${confirmation}`}</Text>}
        <Button title="Count a visit" onPress={() => saveState({ visits: Number(getState().visits ?? 0) + 1 })} />
      </View>
    );
  };

const checkout: readonly Step<{ order: string }>[] = [
  { label: 'Review Order', icon: 'person', component: page('Who is picking up?') },
  { label: 'Payment Information', icon: 'credit-card', component: page('How do you pay?') },
  { label: 'Confirmation', icon: 'check', component: page('Enjoy the show') },
];

export const Wizard = () => (
  <View style={styles.box}>
    <MultiStep
      steps={checkout}
      extraProps={{ order: '4711' }}
      stepButton={({ next, currentStep }) => (
        <MainButton
          title={currentStep === 0 ? 'Go to Payment' : 'Place Order'}
          onPress={() => next(currentStep === 1 ? { confirmation: 'ABC-123' } : undefined)}
        />
      )}
    />
  </View>
);

const styles = StyleSheet.create({
  box: { height: 560 },
  page: { padding: SPACE.lg, gap: SPACE.md },
});
