import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { Divider } from '@/ui';
import { CartItemRemoveModal } from './CartItemRemoveModal';

interface CartItemFooterProps {
  itemId?: string;
  name?: string;
  prices: ReactNode;
  /** Stands beside the button that removes the line. */
  children: ReactNode;
}

/** What a line of the cart costs, and the way to be rid of it. */
export const CartItemFooter = ({ itemId, name, prices, children }: CartItemFooterProps) => (
  <View style={styles.footer}>
    <Divider style={styles.line} />
    {prices}
    <Divider style={styles.line} />
    <View style={styles.row}>
      <CartItemRemoveModal itemId={itemId} name={name} />
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  footer: { padding: SPACE.md, paddingTop: 0 },
  line: { marginVertical: SPACE.md },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', columnGap: SPACE.sm },
});
