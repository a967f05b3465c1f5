import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { COLUMN } from '@/core/theme/design.tokens';
import { EMPTY_LIST } from '@/core/util/empty';
import { hasPages, type PagedType } from '@/navigation/routePaths';
import { type ScreenProps, useIsInFront } from '@/navigation/toolkit';
import { useInsets } from '@/platform/safeArea';
import { unreachable } from '@/platform/unreachable';
import { imageOf } from '@/screens/shared/card/cardRecord';
import { ProductDetailsHeaderTitle } from '@/screens/shared/product/ProductDetailsHeaderTitle';
import { ProductDetailsSlideshow } from '@/screens/shared/product/ProductDetailsSlideshow';
import { useIsUnderWay } from '@/shop/cart/oneAtATime';
import { getMobileSlideshow } from '@/shop/product/productPage.selectors';
import { getFetchError, getProductInfo, isFetching, isHeldProduct } from '@/shop/product/productState.selectors';
import { takeLinkedSearch } from '@/shop/search/linkedSearch.actions';
import { Indicator, Surface } from '@/ui';
import { ParallaxHeader } from '@/ui/layouts/ParallaxHeader';
import { testIdProps } from '@/ui/testIdProps';
import { ProductDetailsBottomBar } from './ProductDetailsBottomBar';
import { ProductDetailsEvent } from './ProductDetailsEvent';
import { ProductDetailsHeaderBackdrop } from './ProductDetailsHeaderBackdrop';
import { ProductDetailsIcons } from './ProductDetailsIcons';
import type { Urgency } from './ProductDetailsSummary';
import { useProductRequests } from './useProductRequests';

declare module '@/navigation/navigationParams' {
  interface NavigationParams {
    /** The page shows what it is opened with until the product has been loaded. */
    [details: `${string}_Details`]: Urgency & {
      productId: Id;
      productType: ProductType;
      name?: string;
      image?: string;
      propertyName?: string;
      location?: string;
    };
  }
}

/** The page of a product: what it is, and when it can be had. */
export const ProductDetails = ({ navigation }: ScreenProps<'SHOW_Details'>) => {
  const dispatch = useDispatch();
  const { params, replace } = navigation;
  const { productId = '', productType = 'SHOW', hasPromotions, promotions, anySoldOut } = params;
  const pickDates = useProductRequests({ productId, productType });
  const { bottom } = useInsets();
  const isInFront = useIsInFront();
  const isWritingCart = useIsUnderWay();
  const { product, images, isLoading, isAwaited } = useHeldProduct(productId);
  const ownType = product?.ProductTypeCode;

  // Whoever writes a link can put a hotel's number behind the path of shows.
  const openOwnPage = useEffectEvent((type: PagedType) => {
    dispatch(takeLinkedSearch({ ...params, productType: type }));
    replace(`${type}_Details`, { productId, productType: type });
  });
  useEffect(() => {
    if (isInFront && ownType !== productType && hasPages(ownType)) openOwnPage(ownType);
  }, [isInFront, ownType, productType]);

  return (
    <Surface {...testIdProps('ProductDetails')} style={styles.page}>
      <Indicator fullScreen shouldDisplay={isInFront && isWritingCart}>
        <ParallaxHeader
          rightIcons={<ProductDetailsIcons product={product} />}
          renderHeader={
            <ProductDetailsHeaderTitle
              name={product?.ProductName ?? params.name}
              propertyName={params.propertyName ?? product?.PropertyName}
              locatedWithin={product?.LocatedWithin}
              location={params.location}
              productType={productType}
            />
          }
          renderHeaderBackground={<ProductDetailsSlideshow productId={productId} slideshowImages={images} />}
          renderHeaderBackdrop={<ProductDetailsHeaderBackdrop path={params.image ?? (product && imageOf(product))} />}
          renderContent={
            // While other dates are loaded, those of before still stand here.
            <View {...(isLoading && unreachable)} style={[COLUMN, isLoading && styles.untouchable]}>
              <ProductDetailsEvent
                productType={productType}
                pickDates={pickDates}
                hasPromotions={hasPromotions}
                promotions={promotions}
                anySoldOut={anySoldOut}
              />
            </View>
          }
          isFetching={!product}
          scrollViewProps={{
            contentContainerStyle: { paddingBottom: 50 + bottom },
            showsVerticalScrollIndicator: false,
          }}
        />
        <ProductDetailsBottomBar onFabPress={pickDates} />
        {/* Nobody has to wait for a slow response: the way back stays open. */}
        <Indicator fullScreen shouldDisplay={isInFront && isAwaited} containerStyle={styles.untouchable} />
      </Indicator>
    </Surface>
  );
};

/** The store holds the product that was opened last, which is not always that of this page. */
const useHeldProduct = (productId: Id) => {
  const isHeld = useSelector((state) => isHeldProduct(state, productId));
  const product = useSelector((state) => (isHeld ? getProductInfo(state) : undefined));
  const images = useSelector((state) => (isHeld ? getMobileSlideshow(state) : EMPTY_LIST));
  const isLoading = useSelector(isFetching);
  const hasFailed = useSelector(getFetchError) !== false;
  return { product, images, isLoading, isAwaited: isLoading || (!isHeld && !hasFailed) };
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
});
