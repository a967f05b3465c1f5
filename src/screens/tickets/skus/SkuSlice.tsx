import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { isSkuSoldOut } from '@/shop/tickets/productSkus/ticketsLeft';
import { SkuRow, type SkuRowProps } from './SkuRow';

/** A ticket type of a show. */
export const SkuSlice = memo(function SkuSlice(props: SkuRowProps) {
  return <SkuRow {...props} hasOffers={!isSkuSoldOut(props.sku)} pictureStyle={styles.plan} />;
});

const styles = StyleSheet.create({
  plan: { width: '100%', height: 190 },
});
