import { StyleSheet } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { SPACE } from '@/core/theme/design.tokens';
import { alert } from '@/platform/alert';
import { getTerms } from '@/shop/checkout/bookedItem.selectors';
import { Button } from '@/ui';
import { removeHTMLEntities } from '@/ui/htmlText';

const TITLE = 'Purchase Terms & Conditions';

/** Opens the small print of an item, if it has any. */
export const PurchaseTerms = ({ item }: { item: OrderItem }) => {
  const terms = getTerms(item);
  if (terms.length === 0) return null;
  const text = terms
    // How to print tickets is told with the tickets.
    .filter((term) => term['@Type'] !== 'Print at Home')
    .map(({ $ }) => removeHTMLEntities($))
    .join('\n');
  return (
    <Button title={TITLE} disabled={!text} onPress={() => alert(TITLE, text, [{ text: 'OK' }])} style={styles.button} />
  );
};

const styles = StyleSheet.create({ button: { marginTop: SPACE.md } });
