import { ScrollView, StyleSheet } from 'react-native';
import { orderHelpPhoneNumber } from '@/core/settings';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { call } from '@/platform/phone';
import { useInsets } from '@/platform/safeArea';
import { MainButton, Text } from '@/ui';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';

const callHelp = () => call({ number: orderHelpPhoneNumber, prompt: 'Call Ardenza help desk?' });

/** How to reach the seller's customer service. */
export const Contact = () => {
  const { bottom } = useInsets();
  return (
    <LayoutStaticHeader title="Contact Us">
      <ScrollView
        keyboardDismissMode="on-drag"
        contentContainerStyle={[styles.page, { paddingBottom: bottom + SPACE.md }]}
      >
        <MainButton
          title={`Call Us! ${orderHelpPhoneNumber}`}
          capitals={false}
          iconBefore="phone"
          titleStyle={styles.number}
          onPress={callHelp}
        />
        <Text style={TYPE.body}>
          Feel free to use the form below to send us any non-customer service-related question you have. We’d love to
          hear from you.
        </Text>
      </ScrollView>
    </LayoutStaticHeader>
  );
};

const styles = StyleSheet.create({
  page: { padding: SPACE.md, gap: SPACE.lg },
  number: { fontSize: 18 },
});
