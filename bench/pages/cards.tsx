import type { ComponentType } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { I13nVirtualizedList } from '@/screens/search/I13nVirtualizedList';
import { CARD_HEIGHT, SearchResultsSlimSlice } from '@/screens/shared/card/SearchResultsSlimSlice';
import { fastest, timesAsLong } from '../budget';
import { openRendering, timeAlone, timeOf } from './rendering';

const products = Array.from({ length: 100 }, (_, i) => ({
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

const shown = products.slice(0, 60);

/** On another day each card has another place, and one in five is sold out. */
const Cards = ({ day }: { day: number }) =>
  shown.map((product, i) => (
    <SearchResultsSlimSlice
      key={product.productId}
      {...product}
      listingNumber={i + day}
      unavailable={(i + day) % 10 === 0}
    />
  ));

type Product = (typeof products)[number];

/** The same words and picture, without the kit. */
const PlainRow = ({ image, name, propertyName, price, previousPrice, rating, totalReviews }: Product) => (
  <View style={styles.row}>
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
);

const PlainRows = () => shown.map((product) => <PlainRow key={product.productId} {...product} />);

/** The list of the results, with rows of either kind. */
const List = ({ Row }: { Row: ComponentType<Product> }) => (
  <I13nVirtualizedList
    testID="list"
    data={products.map(({ productId }) => ({ ProductId: productId }))}
    keyExtractor={({ ProductId }) => String(ProductId)}
    getItemLayout={(_, index) => ({ length: CARD_HEIGHT, offset: CARD_HEIGHT * index, index })}
    renderItem={({ index }) => {
      const product = products[index];
      return product ? <Row {...product} /> : null;
    }}
  />
);

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Milliseconds for a scroll through such a list, a hundred points a frame. */
const scrollThrough = async (Row: ComponentType<Product>): Promise<number> => {
  timeOf(<List Row={Row} />);
  await new Promise((resolve) => setTimeout(resolve, 500));
  const list = document.querySelector('[data-testid=list]');
  if (!list) throw new Error('There is no list.');
  await nextFrame();
  const begun = performance.now();
  for (let top = 0; top < list.scrollHeight; top += 100) {
    list.scrollTop = top;
    await nextFrame();
  }
  const taken = performance.now() - begun;
  timeOf(null);
  return taken;
};

/** Each figure is read while the next one is still measured. */
const tell = (figures: Record<string, number>) => Object.assign(globalThis, figures);

const measure = async () => {
  const cards = () => timeAlone(<Cards day={0} />);
  tell({ cardsToRows: await timesAsLong(cards, () => timeAlone(<PlainRows />)) });
  const otherDay = () => {
    timeOf(<Cards day={0} />);
    return timeAlone(<Cards day={5} />);
  };
  tell({ dayToCards: await timesAsLong(otherDay, cards) });
  const scrolls = { cards: [] as number[], rows: [] as number[] };
  for (let round = 0; round < 5; round++) {
    scrolls.rows.push(await scrollThrough(PlainRow));
    scrolls.cards.push(await scrollThrough(SearchResultsSlimSlice));
  }
  tell({ scrollToRows: fastest(scrolls.cards) / fastest(scrolls.rows) });
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: CARD_HEIGHT },
  picture: { width: 94, height: CARD_HEIGHT },
});

openRendering('Cards', () => void measure());
