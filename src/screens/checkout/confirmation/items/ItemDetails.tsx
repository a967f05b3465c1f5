import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import type { BookingResponse } from '@/api/types/orders';
import { useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { catalogProduct } from '@/shop/checkout/bookedProduct.selectors';
import { KeyValuePair, Title } from '../rows';
import { PurchaseTerms } from '../terms';

/** What the view of each kind of item is given. */
export interface ItemViewProps {
  confirmation: BookingResponse;
  orderItem: OrderItem;
}

interface ItemDetailsProps {
  title?: string;
  item: OrderItem;
  children: ReactNode;
}

/** What all kinds of items have around their own rows. */
export const ItemDetails = ({ title, item, children }: ItemDetailsProps) => (
  <View style={styles.item}>
    {title && <Title>{title}</Title>}
    {children}
    <PurchaseTerms item={item} />
  </View>
);

/** Without it price and fee would not make the total. */
export const TaxRow = ({ item: { Tax = 0 } }: { item: OrderItem }) =>
  Tax > 0 && <KeyValuePair name="Taxes" value={formatUsd(Tax)} />;

/** The item's product, if the shopper has come upon it in the catalogue; else an empty record. */
export const useBookedProduct = (item: OrderItem) =>
  useSelector(({ catalog }) => catalogProduct(catalog.products, item));

const styles = StyleSheet.create({ item: { gap: SPACE.xs } });
