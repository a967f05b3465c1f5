import { View } from 'react-native';
import type { Id } from '@/api/types/values';
import { TYPE } from '@/core/theme/design.tokens';
import { Text } from '@/ui';
import { Chips } from './Chips';
import { SearchFilterChip } from './SearchFilterChip';

interface SearchFilterDefaultCategoryProps {
  category: string;
  categoryTitle: string;
  categoryOptions: readonly { filter: Id; label: string }[];
  /** Further choices of the category. */
  searchCategories?: readonly { value: Id; label: string }[];
}

/** The filters of one category under their title. No screen uses it yet. */
export const SearchFilterDefaultCategory = ({
  category,
  categoryTitle,
  categoryOptions,
  searchCategories = [],
}: SearchFilterDefaultCategoryProps) => {
  const options = categoryOptions.map(({ filter, label }) => ({
    value: filter,
    label: category === 'SALES' ? 'Show only special offers' : label,
  }));
  return (
    <View>
      <Text role="heading" style={TYPE.heading}>
        {categoryTitle}
      </Text>
      <Chips>
        {[...options, ...searchCategories].map(({ value, label }) => (
          <SearchFilterChip key={`${category}~${value}`} label={label} category={category} filterId={value} />
        ))}
      </Chips>
    </View>
  );
};
