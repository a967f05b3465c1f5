import { type ReactNode, useDeferredValue, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { animateNextLayout } from '@/platform/animation';
import { getReviewsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import { getReviews } from '@/shop/catalog/productReviews/reviews.actions';
import { COLOR, Icon, Ripple, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { showReviews } from './ReviewSheet';

interface HighlightedReviewsProps {
  productId: Id;
  productType: ProductType;
  /** The word that reviews are searched for, and how we say it. Always the same list for a type of product. */
  phraseQueries?: readonly { name: string; searchPhrase: string }[];
  style?: StyleProp<ViewStyle>;
  /** Follows the row. */
  divider?: ReactNode;
  /** In place of the sheet with all reviews. */
  onPress?: () => void;
}

/** What many shoppers praise, and how many. */
export const HighlightedReviews = ({
  productId,
  productType,
  phraseQueries = EMPTY_LIST,
  style,
  divider,
  onPress,
}: HighlightedReviewsProps) => {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const latest = useSelector((state) => getReviewsByProductId(state, { productId }).Phrases ?? EMPTY_RECORD);
  // What arrives is rendered in a second pass, so that the page below can glide out of its way.
  const counts = useDeferredValue(latest);
  useEffect(() => {
    if (counts !== latest) animateNextLayout(200);
  }, [counts, latest]);
  useEffect(() => {
    const phrases = phraseQueries.map(({ searchPhrase }) => searchPhrase);
    if (productId && phrases.length > 0) void dispatch(getReviews({ productId, phrases }));
  }, [dispatch, productId, phraseQueries]);

  if (phraseQueries.length === 0 || Object.keys(counts).length === 0) return null;
  return (
    <>
      <Ripple
        onPress={onPress ?? (() => void dispatch(showReviews({ productId, productType })))}
        style={[styles.row, style]}
      >
        {phraseQueries.map(({ name, searchPhrase }) => (
          <View key={searchPhrase} style={styles.phrase}>
            <Icon name="star" size={22} color={COLOR.ardenza.colorArdenzaOrange} style={styles.star} />
            <View>
              <Text style={styles.words}>{`"${name}"`}</Text>
              {counts[searchPhrase] !== undefined && (
                <Text style={[styles.count, { color: colors.quiet }]}>{`${counts[searchPhrase]} related reviews`}</Text>
              )}
            </View>
          </View>
        ))}
      </Ripple>
      {divider}
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: SPACE.xs, padding: SPACE.sm },
  phrase: { flexDirection: 'row', alignItems: 'center' },
  star: { marginLeft: -SPACE.sm },
  words: { ...TYPE.small, fontWeight: '500' },
  count: { ...TYPE.caption, fontWeight: '400' },
});
