import { StyleSheet, View } from 'react-native';
import { ACTIONS, TYPES } from '@/analytics';
import type { Promotion as PromotionRecord } from '@/api/types/orderItems';
import type { Id } from '@/api/types/values';
import { getConfig } from '@/core/config/app.config';
import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { alpha } from '@/core/theme/palette';
import { LastBooked, showLastPurchase } from '@/screens/shared/card/badges/LastBooked';
import { LowestCapacityLeft } from '@/screens/shared/card/badges/LowestCapacityLeft';
import { SoldOutSection } from '@/screens/shared/card/badges/SoldOutSection';
import { HighlightedReviews } from '@/screens/shared/product/HighlightedReviews';
import { ReviewsRow } from '@/screens/shared/product/ReviewsRow';
import { getTopReviews } from '@/shop/catalog/productReviews/productReviews.selectors';
import {
  getEventItems,
  getLastPurchase,
  getLowestQuantityInAggregateForEventItemsWithThreshold,
} from '@/shop/product/eventItems.selectors';
import { getProductFeatures } from '@/shop/product/productPage.selectors';
import { getProductInfo } from '@/shop/product/productState.selectors';
import { COLOR, Divider, Icon, LitBox, Promotion, Ripple, Stars, Text } from '@/ui';
import { removeHTMLEntities } from '@/ui/htmlText';
import { useTheme } from '@/ui/theme';
import { CycleAnimation } from './CycleAnimation';
import { HotelAmenities } from './HotelAmenities';
import { ProductDetailsClubDetails } from './ProductDetailsClubDetails';
import { ProductDetailsMap } from './ProductDetailsMap';
import { showTextSheet } from './sheets';

/** What the card of the product in the results knows, too. */
export interface Urgency {
  hasPromotions?: boolean;
  promotions?: readonly PromotionRecord[];
  anySoldOut?: boolean;
}

/** What there is to know before choosing a time or a room. */
export const ProductDetailsSummary = ({ productType, ...urgency }: Urgency & { productType: ProductType }) => {
  const { ProductId: productId = '', ProductName: name, TotalReviews = '' } = useSelector(getProductInfo);
  const details = useSelector(getProductFeatures);
  return (
    <>
      <UrgencyStrip {...urgency} productType={productType} />
      {productType === 'HOTEL' && <HotelAmenities name={name} details={details} />}
      {productType !== 'SHOW' && <ProductDetailsMap productType={productType} />}
      {productType === 'CLUB' && <ProductDetailsClubDetails />}
      {Number.parseInt(TotalReviews, 10) > 0 && (
        <>
          <HighlightedReviews
            productId={productId}
            productType={productType}
            phraseQueries={getConfig([productType, 'productDetails'])?.highlightedReviewsPhraseQueries}
            style={styles.highlights}
            divider={<Divider style={styles.divider} />}
          />
          <Rating productId={productId} productType={productType} />
        </>
      )}
      <Description productType={productType} />
    </>
  );
};

const UrgencyStrip = ({
  productType,
  hasPromotions = false,
  promotions = [],
  anySoldOut = false,
}: Urgency & { productType: ProductType }) => {
  const lastPurchase = useSelector(getLastPurchase);
  const limit = getConfig([productType, 'lowestCapacity'])?.limit ?? 0;
  const lowestCapacity = useSelector((state) =>
    getLowestQuantityInAggregateForEventItemsWithThreshold(state, getEventItems(state), limit),
  );
  return (
    <LitBox color={COLOR.ardenza.colorArdenzaOrange} plateStyle={styles.plate} style={styles.strip}>
      <CycleAnimation>
        {hasPromotions &&
          promotions.map(({ '@Id': id, Type, Name }) => (
            <Promotion key={id} {...look} type={Type} title={removeHTMLEntities(Name).toUpperCase()} />
          ))}
        {showLastPurchase(lastPurchase) && <LastBooked {...look} lastPurchase={lastPurchase} />}
        {anySoldOut && productType !== 'HOTEL' && <SoldOutSection {...look} anySoldOut />}
        {Boolean(lowestCapacity) && (
          <LowestCapacityLeft {...look} lowestCapacity={lowestCapacity} productType={productType} />
        )}
      </CycleAnimation>
    </LitBox>
  );
};

const Rating = ({ productId, productType }: { productId: Id; productType: ProductType }) => {
  const { colors } = useTheme();
  const { TotalReviews, Content } = useSelector(getProductInfo);
  const praise = useSelector((state) => getTopReviews(state)(productId).find(({ review }) => review));
  return (
    <>
      <ReviewsRow productId={productId} productType={productType} style={[styles.row, styles.rating]}>
        <Stars rating={Content?.CustomerRating} size={20} color={COLOR.ardenza.colorArdenzaOrange}>
          <Text style={styles.count}>{`${TotalReviews} Reviews`}</Text>
        </Stars>
        {praise ? (
          <>
            <View style={[styles.rule, { backgroundColor: colors.hairline }]} />
            <Text numberOfLines={3} style={styles.words}>
              {[`"${praise.review}"`, praise.nickname].filter(Boolean).join(' - ')}
            </Text>
          </>
        ) : (
          <View style={styles.words} />
        )}
        <Chevron />
      </ReviewsRow>
      <Divider style={styles.divider} />
    </>
  );
};

const Description = ({ productType }: { productType: ProductType }) => {
  const { ProductName, Content: { ShortDescription: short, Description: long } = {} } = useSelector(getProductInfo);
  if (!short && !long) return null;
  return (
    <>
      <Ripple
        i13nModel={{
          type: TYPES.DESCRIPTION,
          category: `${productType} Description`,
          action: ACTIONS.CLICK,
          label: `Open ${productType} description`,
        }}
        onPress={() => showTextSheet(ProductName, long)}
        style={styles.row}
      >
        <Text numberOfLines={3} style={styles.words}>
          {short || long}
        </Text>
        <Chevron />
      </Ripple>
      <Divider style={styles.divider} />
    </>
  );
};

const Chevron = () => {
  const { colors } = useTheme();
  return <Icon name="chevron-right" size={34} color={alpha(colors.text, 0.6)} style={styles.chevron} />;
};

const look = {
  iconSize: 18,
  iconColor: COLOR.white,
  textStyle: { fontSize: 15, fontWeight: '500', color: COLOR.white },
} as const;

const styles = StyleSheet.create({
  strip: { minHeight: 35, borderRadius: 0, overflow: 'hidden' },
  plate: { left: 0, right: 0, borderRadius: 0 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: SPACE.md, paddingLeft: SPACE.lg },
  // The praise comes later, with up to three lines.
  rating: { minHeight: 90 },
  words: { ...TYPE.body, flex: 1 },
  count: TYPE.small,
  rule: { width: 1, alignSelf: 'stretch', marginHorizontal: SPACE.sm },
  // The glyph is half as wide as its box.
  chevron: { marginLeft: -SPACE.sm },
  highlights: { paddingTop: 10, paddingBottom: 4, paddingHorizontal: SPACE.md },
  divider: { marginVertical: 0 },
});
