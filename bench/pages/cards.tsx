import { Image, StyleSheet, Text, View } from 'react-native';
import { CARD_HEIGHT, SearchResultsSlimSlice } from '@/screens/search/SearchResultsSlimSlice';
import { fastest } from '../budget';
import { openRendering, timeOf } from './rendering';

const ROUNDS = 30;

const products = Array.from({ length: 60 }, (_, i) => ({
  productId: i,
  productType: 'SHOW' as const,
  name: `The Late Show No. ${i}`,
  image: `/media/show-0${1 + (i % 9)}.jpg`,
  propertyName: 'The Arch Theater',
  price: 40 + i,
  previousPrice: 60 + i,
  rating: '4.5',
  totalReviews: '1,204',
}));

/** On another day each card has another place, and one in five is sold out. */
const Cards = ({ day }: { day: number }) =>
  products.map((product, i) => (
    <SearchResultsSlimSlice
      key={product.productId}
      {...product}
      listingNumber={i + day}
      unavailable={(i + day) % 10 === 0}
    />
  ));

/** The same words and picture, without the kit. */
const PlainRows = () =>
  products.map(({ productId, image, name, propertyName, price, previousPrice, rating, totalReviews }) => (
    <View key={productId} style={styles.row}>
      <Image source={{ uri: image }} style={styles.picture} />
      <View>
        <Text>{name}</Text>
        <Text>{propertyName}</Text>
        <Text>{rating}</Text>
        <Text>{totalReviews}</Text>
      </View>
      <Text>{previousPrice}</Text>
      <Text>{price}</Text>
    </View>
  ));

const measure = () => {
  const times = { cards: [] as number[], rows: [] as number[], otherDay: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    times.rows.push(timeOf(<PlainRows />));
    timeOf(null);
    times.cards.push(timeOf(<Cards day={0} />));
    times.otherDay.push(timeOf(<Cards day={5} />));
    timeOf(null);
  }
  Object.assign(globalThis, {
    cardsToRows: fastest(times.cards) / fastest(times.rows),
    dayToCards: fastest(times.otherDay) / fastest(times.cards),
  });
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: CARD_HEIGHT },
  picture: { width: 94, height: CARD_HEIGHT },
});

openRendering('Cards', measure);
