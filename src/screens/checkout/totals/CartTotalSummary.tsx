import { View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { AmountRow } from './AmountRow';
import { ChargeRows } from './ChargeRows';
import { DeductionRows } from './DeductionRows';

/** From the prices of the items to what is left to pay. */
export const CartTotalSummary = ({ cartItems }: { cartItems: readonly OrderItem[] }) => (
  <View>
    <ChargeRows cartItems={cartItems} />
    <DeductionRows />
    <AmountRow label="Total Due Now" amount={useSelector(balanceDue)} weight="sum" />
  </View>
);
