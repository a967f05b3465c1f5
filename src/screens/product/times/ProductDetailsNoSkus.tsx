import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/ui';

/** Stands in place of the days when nothing is on offer. */
export const ProductDetailsNoSkus = () => {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.box, { height: height / 2 - 60 }]}>
      <Text style={styles.words}>{'NO AVAILABILITY\nSELECT A NEW DATE RANGE'}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { justifyContent: 'center', opacity: 0.8 },
  words: { fontSize: 18, lineHeight: 26, fontWeight: 'bold', textAlign: 'center' },
});
