import { StyleSheet, View } from 'react-native';
import type { ProductType } from '@/core/config/productTypes';
import { eventBus } from '@/core/eventBus';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { SPACE, TYPE } from '@/core/theme/design.tokens';
import { formatUsd } from '@/core/util/money';
import {
  clearCategoryFilters,
  setFilterSearchResults,
} from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import type { PriceRange } from '@/shop/search/requestSearchResults/search.types';
import { getMaxPriceByPriceStep } from '@/shop/search/requestSearchResults/searchRows.selectors';
import { getFilter } from '@/shop/search/requestSearchResults/searchState.selectors';
import { RangeSlider, Text } from '@/ui';
import { useTheme } from '@/ui/theme';
import { useRange } from './useRange';

interface PriceRangeFilterProps {
  productType: ProductType;
  minValue?: number;
  /** By default the highest price that was found. */
  maxValue?: number;
  step?: number;
}

/** The results follow at the end of a touch, the words beside the title at once. */
export const PriceRangeFilter = ({ productType, minValue = 0, maxValue, step = 10 }: PriceRangeFilterProps) => {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  const category = `${productType}PRICES`;
  const stored = useSelector((state) => getFilter(state)({ category, id: FILTER_ID }))?.options;
  const highest = useSelector((state) => maxValue ?? getMaxPriceByPriceStep(state, { step: 10, roundUp: true }));

  // Another search can have only cheaper products than the range that was set for the last one.
  const top = Math.max(highest, stored?.min ?? minValue);
  const held = stored ? { min: stored.min, max: Math.min(stored.max, top) } : { min: minValue, max: top };

  const store = (range: PriceRange) => {
    // At the right end there is no limit, also for dearer products of a later search.
    const options = range.max === top ? { ...range, max: Number.MAX_SAFE_INTEGER } : range;
    dispatch(clearCategoryFilters({ categories: [category], productType }));
    dispatch(setFilterSearchResults({ filters: [{ id: FILTER_ID, category, checked: true, options }], productType }));
    eventBus.emit('DisableModalScrolling', true);
  };
  const { low, high, onChange, onTouchEnd } = useRange(held, store);

  return (
    <>
      <View style={styles.heading}>
        <Text role="heading" style={TYPE.heading}>
          Price Range
        </Text>
        <Text
          style={[styles.range, { color: colors.emberWord }]}
        >{`${formatUsd(low, 0)} - ${formatUsd(high, 0)}`}</Text>
      </View>
      <RangeSlider
        min={minValue}
        max={top}
        step={step}
        low={low}
        high={high}
        lowLabel="Lowest price"
        highLabel="Highest price"
        format={(value) => formatUsd(value, 0)}
        onChange={(from, to) => {
          // The thumbs never meet.
          if (from !== to) onChange(from, to);
        }}
        onTouchStart={() => eventBus.emit('DisableModalScrolling', false)}
        onTouchEnd={onTouchEnd}
      />
    </>
  );
};

const FILTER_ID = 'priceRange';

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'baseline', columnGap: SPACE.sm },
  range: { ...TYPE.row, fontWeight: '700' },
});
