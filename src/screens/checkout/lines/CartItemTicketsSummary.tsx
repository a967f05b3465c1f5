import { StyleSheet, View } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { Text } from '@/ui';
import { ticketName } from './ticketName';

/** How many of which tickets. Assigned seats have a list of their own. */
export const CartItemTicketsSummary = () =>
  useSelector(cartItemsSelector).map(
    (item, index) =>
      !item['@SupportsAssignedSeats'] && (
        <View key={index} style={styles.row}>
          <Text style={styles.count}>{quantityForCartItem(item)}</Text>
          <Text style={styles.name}>{ticketName(item)}</Text>
        </View>
      ),
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: SPACE.sm, paddingVertical: SPACE.xs },
  count: TYPE.entry,
  name: { ...TYPE.row, flex: 1 },
});
