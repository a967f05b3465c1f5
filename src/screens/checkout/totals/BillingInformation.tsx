import { StyleSheet, View } from 'react-native';
import { sumResortFees } from '@/api/records/orderItem.helpers';
import { RATE_CHARACTERISTICS } from '@/api/records/product.constants';
import type { OrderItem } from '@/api/types/orderItems';
import { ALL_IN_PRICES, FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { EMPTY_LIST } from '@/core/util/empty';
import { add } from '@/core/util/money';
import { BestPriceGuarantee } from '@/screens/cart/BestPriceGuarantee';
import { itemRateCharacteristics } from '@/shop/cart/cartItem.selectors';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { firstItemType } from '@/shop/cart/firstCartItem.selectors';
import { ORDER_ITEM_TYPE } from '../orderItemTypes';
import { AmountRow } from './AmountRow';

interface BillingInformationProps {
  cartItems: readonly OrderItem[];
  /** Where prices include all fees, nothing but the total. */
  showOnlyTotal?: boolean;
  showHotelInformation?: boolean;
}

/** How the price of an order comes about and, for a hotel, what is to be paid there. */
export const BillingInformation = ({
  cartItems,
  showOnlyTotal = false,
  showHotelInformation = true,
}: BillingInformationProps) => {
  const due = useSelector(balanceDue);
  const fees = useSelector(({ cart }) => cart.Fees?.Fee ?? EMPTY_LIST);
  const itemType = useSelector(firstItemType);
  const hasAllInPrices = useSelector((state) => getFeature(state)(ALL_IN_PRICES)) && itemType === ORDER_ITEM_TYPE.SHOW;
  const [subtotalLabel, feeLabel] = labels[itemType ?? ''] ?? otherLabels;
  const itemFees = add(...cartItems.flatMap(({ Fee, Tax }) => [Fee, Tax]));
  return (
    <View>
      {!(hasAllInPrices && showOnlyTotal) && (
        <>
          <AmountRow label={subtotalLabel} amount={add(...cartItems.map(({ Price }) => Price))} weight="sum" />
          {itemFees > 0 && <AmountRow label={feeLabel} amount={itemFees} />}
          {fees.map(
            ({ Amount = 0 }, index) => Amount > 0 && <AmountRow key={index} label="Order processing" amount={Amount} />,
          )}
        </>
      )}
      <AmountRow label="Total Due Now" amount={due} weight="total" />
      {itemType === ORDER_ITEM_TYPE.HOTEL && showHotelInformation && <HotelPrice item={cartItems[0]} due={due} />}
    </View>
  );
};

const HotelPrice = ({ item, due }: { item?: OrderItem; due: number }) => {
  const hasNewLayout = useSelector((state) => getFeature(state)(FEATURES.MOBILE_BILLING_PAGE));
  const isBestRate = itemRateCharacteristics(item)[0]?.['@Code'] === RATE_CHARACTERISTICS.BEST_RATE;
  const resortCharge = item ? sumResortFees([item]) : 0;
  return (
    <>
      {isBestRate && !hasNewLayout && (
        <View style={styles.guarantee}>
          <BestPriceGuarantee />
        </View>
      )}
      <AmountRow label="Resort Charge Due At Hotel" amount={resortCharge} />
      <View style={styles.trip}>
        <AmountRow label="Total Trip Price" amount={add(due, resortCharge)} weight="sum" />
      </View>
    </>
  );
};

const labels: Readonly<Record<string, readonly [subtotal: string, fee: string] | undefined>> = {
  [ORDER_ITEM_TYPE.HOTEL]: ['Room Subtotal', 'Taxes & Fees'],
  [ORDER_ITEM_TYPE.SHOW]: ['Ticket Subtotal', 'Show ticket convenience fee'],
  [ORDER_ITEM_TYPE.RESTAURANT]: ['Reservation Subtotal', 'Reservation convenience fee'],
};
const otherLabels = ['Ticket Subtotal', 'Ticket convenience fee'] as const;

const styles = StyleSheet.create({
  guarantee: { alignItems: 'flex-end' },
  trip: { marginTop: SPACE.sm },
});
