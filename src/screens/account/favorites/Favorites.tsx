import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { ProductInfo } from '@/api/api.constants';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { getProductCatalogData } from '@/shop/catalog/catalogData/catalogData.actions';
import { getFavoritedProducts } from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import { EmptyPage, Surface } from '@/ui';
import { Header } from '@/ui/header/Header';
import { FavoritesList } from './FavoritesList';

const { Images, FromPrice, URL } = ProductInfo.Flags;

/** What the shopper has given a heart on this device. */
export const Favorites = () => {
  const dispatch = useDispatch();
  const favorites = useSelector(getFavoritedProducts);
  const load = useEffectEvent(() => {
    if (favorites.length > 0)
      void dispatch(getProductCatalogData({ productId: [...favorites], productInfoFlags: Images | FromPrice | URL }));
  });
  useEffect(() => load(), []);
  return (
    <Surface style={styles.page}>
      <Header title="Favorites" isSearchable={false}>
        {favorites.length > 0 ? (
          <FavoritesList />
        ) : (
          <EmptyPage icon="favorite-border" title="NO FAVORITED PRODUCTS..." />
        )}
      </Header>
    </Surface>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
