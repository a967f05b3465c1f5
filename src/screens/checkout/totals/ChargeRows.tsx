import type { OrderItem } from '@/api/types/orderItems';
import { useSelector } from '@/core/store/hooks';
import { EMPTY_LIST } from '@/core/util/empty';
import { add } from '@/core/util/money';
import { firstItemType } from '@/shop/cart/firstCartItem.selectors';
import { isTripInsuranceItem } from '@/shop/cart/lines/cartItem.selectors';
import { ORDER_ITEM_TYPE } from '../orderItemTypes';
import { AmountRow } from './AmountRow';

/** What the items cost, and what comes on top. The words are those of their type, if they all have the same. */
export const ChargeRows = ({ cartItems }: { cartItems: readonly OrderItem[] }) => {
  const fees = useSelector(({ cart }) => cart.Fees?.Fee ?? EMPTY_LIST);
  const itemType = useSelector(firstItemType) ?? '';
  const isMixed = cartItems.some((item) => item['@xsi.type'] !== itemType && !isTripInsuranceItem(item));
  const [subtotalLabel, feeLabel] = isMixed ? mixedLabels : (labels[itemType] ?? otherLabels);
  const itemFees = add(...cartItems.flatMap(({ Fee, Tax }) => [Fee, Tax]));
  return (
    <>
      <AmountRow label={subtotalLabel} amount={add(...cartItems.map(({ Price }) => Price))} weight="sum" />
      {itemFees > 0 && <AmountRow label={feeLabel} amount={itemFees} />}
      {fees.map(
        ({ Amount = 0 }, index) => Amount > 0 && <AmountRow key={index} label="Order processing" amount={Amount} />,
      )}
    </>
  );
};

const labels: Readonly<Record<string, readonly [subtotal: string, fee: string] | undefined>> = {
  [ORDER_ITEM_TYPE.HOTEL]: ['Room Subtotal', 'Taxes & Fees'],
  [ORDER_ITEM_TYPE.SHOW]: ['Ticket subtotal', 'Show ticket convenience fee'],
  [ORDER_ITEM_TYPE.RESTAURANT]: ['Reservation subtotal', 'Reservation convenience fee'],
};
const otherLabels = ['Ticket subtotal', 'Ticket convenience fee'] as const;
const mixedLabels = ['Subtotal', 'Taxes & Fees'] as const;
