import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/api/types/values';
import { useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { hasPages } from '@/navigation/routePaths';
import { useNavigator } from '@/navigation/toolkit';
import { SearchResultsSlimSlice } from '@/screens/shared/card/SearchResultsSlimSlice';
import {
  getProductDataById,
  getProductImageBySizeWithGlobalFallback,
  productTypeById,
} from '@/shop/catalog/catalogData/catalogData.selectors';
import { removeHTMLEntities } from '@/ui/htmlText';

/** One product, as soon as its price is known. */
export const FavoritesSlice = memo(function FavoritesSlice({ productId }: { productId: Id }) {
  const { navigate } = useNavigator();
  const { productName, price, basePrice } = useSelector((state) => getProductDataById(state, { productId }));
  const productType = useSelector((state) => productTypeById(state, { productId }));
  const image = useSelector((state) => getProductImageBySizeWithGlobalFallback(state, { productId, justPath: true }));
  if (!price) return null;

  const name = removeHTMLEntities(productName);
  const open = () => {
    if (hasPages(productType)) navigate(`${productType}_Details`, { productId, name, productType });
  };
  return (
    <View style={styles.row}>
      <SearchResultsSlimSlice
        isFavoritesList
        productId={productId}
        name={name}
        productType={productType}
        image={typeof image === 'string' ? image : undefined}
        price={price}
        previousPrice={basePrice}
        avgPrice={price}
        highPrice={basePrice}
        onPress={open}
      />
    </View>
  );
});

const styles = StyleSheet.create({ row: { paddingHorizontal: SPACE.md, paddingBottom: SPACE.sm } });
