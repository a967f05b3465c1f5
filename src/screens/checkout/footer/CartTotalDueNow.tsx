import type { StyleProp, TextStyle } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { cartItemsSelector } from '@/shop/cart/cart.selectors';
import { balanceDue } from '@/shop/cart/cartTotals.selectors';
import { Text } from '@/ui';

interface CartTotalDueNowProps {
  totalDueLabel?: string;
  style?: StyleProp<TextStyle>;
  priceStyle?: StyleProp<TextStyle>;
}

/** What is left to pay. */
export const CartTotalDueNow = ({ totalDueLabel = 'Total due now', style, priceStyle }: CartTotalDueNowProps) => {
  const due = useSelector(balanceDue);
  const isEmpty = useSelector((state) => cartItemsSelector(state).length === 0);
  if (isEmpty) return null;
  return (
    <Text numberOfLines={2} adjustsFontSizeToFit style={[TYPE.row, style]}>
      {totalDueLabel && `${totalDueLabel.trim()} `}
      <Text style={[{ fontWeight: '700', fontVariant: ['tabular-nums'] }, priceStyle]}>{formatUsd(due)}</Text>
    </Text>
  );
};
