import { useEffect, useEffectEvent, useState } from 'react';
import type { Id } from '@/api/types/values';
import { useDispatch } from '@/core/store/hooks';
import { getReviews } from '@/shop/catalog/productReviews/reviews.actions';

interface ReviewsRequest {
  productId?: Id;
  /** To be counted in the reviews. Always the same list; an empty one requests nothing. */
  phrases?: readonly string[];
  /** Read at the first render only: what is there already needs no wait. */
  areKnown?: boolean;
  /** Called just before the wait ends. */
  onResponse?: () => void;
}

/**
 * Requests the reviews of a product, and tells whether the response is still awaited. What they fill keeps its room
 * meanwhile, so that nothing below it moves under a finger.
 */
export const useReviewsRequest = ({ productId, phrases, areKnown = false, onResponse }: ReviewsRequest): boolean => {
  const dispatch = useDispatch();
  const [answeredFor, setAnsweredFor] = useState(areKnown ? productId : undefined);
  const tell = useEffectEvent(() => onResponse?.());
  useEffect(() => {
    if (!productId || phrases?.length === 0) return;
    void dispatch(getReviews({ productId, phrases })).then(() => {
      tell();
      setAnsweredFor(productId);
    });
  }, [dispatch, productId, phrases]);
  return answeredFor !== productId;
};
