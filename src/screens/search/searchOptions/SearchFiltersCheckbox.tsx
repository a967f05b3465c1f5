import { StyleSheet } from 'react-native';
import type { Id } from '@/api/types/values';
import { SIZE, SPACE, TYPE } from '@/core/theme/design.tokens';
import { COLOR, Icon, Ripple, Text } from '@/ui';
import { useFilter } from './choices';

interface SearchFiltersCheckboxProps {
  label: string;
  category: string;
  filterId: Id;
}

/** One filter as a row. No screen uses it yet. */
export const SearchFiltersCheckbox = ({ label, category, filterId }: SearchFiltersCheckboxProps) => {
  const { checked, toggle } = useFilter(filterId, category);
  return (
    <Ripple role="checkbox" aria-checked={checked} onPress={toggle} style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Icon name={checked ? 'check-box' : 'check-box-outline-blank'} color={COLOR.ardenza.colorArdenzaOrange} />
    </Ripple>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: SIZE.row, paddingHorizontal: SPACE.lg },
  label: { ...TYPE.row, flex: 1 },
});
