import { StyleSheet, View } from 'react-native';
import { SPACE } from '@/core/theme/design.tokens';
import { ProductReview } from '@/screens/shared/product/ProductDetailsReviews';

const review = {
  title: 'Do not miss it',
  nickname: 'rowan_t',
  userLocation: 'Portland, OR',
  reviewDate: '2027-03-02T12:00:00',
  rating: 5,
  review:
    'The show starts quietly, almost too quietly, and then never lets go of you. The music is live, the ribbons burn in ' +
    'front of your eyes, and our seats were so close that we could see every face. Take a sweater.',
};

export const Reviews = () => (
  <View style={styles.list}>
    <ProductReview {...review} />
    <ProductReview {...review} rating={3} review="Good." />
    <ProductReview reviewDate={review.reviewDate} rating={4} />
  </View>
);

const styles = StyleSheet.create({ list: { padding: SPACE.lg, rowGap: SPACE.lg } });
