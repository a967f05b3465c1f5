import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderItem } from '@/api/types/orderItems';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { CartItemPicture } from '@/screens/shared/cart/CartItemPicture';
import { Text } from '@/ui';
import { useTheme } from '@/ui/theme';

interface CartItemHeaderProps {
  item: OrderItem;
  title?: string;
  /** Stands under the title. */
  children?: ReactNode;
}

/** What a line of the cart is: its picture, its name, and what tells it from others of that name. */
export const CartItemHeader = ({ item, title, children }: CartItemHeaderProps) => {
  const { colors } = useTheme();
  return (
    <View style={[styles.panel, { backgroundColor: colors.sand }]}>
      <CartItemPicture item={item} style={styles.picture} />
      <View style={styles.about}>
        <Text role="heading" style={TYPE.name}>
          {title}
        </Text>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', columnGap: SPACE.md, padding: SPACE.md },
  picture: { width: '31%', maxWidth: 160, aspectRatio: 7 / 6, alignSelf: 'flex-start', borderRadius: RADIUS.control },
  about: { flex: 1, rowGap: 2 },
});
