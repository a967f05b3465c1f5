import { View } from 'react-native';
import type { Id } from '@/api/types/values';
import { useDispatch, useSelector } from '@/core/store/hooks';
import { TYPE } from '@/core/theme/design.tokens';
import { setFilterSearchResults } from '@/shop/search/requestSearchResults/requestSearchResults.actions';
import type { PriceRange } from '@/shop/search/requestSearchResults/search.types';
import { getFilters } from '@/shop/search/requestSearchResults/searchState.selectors';
import { Text } from '@/ui';
import { SearchFiltersRangeSlider } from './SearchFiltersRangeSlider';

interface SearchFilterRatingSliderProps {
  category: string;
  categoryTitle: string;
  /** One for each level, labelled "1" to "5", in any order. */
  categoryOptions: readonly { filter: Id; label: number | string }[];
}

/** The filters of a rating as a range of levels. No screen uses it yet. */
export const SearchFilterRatingSlider = ({
  category,
  categoryTitle,
  categoryOptions,
}: SearchFilterRatingSliderProps) => {
  const dispatch = useDispatch();
  const checked = useSelector(getFilters)?.filter((filter) => filter.category === category) ?? [];
  const levels = [...categoryOptions]
    .sort((a, b) => Number(a.label) - Number(b.label))
    .map(({ filter, label }) => ({ id: filter, label, isOn: checked.some(({ id }) => id === filter) }));
  const minValue = checked.length > 0 ? Math.max(LOWEST, levels.findIndex(({ isOn }) => isOn) + 1) : LOWEST;
  const maxValue = checked.length > 0 ? Math.max(LOWEST, levels.findLastIndex(({ isOn }) => isOn) + 1) : HIGHEST;

  const confirm = ({ min, max }: PriceRange) => {
    if (min === minValue && max === maxValue) return;
    const filters = levels.flatMap(({ id, isOn }, index) => {
      const isWanted = index >= min - 1 && index <= max - 1;
      return isWanted === isOn ? [] : { id, category, checked: isWanted };
    });
    dispatch(setFilterSearchResults({ filters }));
  };

  return (
    <View>
      <Text role="heading" style={TYPE.heading}>
        {categoryTitle}
      </Text>
      <SearchFiltersRangeSlider
        label={levels.map(({ label }) => String(label))}
        min={LOWEST}
        max={HIGHEST}
        minValue={minValue}
        maxValue={maxValue}
        onConfirm={confirm}
      />
    </View>
  );
};

const LOWEST = 1;
const HIGHEST = 5;
