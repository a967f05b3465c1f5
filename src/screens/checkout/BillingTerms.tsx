import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { featureToggle } from '@/core/features/FeatureToggle';
import { FEATURES } from '@/core/features/native.features';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { useNavigator } from '@/navigation/toolkit';
import { Modal, SheetHeader, Text } from '@/ui';
import { stripTags } from '@/ui/htmlText';
import { useTheme } from '@/ui/theme';

/** What the shopper agrees to by going on. */
export const BillingTerms = ({ cartItems }: { cartItems: readonly OrderItem[] }) => {
  const { navigate } = useNavigator();
  return (
    <Text style={styles.paragraph}>
      {'By clicking on the "Go to Payment" button below, you acknowledge the following: You agree and accept the '}
      <TermsLink title="Terms & Conditions" onPress={() => showTerms(cartItems)} />
      {', '}
      <TermsLink title="Terms of Use" onPress={() => navigate('TermsOfService')} />
      <CovidTerms onPress={() => navigate('Covid19Terms')} />
      {', & '}
      <TermsLink title="Privacy Policy" onPress={() => navigate('PrivacyPolicy')} />
    </Text>
  );
};

interface TermsLinkProps {
  title: string;
  onPress: () => void;
}

const TermsLink = ({ title, onPress }: TermsLinkProps) => {
  const { colors } = useTheme();
  return (
    <Text onPress={onPress} style={{ color: colors.link }}>
      {title}
    </Text>
  );
};

const CovidTerms = featureToggle(FEATURES.COVID_19_TERMS)(function CovidTerms({ onPress }: { onPress: () => void }) {
  return (
    <>
      {', '}
      <TermsLink title="COVID-19 Terms" onPress={onPress} />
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
