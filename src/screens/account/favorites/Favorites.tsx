import { useEffect, useEffectEvent, useState } from 'react';
import { ProductInfo } from '@/api/api.constants';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { useNavigator } from '@/navigation/toolkit';
import { getProductCatalogData } from '@/shop/catalog/catalogData/catalogData.actions';
import { getProductDataById } from '@/shop/catalog/catalogData/catalogData.selectors';
import { getFavoritedProducts } from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import { EmptyPage, FailedPage, MainButton } from '@/ui';
import { LayoutStaticHeader } from '@/ui/layouts/LayoutStaticHeader';
import { FavoritesList } from './FavoritesList';

const { Images, FromPrice, URL } = ProductInfo.Flags;

/** What the shopper has given a heart on this device. */
export const Favorites = () => {
  const dispatch = useDispatch();
  const { navigate } = useNavigator();
  const favorites = useSelector(getFavoritedProducts);
  const [outcome, setOutcome] = useState<{ error?: boolean }>();
  const areSold = useSelector((state) => favorites.some((productId) => getProductDataById(state, { productId }).price));
  const load = () => {
    if (favorites.length === 0) return;
    const query = { productId: [...favorites], productInfoFlags: Images | FromPrice | URL };
    void dispatch(getProductCatalogData(query)).then(({ error }) => setOutcome({ error }));
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);
  return (
    <LayoutStaticHeader title="Favorites">
      {favorites.length > 0 && (areSold || !outcome) ? (
        <FavoritesList />
      ) : favorites.length > 0 && outcome?.error ? (
        <FailedPage text="Your favorites did not load." onRetry={load} />
      ) : (
        <EmptyPage
          icon="favorite-border"
          title="NO FAVORITED PRODUCTS..."
          text="Press the heart of what you like, and find it here again."
        >
          <MainButton title="Look Around" onPress={() => navigate('Home')} />
        </EmptyPage>
      )}
    </LayoutStaticHeader>
  );
};
