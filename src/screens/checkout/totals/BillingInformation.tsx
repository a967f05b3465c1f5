import { StyleSheet, View } from 'react-native';
import { sumResortFees } from '@/api/records/orderItem.helpers';
import { RATE_CHARACTERISTICS } from '@/api/records/product.constants';
import type { OrderItem } from '@/api/types/orderItems';
import { ALL_IN_PRICES, FEATURES } from '@/core/features/features';
import { getFeature } from '@/core/features/featureToggle.selectors';
import { useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { add } from '@/core/util/money';
import { BestPriceGuarantee } from '@/screens/shared/cart/BestPriceGuarantee';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { firstItemType } from '@/shop/cart/firstCartItem.selectors';
import { itemRateCharacteristics } from '@/shop/cart/lines/cartItem.selectors';
import { ORDER_ITEM_TYPE } from '../orderItemTypes';
import { AmountRow } from './AmountRow';
import { ChargeRows } from './ChargeRows';
import { DeductionRows } from './DeductionRows';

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
  const itemType = useSelector(firstItemType);
  const hasAllInPrices = useSelector((state) => getFeature(state)(ALL_IN_PRICES)) && itemType === ORDER_ITEM_TYPE.SHOW;
  return (
    <View>
      {!(hasAllInPrices && showOnlyTotal) && (
        <>
          <ChargeRows cartItems={cartItems} />
          <DeductionRows />
        </>
      )}
      <AmountRow label="Total Due Now" amount={due} weight="total" />
      {itemType === ORDER_ITEM_TYPE.HOTEL && showHotelInformation && <HotelPrice item={cartItems[0]} />}
    </View>
  );
};

const HotelPrice = ({ item }: { item?: OrderItem }) => {
  // What a gift card pays is part of it.
  const total = useSelector(({ cart }) => cart.Total);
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
        <AmountRow label="Total Trip Price" amount={add(total, resortCharge)} weight="sum" />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  guarantee: { alignItems: 'flex-end' },
  trip: { marginTop: SPACE.sm },
});
