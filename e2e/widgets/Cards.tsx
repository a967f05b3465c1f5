import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { SearchResultsSlimSlice } from '@/screens/shared/card/SearchResultsSlimSlice';

const silk = {
  productId: 901,
  productType: 'SHOW',
  name: 'Silk & Ember',
  image: '/media/show-02.jpg',
  propertyName: 'The Arch Theater',
  price: 89,
  previousPrice: 119,
  rating: '4.5',
  totalReviews: '1,204',
} as const;

const sail = {
  productId: 902,
  productType: 'HOTEL',
  name: 'The Sail',
  image: '/media/hotel-01.jpg',
  avgPrice: 129,
  highPrice: 172,
  rating: '4.6',
  totalReviews: '1,096',
} as const;

export const Cards = () => (
  <View style={styles.list}>
    <SearchResultsSlimSlice {...silk} isInHighDemand lowestCapacity={9} />
    <SearchResultsSlimSlice
      {...silk}
      name="The Extraordinary Midnight Cabaret of the Four Winds and Other Stories"
      lowestCapacity={1}
    />
    <SearchResultsSlimSlice {...silk} unavailable />
    <SearchResultsSlimSlice {...silk} productType="CLUB" location="On The Strip" unavailable isFavoritesList />
    <SearchResultsSlimSlice {...sail} lowestCapacity={3} />
    <SearchResultsSlimSlice {...sail} name="Palace of the Four Winds and Gardens" lowestCapacity={1} />
    <SearchResultsSlimSlice {...sail} rating={undefined} image="" horizontal />
  </View>
);

const styles = StyleSheet.create({ list: { gap: SPACE.sm } });
