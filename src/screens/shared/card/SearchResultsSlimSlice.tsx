import { type ComponentType, memo, useCallback, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ACTIONS, AnalyticsTracker, TYPES } from '@/analytics';
import { getConfig } from '@/core/config/app.config';
import type { I13nModel } from '@/core/instrumentation';
import { RADIUS, SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import { counted } from '@/core/util/text';
import { glyphs } from '@/platform/icons';
import { Card, COLOR, Ripple, Stars, Text } from '@/ui';
import { AsyncImage } from '@/ui/AsyncImage';
import { useTheme } from '@/ui/theme';
import { HighDemand } from './badges/HighDemand';
import { Location } from './badges/Location';
import { Reviews } from './badges/Reviews';
import type { CardRecord } from './cardRecord';
import { FavoriteIcon } from './FavoriteIcon';
import { SearchResultsPrice } from './SearchResultsPrice';

interface SearchResultsSlimSliceProps extends Partial<CardRecord> {
  /** Stands in for a missing `location`. */
  locatedWithin?: string;
  /** Only name and price, without the heart. */
  isFavoritesList?: boolean;
  /** For a narrow row. */
  horizontal?: boolean;
  /** In place of all that the card holds, presses included. */
  ComponentOverride?: ComponentType;
  overrideTitleStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

/** A product in a list. Every one is as high as the others. */
export const SearchResultsSlimSlice = (props: SearchResultsSlimSliceProps) => {
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  const press = useCallback(() => {
    AnalyticsTracker.trackEvent(clickOn(latest.current));
    latest.current.onPress?.();
  }, []);
  // Another day moves most cards to other places: that alone must not render them again.
  const { listingNumber, onPress, ...shown } = props;
  return <ProductCard {...shown} onPress={press} />;
};

export const CARD_HEIGHT = 100;

const ProductCard = memo(function ProductCard({ ComponentOverride, ...product }: SearchResultsSlimSliceProps) {
  const { colors } = useTheme();
  const { productId, productType, name, image, rating, unavailable = false, onPress } = product;
  if (ComponentOverride)
    return (
      <Card style={styles.card}>
        <ComponentOverride />
      </Card>
    );
  return (
    <Card style={styles.card}>
      <Ripple aria-label={spoken(product)} onPress={onPress} style={styles.row}>
        <AsyncImage source={{ uri: image }} style={styles.picture} />
        <View style={styles.words}>
          <View style={[styles.head, product.isFavoritesList && styles.middle]}>
            <View style={styles.title}>
              <Text numberOfLines={2} style={[styles.name, product.overrideTitleStyle]}>
                {name}
              </Text>
              {productType === 'HOTEL' && <Stars rating={rating} size={14} color={COLOR.ardenza.colorArdenzaOrange} />}
            </View>
            {!unavailable && (
              <SearchResultsPrice
                productPricing={pricingOf(product)}
                productId={productId}
                productType={productType}
                horizontal={product.horizontal}
              />
            )}
            {isSoldOutOnDay(product) && (
              <Text style={[styles.soldOut, { color: colors.errorWord }]}>{'Unavailable\nOn This Date'}</Text>
            )}
          </View>
          <Location location={locationOf(product)} />
          <Reviews reviewCount={product.totalReviews} productType={productType} rating={rating} />
          <FewLeft text={fewLeft(product)} />
        </View>
      </Ripple>
      <View style={styles.overPicture}>
        {!product.isFavoritesList && (
          <FavoriteIcon id={productId} name={name} size={22} showShadow style={styles.heart} />
        )}
        <HighDemand isInHighDemand={product.isInHighDemand && !unavailable} style={styles.flame} />
      </View>
    </Card>
  );
});

const FewLeft = ({ text }: { text?: string }) => {
  const { colors } = useTheme();
  if (!text) return null;
  const Glyph = glyphs.MATERIAL;
  return (
    <View style={styles.fewLeft}>
      <Glyph name="whatshot" size={14} color={COLOR.red500} />
      <Text style={[TYPE.badge, { color: colors.errorWord }]}>{text}</Text>
    </View>
  );
};

type Product = Omit<SearchResultsSlimSliceProps, 'ComponentOverride'>;

const pricingOf = ({ productType, price, previousPrice, avgPrice, highPrice }: Product) =>
  productType === 'HOTEL' ? { price: avgPrice, basePrice: highPrice } : { price, basePrice: previousPrice };

const isSoldOutOnDay = ({ productType, unavailable = false }: Product): boolean =>
  unavailable && productType !== undefined && getConfig([productType, 'singleDaySearch']) === true;

const locationOf = ({ productType, propertyName, location, locatedWithin }: Product): string | undefined => {
  if (productType === 'HOTEL') return undefined;
  return productType === 'SHOW' ? propertyName : location || locatedWithin;
};

const units: Readonly<Record<string, string | undefined>> = { SHOW: 'Seat', HOTEL: 'Room' };

const fewLeft = ({ productType, lowestCapacity, unavailable = false }: Product): string | undefined => {
  if (!lowestCapacity || unavailable) return undefined;
  return `Only ${counted(lowestCapacity, units[productType ?? ''] ?? 'Ticket')} Left!`;
};

/** For those who don't see the card. */
const spoken = (product: Product): string => {
  const { price } = pricingOf(product);
  const isPriced = !product.unavailable && price;
  return [
    product.name,
    isPriced && formatUsd(price, 0),
    isSoldOutOnDay(product) && 'Unavailable on this date',
    locationOf(product),
    Number(product.rating) > 0 && `${Number(product.rating)} of 5 stars`,
    fewLeft(product),
  ]
    .filter(Boolean)
    .join(', ');
};

const clickOn = (product: Product): I13nModel => {
  const { name, productId, productType, listingNumber, merchListName, avgPrice } = product;
  const { price, basePrice } = pricingOf(product);
  return {
    type: TYPES.SEARCH_RESULTS,
    category: `${productType}SEARCH`,
    action: ACTIONS.CLICK,
    label: name,
    position: listingNumber,
    productData: {
      ...(basePrice && avgPrice && { discountAmount: (basePrice - avgPrice).toFixed(2) }),
      price,
      productId,
      merchList: merchListName,
    },
  };
};

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT },
  row: { flex: 1, flexDirection: 'row', overflow: 'hidden', borderRadius: RADIUS.card },
  picture: { width: '25%' },
  words: { flex: 1, paddingVertical: 5, paddingHorizontal: SPACE.md },
  head: { flex: 1, flexDirection: 'row', columnGap: SPACE.sm },
  // Nothing stands below it.
  middle: { alignItems: 'center' },
  title: { flex: 1 },
  // Two lines of it, and three below them, just fit.
  name: { ...TYPE.name, lineHeight: 20 },
  soldOut: { ...TYPE.badge, textAlign: 'right' },
  fewLeft: { flexDirection: 'row', alignItems: 'center', columnGap: SPACE.xs },
  overPicture: { position: 'absolute', top: 0, left: 0, flexDirection: 'row', pointerEvents: 'box-none' },
  // The two glyphs stand close to each other.
  heart: { marginRight: -SPACE.sm },
  // A press on it opens the product.
  flame: { pointerEvents: 'none' },
});
