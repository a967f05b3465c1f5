import { useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { Image } from '@/api/types/products';
import type { Id } from '@/api/types/values';
import { networkUrl } from '@/core/fetch';
import { useSelector } from '@/core/store/hooks';
import { EMPTY_LIST } from '@/core/util/empty';
import { CachedImage } from '@/platform/views/CachedImage';
import { getVideos } from '@/shop/product/productPage.selectors';
import { isHeldProduct } from '@/shop/product/productState.selectors';
import { urlWithDomain } from '@/ui/htmlText';
import { ProductDetailsSlideshowVideo } from './ProductDetailsSlideshowVideo';

interface ProductDetailsSlideshowProps {
  productId?: Id;
  slideshowImages?: readonly Image[];
  style?: StyleProp<ViewStyle>;
}

/** The pictures of a product, to be leafed through. The film behind them is known of the open product only. */
export const ProductDetailsSlideshow = ({
  productId,
  slideshowImages = EMPTY_LIST,
  style,
}: ProductDetailsSlideshowProps) => {
  const [width, setWidth] = useState(useWindowDimensions().width);
  const [height, setHeight] = useState(0);
  // The first film of a product is made for the web site.
  const film = useSelector((state) => (isHeldProduct(state, productId) ? getVideos(state)[1]?.Url : undefined));
  const pages = [...slideshowImages.map(({ Path }) => ({ path: Path, isFilm: false })), { path: film, isFilm: true }];
  return (
    <FlatList
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      contentInsetAdjustmentBehavior="never"
      data={pages.filter(({ path }) => path)}
      extraData={width * height}
      onLayout={({ nativeEvent: { layout } }) => {
        setWidth(layout.width);
        setHeight(layout.height);
      }}
      keyExtractor={({ path }, index) => `${index} ${path}`}
      initialNumToRender={1}
      windowSize={3}
      getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
      renderItem={({ item: { path = '', isFilm } }) => {
        const uri = networkUrl(urlWithDomain(path));
        return (
          <View style={{ width, height }}>
            {isFilm ? <ProductDetailsSlideshowVideo uri={uri} /> : <CachedImage source={{ uri }} style={styles.fill} />}
          </View>
        );
      }}
      style={[styles.fill, style]}
    />
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
