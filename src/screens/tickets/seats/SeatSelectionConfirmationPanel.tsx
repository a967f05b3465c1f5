import { ScrollView, StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { Divider } from '@/ui';
import { useTheme } from '@/ui/theme';
import { EventInfo } from './EventInfo';
import { SeatsDetails } from './SeatsDetails';
import { TicketDeliveryMethod } from './TicketDeliveryMethod';
import { TicketPriceWithLockCountDown } from './TicketPriceWithLockCountDown';

/** The chosen seats once more, before they are bought. It takes the room above the footer, and scrolls where that is low. */
export const SeatSelectionConfirmationPanel = () => {
  const { colors } = useTheme();
  return (
    <View style={[styles.panel, { backgroundColor: colors.background }]}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        automaticallyAdjustContentInsets={false}
        contentContainerStyle={styles.content}
      >
        <TicketPriceWithLockCountDown />
        <Divider style={styles.line} />
        <TicketDeliveryMethod />
        <EventInfo />
        <SeatsDetails />
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1, rowGap: 6, paddingHorizontal: SPACE.lg, paddingVertical: SPACE.sm },
  line: { marginVertical: 0 },
});
