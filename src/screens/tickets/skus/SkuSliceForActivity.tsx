import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { SkuRow, type SkuRowProps } from './SkuRow';

/** A ticket type of a tour, an attraction or a club. */
export const SkuSliceForActivity = memo(function SkuSliceForActivity(props: SkuRowProps) {
  return <SkuRow {...props} pictureStyle={styles.picture} />;
});

const styles = StyleSheet.create({
  picture: { width: '90%', height: 175 },
});
