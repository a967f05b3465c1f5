import { StyleSheet, View } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { billingMessagesForFirstCartItem, isCartItemPrintAtHome } from '@/shop/cart/firstCartItem.selectors';
import { Divider, Text } from '@/ui';

/** How the tickets reach the shopper. */
export const CartItemTicketingMessage = () => {
  const [message, detail] = useSelector(billingMessagesForFirstCartItem);
  const isEmailed = useSelector(isCartItemPrintAtHome);
  if (!message) return null;
  return (
    <>
      <View style={styles.block}>
        {isEmailed && (
          <View style={styles.row}>
            <Text style={TYPE.body}>Delivery Method</Text>
            <Text style={styles.method}>Tickets Emailed</Text>
          </View>
        )}
        <Text style={styles.message}>{message}</Text>
        <Text style={TYPE.body}>{detail}</Text>
      </View>
      <Divider />
    </>
  );
};

const styles = StyleSheet.create({
  block: { rowGap: SPACE.xs, paddingVertical: SPACE.sm },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  method: { ...TYPE.body, fontWeight: '600' },
  message: { ...TYPE.body, fontWeight: '700' },
});
