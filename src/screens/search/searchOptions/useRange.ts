import { useRef, useState } from 'react';
import type { PriceRange } from '@/shop/search/requestSearchResults/search.types';

/** What a `RangeSlider` needs to follow the finger. The range that it was left at is confirmed at the end of the touch. */
export const useRange = (held: PriceRange, confirm: (range: PriceRange) => void) => {
  const [dragged, setDragged] = useState<PriceRange>();
  // A touch can end before its last move has been rendered.
  const latest = useRef<PriceRange>(undefined);
  const drag = (range?: PriceRange) => {
    latest.current = range;
    setDragged(range);
  };
  const { min: low, max: high } = dragged ?? held;
  return {
    low,
    high,
    onChange: (min: number, max: number) => drag({ min, max }),
    onTouchEnd: () => {
      confirm(latest.current ?? held);
      drag();
    },
  };
};
