import { type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Id } from '@/api/types/values';
import type { ProductType } from '@/core/config/productTypes';
import { useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { EMPTY_LIST, EMPTY_RECORD } from '@/core/util/empty';
import { formatNumber } from '@/core/util/number.formatter';
import { animateNextLayout } from '@/platform/animation';
import { unreachable } from '@/platform/unreachable';
import { getReviewsByProductId } from '@/shop/catalog/productReviews/productReviews.selectors';
import { COLOR, Icon, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { ReviewsRow } from './ReviewsRow';
import { useReviewsRequest } from './useReviewsRequest';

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
  const counts = useSelector((state) => getReviewsByProductId(state, { productId }).Phrases ?? EMPTY_RECORD);
  const areKnown = Object.keys(counts).length > 0;
  const searched = useMemo(() => phraseQueries.map(({ searchPhrase }) => searchPhrase), [phraseQueries]);
  const isAwaited = useReviewsRequest({
    productId,
    phrases: searched,
    areKnown,
    onResponse: () => animateNextLayout(200),
  });

  const phrases = phraseQueries.filter(({ searchPhrase }) => isAwaited || (areKnown && counts[searchPhrase] !== 0));
  if (phrases.length === 0) return null;
  return (
    <View style={isAwaited && styles.awaited} {...(isAwaited && unreachable)}>
      <ReviewsRow productId={productId} productType={productType} onPress={onPress} style={[styles.row, style]}>
        {phrases.map(({ name, searchPhrase }) => (
          <View key={searchPhrase} style={styles.phrase}>
            <Icon name="star" size={22} color={COLOR.ardenza.colorArdenzaOrange} style={styles.star} />
            <View>
              <Text style={styles.words}>{`"${name}"`}</Text>
              {(isAwaited || counts[searchPhrase] !== undefined) && (
                <Text style={[styles.count, { color: colors.quiet }]}>
                  {`${formatNumber(counts[searchPhrase] ?? USUAL_COUNT, 0)} related reviews`}
                </Text>
              )}
            </View>
          </View>
        ))}
      </ReviewsRow>
      {divider}
    </View>
  );
};

/** Keeps the room of a count that is awaited. */
const USUAL_COUNT = 500;

const styles = StyleSheet.create({
  awaited: { opacity: 0, pointerEvents: 'none' },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: SPACE.xs, padding: SPACE.sm },
  phrase: { flexDirection: 'row', alignItems: 'center' },
  star: { marginLeft: -SPACE.sm },
  words: { ...TYPE.small, fontWeight: '500' },
  count: { ...TYPE.caption, fontWeight: '400' },
});
