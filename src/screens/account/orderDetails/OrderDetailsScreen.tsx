import { StyleSheet, View } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { COLUMN, SPACE } from '@/core/theme/design.tokens';
import { hasPages } from '@/navigation/routePaths';
import type { ScreenProps } from '@/navigation/toolkit';
import { useInsets } from '@/platform/safeArea';
import { ProductDetailsHeaderTitle } from '@/screens/shared/product/ProductDetailsHeaderTitle';
import { ProductDetailsSlideshow } from '@/screens/shared/product/ProductDetailsSlideshow';
import { getCatalogSlideShowImages, productInfo } from '@/shop/catalog/catalogData/catalogData.selectors';
import { Divider, EmptyPage, MainButton, Text } from '@/ui';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { ParallaxHeader } from '@/ui/layouts/ParallaxHeader';
import { useTheme } from '@/ui/theme';
import { OrderItemContent } from '../orders/OrderItemContent';
import {
  getOrderItemCancellationTerms,
  isOrderCancelled,
  orderDetails,
  orderItemById,
  type OrderKey,
} from '../orders/orders.selectors';
import { OrderItemTicketingInfo } from './OrderItemTicketingInfo';

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    OrderDetails: { params: OrderKey };
  }
}

/** One thing that was bought, with its tickets. A link names an order, but nothing in it. */
export const OrderDetailsScreen = ({ navigation }: ScreenProps<'OrderDetails'>) => {
  const { orderId, orderItemId } = navigation.params.params ?? {};
  const key = { orderId, orderItemId };
  const isHeld = useSelector((state) => orderItemById(state, key) !== undefined);
  if (isHeld) return <OrderDetails {...key} />;
  return (
    <LayoutStaticHeader>
      <EmptyPage icon="receipt" title="UNABLE TO RETRIEVE DATA" text="All that you have booked is in your orders.">
        <MainButton title="My Orders" onPress={() => navigation.navigate('Orders')} />
      </EmptyPage>
    </LayoutStaticHeader>
  );
};

const OrderDetails = (key: OrderKey) => {
  const { colors } = useTheme();
  const { bottom } = useInsets();
  const { productId, productName, productType } = useSelector((state) => orderDetails(state, key)).productInfo;
  const images = useSelector((state) => getCatalogSlideShowImages(state, { productId }));
  const { PropertyName, LocatedWithin, Location } = useSelector((state) => productInfo(state, { productId }));
  const isCancelled = useSelector((state) => isOrderCancelled(state, key));
  const terms = useSelector((state) => getOrderItemCancellationTerms(state, key));
  return (
    <ParallaxHeader
      renderHeader={
        <ProductDetailsHeaderTitle
          name={productName}
          propertyName={PropertyName}
          locatedWithin={LocatedWithin}
          location={Location}
          productType={hasPages(productType) ? productType : undefined}
          showRoomSelectionHeader={false}
        />
      }
      renderHeaderBackground={<ProductDetailsSlideshow productId={productId} slideshowImages={images} />}
      renderHeaderBackdrop={<View style={[styles.page, { backgroundColor: colors.sand }]} />}
      renderContent={
        <View style={[styles.content, { paddingBottom: bottom + SPACE.xl }]}>
          <OrderItemContent {...key} canCopyNumber />
          {!isCancelled && (
            <>
              <Divider style={styles.divider} />
              <OrderItemTicketingInfo {...key} />
              {terms && <Text style={styles.terms}>{terms}</Text>}
            </>
          )}
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: COLUMN,
  divider: { width: '96%', alignSelf: 'center' },
  terms: { margin: SPACE.sm, padding: SPACE.sm },
});
