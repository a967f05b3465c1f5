import { StyleSheet, View } from 'react-native';
import { getAveragePrice } from '@/api/records/product.helpers';
import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { BestPriceGuarantee } from '@/screens/shared/cart/BestPriceGuarantee';
import { CartItemTicketDetail } from '@/screens/shared/cart/CartItemTicketDetail';
import { cartItemProductName, cartItemSkuName } from '@/shop/cart/cartItemName.selectors';
import {
  isTripInsuranceItem,
  numTicketsSelector,
  productTypeForCartItem,
  quantityForCartItem,
} from '@/shop/cart/lines/cartItem.selectors';
import {
  getHasTimedInventory,
  productOperatingHoursByIdAndDay,
  productTypeById,
} from '@/shop/catalog/catalogData/catalogData.selectors';
import { getHighPrice } from '@/shop/product/eventItems.selectors';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { CartItemFooter } from '../CartItemFooter';
import { CartItemHeader } from '../CartItemHeader';
import { CartItemTimeLeft } from '../CartItemTimeLeft';
import { ItemPromotions } from '../ItemPromotions';
import { PriceRows } from '../PriceRows';
import { SeatDetails } from './SeatDetails';

/** A line of the cart that is no hotel. */
export const CartItem = ({ cartItem }: { cartItem: OrderItem }) => {
  const { colors } = useTheme();
  const { '@ItemId': itemId, '@ProductId': productId, StartDate: startDate } = cartItem;
  const name = useSelector((state) => cartItemProductName(state, { cartItem }));
  const isProductLoaded = useSelector((state) => productTypeById(state, { productId }) !== undefined);
  const hasTimedInventory = useSelector((state) => getHasTimedInventory(state, { productId }));
  return (
    <View style={{ backgroundColor: colors.background }}>
      <CartItemHeader item={cartItem} title={name}>
        <Text style={[TYPE.small, { color: colors.quiet }]}>{cartItemSkuName(cartItem)}</Text>
        <SeatDetails item={cartItem} />
        {isProductLoaded && !hasTimedInventory && !isTripInsuranceItem(cartItem) && <OpeningHours item={cartItem} />}
      </CartItemHeader>
      <View style={styles.content}>
        <CartItemTicketDetail
          startDate={startDate}
          ticketQty={numTicketsSelector(cartItem)}
          productType={productTypeForCartItem(cartItem)}
          hasTimedInventory={hasTimedInventory}
        />
        <ItemPromotions item={cartItem} />
        <CartItemTimeLeft item={cartItem} />
      </View>
      <CartItemFooter itemId={itemId} name={name} prices={<CartItemPriceDisplayForActivity item={cartItem} />}>
        <BestPriceGuarantee />
      </CartItemFooter>
    </View>
  );
};

const OpeningHours = ({ item: { '@ProductId': productId, StartDate: day } }: { item: OrderItem }) => {
  const hours = useSelector((state) => productOperatingHoursByIdAndDay(state, { productId, day }));
  return (
    <>
      <Text style={styles.caption}>Hours of Operation</Text>
      <Text style={TYPE.small}>{hours}</Text>
    </>
  );
};

const CartItemPriceDisplayForActivity = ({ item }: { item: OrderItem }) => {
  // A package names its guests in its pieces, and goods have none.
  const qty = numTicketsSelector(item) || (quantityForCartItem(item) ?? 0);
  const price = getAveragePrice(item, { qty, roundingFn: (exact) => exact });
  const subtotal = { label: `Ticket Subtotal (${qty} x ${formatUsd(price)})`, amount: qty * price };
  return (
    <PriceRows
      label="Price Per Ticket"
      price={price}
      basePrice={getHighPrice(item, { qty })}
      sums={qty > 1 ? [subtotal] : undefined}
    />
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', rowGap: SPACE.sm, padding: SPACE.md, paddingBottom: 0 },
  caption: { ...TYPE.small, fontWeight: '700' },
});
