import { StyleSheet } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { hasPages } from '@/navigation/routePaths';
import { useNavigator } from '@/navigation/toolkit';
import { productTypeForCartItem } from '@/shop/cart/cartItem.selectors';
import { firstCartItemProductName, firstCartItemSelector } from '@/shop/cart/firstCartItem.selectors';
import { TextLink } from '@/ui';
import { externalData } from '../externalData';

/** Leads back to the product, to pick another date. */
export const CartItemChangeDate = ({ changeLabel = 'Change Date' }: { changeLabel?: string }) => {
  const { navigate } = useNavigator();
  const item = useSelector(firstCartItemSelector);
  const productName = useSelector(firstCartItemProductName);
  const productType = productTypeForCartItem(item);
  const { '@ProductId': productId } = item;
  if (!hasPages(productType) || productId === undefined) return null;
  return (
    <TextLink
      {...externalData('billing.changeDateLink')}
      onPress={() =>
        navigate(`${productType}_Details`, {
          productId,
          productType,
          name: productName,
        })
      }
      style={styles.link}
    >
      {changeLabel}
    </TextLink>
  );
};

const styles = StyleSheet.create({
  link: { ...TYPE.small, alignSelf: 'flex-start', marginVertical: -SPACE.xs, paddingVertical: SPACE.md },
});
