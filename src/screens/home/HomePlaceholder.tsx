import { useContext } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { DARK_THEME, LIGHT_THEME } from '@/core/theme/app.theme';
import type { ScreenProps } from '@/navigation/toolkit';
import { AppContext } from '@/screens/AppContext';
import { useServerStatus } from '@/screens/developer/useServerStatus';
import { toggleFavoritedProduct } from '@/shop/catalog/favoritedProducts/favoritedProducts.actions';
import { getFavoritedProducts } from '@/shop/catalog/favoritedProducts/favoritedProducts.selectors';
import { Button, Surface, Text } from '@/ui';
import { Header } from '@/ui/header/Header';

const PRODUCT_ID = 101;

/** Stands for the first screen until it is built, with a plain button for each thing that works already. */
export function HomeScreen({ navigation }: ScreenProps<'Home'>) {
  const dispatch = useDispatch();
  const app = useContext(AppContext);
  const [server, chooseServer] = useServerStatus();
  const isFavorite = useSelector(getFavoritedProducts).includes(PRODUCT_ID);
  const otherTheme = app?.theme === DARK_THEME ? LIGHT_THEME : DARK_THEME;
  const otherServer = server === 'LIVE' ? 'TEST05' : 'LIVE';

  return (
    <Surface style={styles.page}>
      <Header title="Ardenza" searchType="nativeHomeToolbar" />
      <ScrollView contentContainerStyle={styles.content}>
        <Button title={`Use the ${otherTheme} theme`} onPress={() => app?.updateTheme(otherTheme)} />
        <Text>{`Server: ${server}`}</Text>
        <Button title={`Use server ${otherServer}`} onPress={() => chooseServer(otherServer)} />
        <Button
          title={isFavorite ? 'Forget the favorite' : 'Keep a favorite'}
          onPress={() => dispatch(toggleFavoritedProduct({ productId: PRODUCT_ID }))}
        />
        <Button title="Shows" onPress={() => navigation.navigate('SHOW_SearchResults', { productType: 'SHOW' })} />
      </ScrollView>
    </Surface>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', gap: 16 },
});
