import { StyleSheet } from 'react-native';
import { useSelector } from '@/core/store/hooks';
import { SPACE } from '@/core/theme/design.tokens';
import { getProductFeatures } from '@/shop/product/productPage.selectors';
import { getProductInfo } from '@/shop/product/productState.selectors';
import { MainButton } from '@/ui';
import { showDetailsSheet } from './sheets';

/** Music, dress code and prices of the open club. */
export const ProductDetailsClubDetails = () => {
  const details = useSelector(getProductFeatures);
  const name = useSelector((state) => getProductInfo(state).ProductName);
  if (details.length === 0) return null;
  return (
    <MainButton
      inList
      title="Club Details"
      onPress={() => showDetailsSheet(name, 'Club Details', details)}
      style={styles.button}
    />
  );
};

const styles = StyleSheet.create({ button: { margin: SPACE.lg } });
