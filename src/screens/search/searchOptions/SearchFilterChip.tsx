import type { Id } from '@/api/types/values';
import { Chip } from '@/ui';
import { useFilter } from './choices';

interface SearchFilterChipProps {
  label: string;
  category: string;
  filterId: Id;
}

export const SearchFilterChip = ({ label, category, filterId }: SearchFilterChipProps) => {
  const { checked, toggle } = useFilter(filterId, category);
  return <Chip label={label} chosen={checked} onPress={toggle} />;
};
