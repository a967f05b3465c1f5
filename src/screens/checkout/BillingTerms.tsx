import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { FEATURES } from '@/core/features/features';
import { featureToggle } from '@/core/features/FeatureToggle';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { Modal, SheetHeader, Text, TextLink } from '@/ui';
import { stripTags } from '@/ui/htmlText';

/** What the shopper agrees to by going on. */
export const BillingTerms = ({ cartItems }: { cartItems: readonly OrderItem[] }) => {
  const { navigate } = useNavigator();
  return (
    <Text style={styles.paragraph}>
      {'By clicking on the "Go to Payment" button below, you acknowledge the following: You agree and accept the '}
      <TextLink onPress={() => showTerms(cartItems)}>{'Terms & Conditions'}</TextLink>
      {', '}
      <TextLink onPress={() => navigate('TermsOfService')}>Terms of Use</TextLink>
      <CovidTerms onPress={() => navigate('Covid19Terms')} />
      {', & '}
      <TextLink onPress={() => navigate('PrivacyPolicy')}>Privacy Policy</TextLink>
    </Text>
  );
};

const CovidTerms = featureToggle(FEATURES.COVID_19_TERMS)(function CovidTerms({ onPress }: { onPress: () => void }) {
  return (
    <>
      {', '}
      <TextLink onPress={onPress}>COVID-19 Terms</TextLink>
    </>
  );
});

const showTerms = (cartItems: readonly OrderItem[]) =>
  Modal.show({
    'aria-label': 'Terms & Conditions',
    HeaderComponent: <SheetHeader title="Terms & Conditions" />,
    children: <BillingTOC cartItems={cartItems} />,
  });

/** The terms of everything in the order. */
const BillingTOC = ({ cartItems }: { cartItems: readonly OrderItem[] }) => (
  <View style={styles.terms}>
    {cartItems
      .flatMap(({ BookingDetails }) => BookingDetails?.Terms?.Term ?? [])
      .map(({ $: text }, index) => (
        <Text key={index} style={TYPE.body}>
          {stripTags(text)}
        </Text>
      ))}
  </View>
);

const styles = StyleSheet.create({
  paragraph: { ...TYPE.small, marginVertical: SPACE.lg, textAlign: 'center' },
  terms: { rowGap: SPACE.md, padding: SPACE.lg },
});
