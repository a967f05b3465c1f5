import { memo, useRef } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import type { Review } from '@/api/bazaarvoicereviewsAPI';
import type { Id } from '@/api/types/values';
import { getFormattedDate, orbelDateFromServerString } from '@/core/dates';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { SheetList } from '@/platform/views/BottomSheet';
import { getReviewsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import { getReviews } from '@/shop/catalog/productReviews/reviews.actions';
import { COLOR, Divider, Stars, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { ReadMore } from './ReadMore';

/** So many reviews come at first, and with each further request. */
export const REVIEWS_AT_ONCE = 20;
const MOST_REVIEWS = 100;

/** The reviews of a product, in a sheet. Further ones are loaded while it is scrolled. */
export const ProductDetailsReviews = ({ productId }: { productId: Id }) => {
  const dispatch = useDispatch();
  const { Reviews } = useSelector((state) => getReviewsByProductId(state, { productId }));
  const requested = useRef(REVIEWS_AT_ONCE);
  const loadMore = () => {
    if (requested.current >= MOST_REVIEWS) return;
    requested.current += REVIEWS_AT_ONCE;
    void dispatch(getReviews({ productId, limit: requested.current }));
  };
  return (
    <ReviewList
      data={Reviews}
      // Some are of the same second.
      keyExtractor={({ reviewDate }, index) => `${reviewDate} ${index}`}
      onEndReached={loadMore}
      onEndReachedThreshold={0.5}
      ItemSeparatorComponent={Divider}
      renderItem={({ item }) => <ProductReview {...item} />}
      contentContainerStyle={styles.list}
    />
  );
};

const ReviewList = SheetList as typeof FlatList<Review>;

export const ProductReview = memo(function ProductReview(props: Review) {
  const { title, nickname, userLocation, reviewDate, rating, review } = props;
  const { colors } = useTheme();
  const quiet = { color: colors.quiet };
  const author = [nickname, userLocation].filter(Boolean).join(' - ');
  return (
    <View style={styles.review}>
      {title && <Text style={TYPE.row}>{title}</Text>}
      {author && (
        <Text style={[TYPE.small, quiet]}>
          {'by '}
          <Text style={{ color: colors.text, fontWeight: '500' }}>{author}</Text>
        </Text>
      )}
      {reviewDate && <Text style={[TYPE.small, quiet]}>{getFormattedDate(orbelDateFromServerString(reviewDate))}</Text>}
      <Stars rating={rating} color={COLOR.ardenza.colorArdenzaOrange} style={styles.stars} />
      {review && <ReadMore numberOfLines={3}>{review}</ReadMore>}
    </View>
  );
});

const styles = StyleSheet.create({
  list: { padding: SPACE.lg },
  review: { paddingVertical: SPACE.sm },
  stars: { marginVertical: SPACE.xs },
});
