import { StyleSheet } from 'react-native';
import { OrbelDate } from '@/core/dates';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { hasPages } from '@/navigation/routePaths';
import { useNavigator } from '@/navigation/toolkit';
import { firstCartItemProductName, firstCartItemSelector } from '@/shop/cart/firstCartItem.selectors';
import { productTypeForCartItem, quantityForCartItem } from '@/shop/cart/lines/cartItem.selectors';
import { takeLinkedSearch } from '@/shop/search/linkedSearch.actions';
import { TextLink } from '@/ui';
import { externalData } from '../externalData';

/** Leads back to the product, which opens for the dates of the cart, to pick other ones. */
export const CartItemChangeDate = ({ changeLabel = 'Change Date' }: { changeLabel?: string }) => {
  const { navigate } = useNavigator();
  const dispatch = useDispatch();
  const item = useSelector(firstCartItemSelector);
  const productName = useSelector(firstCartItemProductName);
  const productType = productTypeForCartItem(item);
  const { '@ProductId': productId, StartDate, EndDate = StartDate } = item;
  if (!hasPages(productType) || productId === undefined) return null;
  return (
    <TextLink
      {...externalData('billing.changeDateLink')}
      onPress={() => {
        if (StartDate && EndDate)
          dispatch(
            takeLinkedSearch({
              productType,
              startDate: OrbelDate.fromApi(StartDate).toUrl(),
              endDate: OrbelDate.fromApi(EndDate).toUrl(),
              roomQty: quantityForCartItem(item),
            }),
          );
        navigate(`${productType}_Details`, { productId, productType, name: productName });
      }}
      style={styles.link}
    >
      {changeLabel}
    </TextLink>
  );
};

const styles = StyleSheet.create({
  link: { ...TYPE.small, alignSelf: 'flex-start', marginVertical: -SPACE.xs, paddingVertical: SPACE.md },
});
