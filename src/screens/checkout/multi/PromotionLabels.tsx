import type { OrderItem } from '@/api/types/orderItems';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { cartItemPromotionsSelector } from '@/shop/cart/lines/cartItem.selectors';
import { Promotion, Text } from '@/ui';

/** What comes on top, or off the price. A price that is struck through says the rest. */
export const PromotionLabels = ({ item }: { item: OrderItem }) =>
  cartItemPromotionsSelector(item).map(({ Name, Type }, index) =>
    Name && item.CrossOutPricing && Type === 'DISCOUNT' ? (
      <Text key={index} style={TYPE.small}>
        SALE
      </Text>
    ) : (
      <Promotion key={index} type={Type} title={Name} style={{ marginLeft: -SPACE.xs }} />
    ),
  );
