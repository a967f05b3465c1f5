import { FlatList, StyleSheet } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { COLUMN, SPACE } from '@/core/theme/design.tokens';
import { useInsets } from '@/platform/safeArea';
import { getFavoritedProducts } from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import { FavoritesSlice } from './FavoritesSlice';

/** The newest first. */
export const FavoritesList = () => {
  const favorites = useSelector(getFavoritedProducts);
  const { bottom } = useInsets();
  return (
    <FlatList
      data={favorites}
      keyExtractor={String}
      renderItem={({ item }) => <FavoritesSlice productId={item} />}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + SPACE.md }]}
    />
  );
};

const styles = StyleSheet.create({
  list: { ...COLUMN, paddingTop: SPACE.md },
});
