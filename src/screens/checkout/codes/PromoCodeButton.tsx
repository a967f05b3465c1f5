import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { dismissKeyboard } from '@/platform/keyboard';
import { MainButton, Modal, SheetHeader } from '@/ui';
import { ApplyGiftCardPanel } from './ApplyGiftCardPanel';
import { ApplyPromoCodePanel } from './ApplyPromoCodePanel';

const title = 'Enter Gift Card or Promo Code';

/** Opens the sheet for all that takes something off the sum. */
export const PromoCodeButton = () => (
  <MainButton
    title={title}
    iconBefore="card-giftcard"
    onPress={async () => {
      await dismissKeyboard();
      Modal.show({
        'aria-label': title,
        adjustToContentHeight: true,
        HeaderComponent: <SheetHeader />,
        children: <BillingPromoCode />,
      });
    }}
    style={styles.button}
  />
);

const BillingPromoCode = () => (
  <View style={styles.panels}>
    <ApplyGiftCardPanel />
    <ApplyPromoCodePanel />
  </View>
);

const styles = StyleSheet.create({
  button: { marginVertical: SPACE.md },
  panels: { minHeight: 250, paddingHorizontal: SPACE.lg },
});
