import { StyleSheet, View } from 'react-native';
import { AnalyticsTracker } from '@/analytics';
import type { StoreApi } from '@/core/actionKit';
import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state';
import { TYPE } from '@/core/theme/design.tokens';
import { counted } from '@/core/util/text';
import { usePurchase } from '@/screens/tickets/purchase';
import { addToCartItem } from '@/shop/buying/addToCart.tracking';
import { getSelectedQuantityEncodedSkusAndContinue } from '@/shop/buying/buyNow';
import {
  hasOnlyChildSkuQuantitiesSelector,
  hasSelectedSkuQuantitiesSelector,
  selectedSkuQuantitiesSelector,
  selectedSkuTotalsSelector,
} from '@/shop/tickets/productSkus/chosenSkus.selectors';
import { areTicketTypesLoading } from '@/shop/tickets/skuSeating/seatingState.selectors';
import { MainButton, Price, StickyBar, Text } from '@/ui';
import { useTheme } from '@/ui/theme';

/** What the chosen tickets cost, and one button. */
export const SkuAddToCart = ({ productType }: { productType: ProductType }) => {
  const { colors } = useTheme();
  return (
    <StickyBar
      summary={
        <View>
          <Text style={[TYPE.small, { color: colors.quiet }]}>{useTicketCount()}</Text>
          <SkuTotalPrice />
        </View>
      }
    >
      <SkuNextButton title="Next Step" productType={productType} />
    </StickyBar>
  );
};

export const useTicketCount = (): string => counted(useSelector(selectedSkuTotalsSelector).qty, 'Ticket');

export const SkuTotalPrice = () => {
  const { price, qty } = useSelector(selectedSkuTotalsSelector);
  return qty > 0 && <Price price={price} unit="+ Fees" size="bar" style={styles.price} />;
};

/** Buys the chosen tickets. While that cannot be done, it says why in place of its title. */
export const SkuNextButton = ({
  title,
  productType,
  capitals,
}: {
  title: string;
  productType: ProductType;
  capitals?: boolean;
}) => {
  const buy = usePurchase();
  const obstacle = useSelector(skuObstacleSelector);
  return (
    <MainButton
      fades
      title={obstacle ?? title}
      capitals={capitals}
      disabled={obstacle !== undefined}
      onPress={() =>
        buy({
          flow: ({ dispatch }) => dispatch(getSelectedQuantityEncodedSkusAndContinue()),
          productType,
          report: reportCheckout,
        })
      }
    />
  );
};

/** Why the chosen tickets cannot be bought yet. */
export const skuObstacleSelector = (state: AppState): string | undefined => {
  if (areTicketTypesLoading(state)) return 'Loading...';
  if (!hasSelectedSkuQuantitiesSelector(state)) return 'No Tickets';
  return hasOnlyChildSkuQuantitiesSelector(state) ? 'Child Only' : undefined;
};

const reportCheckout = ({ getState }: StoreApi) => {
  const addToCartData = selectedSkuQuantitiesSelector(getState()).map(({ sku, qty }) => ({
    ...addToCartItem(sku, { qty, price: sku.Price }),
    productType: sku['@xsi.type'],
    skuName: sku['@SkuName'],
  }));
  AnalyticsTracker.trackCheckout({
    eventAction: 'Add to Cart',
    eventLabel: addToCartData[0]?.productName,
    eventData: { addToCartData },
  });
};

const styles = StyleSheet.create({
  price: { justifyContent: 'flex-start' },
});
