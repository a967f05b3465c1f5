import { StyleSheet, View } from 'react-native';
import type { ProductInfo } from '@/api/types/productSummaries';
import { EMPTY_RECORD } from '@/core/util/empty';
import { unreachable } from '@/platform/unreachable';
import { FavoriteIcon } from '@/screens/shared/card/FavoriteIcon';
import { ShareIcon } from './ShareIcon';

/** What can be done with a product. The icons wait for it in their places. */
export const ProductDetailsIcons = ({ product }: { product?: ProductInfo }) => (
  <View style={styles.row} {...(!product && unreachable)}>
    <ShareIcon product={product ?? EMPTY_RECORD} />
    <FavoriteIcon id={product?.ProductId ?? ''} name={product?.ProductName} showShadow />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', columnGap: 4 } });
